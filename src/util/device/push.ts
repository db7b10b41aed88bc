/** The push service of the installed app. */
export const devicePush = {
  /** Hands the data of each tapped notification to `onTap`. */
  async start(appId: string, onTap: (data: object | undefined) => void): Promise<void> {
    const { default: sdk } = await import('@onesignal/capacitor-plugin');
    sdk.Notifications.addEventListener('click', ({ notification }) => onTap(notification.additionalData));
    await sdk.initialize(appId);
    // A phone shows notifications once its user has agreed, which may take a while.
    sdk.Notifications.requestPermission().catch((error: unknown) => console.debug(error));
  },

  async subscriptionId(): Promise<string | null> {
    const { default: sdk } = await import('@onesignal/capacitor-plugin');
    return sdk.User.pushSubscription.getIdAsync();
  },
};
