/** The installed app as the phone's system sees it. */
export const appShell = {
  async exit(): Promise<void> {
    const { App } = await import('@capacitor/app');
    await App.exitApp();
  },

  /** Calls `opened` with each link that opens the app, the one that started it included. */
  async onLink(opened: (address: string) => void): Promise<void> {
    const { App } = await import('@capacitor/app');
    let told: string | undefined;
    await App.addListener('appUrlOpen', ({ url }) => opened((told = url)));
    const start = await App.getLaunchUrl();
    // An iPhone has told of it by the event too.
    if (start?.url && start.url !== told) opened(start.url);
  },
};
