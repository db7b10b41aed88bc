/** The frame that the phone gives the installed app: orientation, status bar and keyboard. */
export const phoneFrame = {
  async lockPortrait(): Promise<void> {
    const { ScreenOrientation } = await import('@capacitor/screen-orientation');
    await ScreenOrientation.lock({ orientation: 'portrait' });
  },

  async colourStatusBar(color: string): Promise<void> {
    const { StatusBar } = await import('@capacitor/status-bar');
    await StatusBar.setBackgroundColor({ color });
  },

  async showStatusBar(visible: boolean): Promise<void> {
    const { StatusBar } = await import('@capacitor/status-bar');
    await (visible ? StatusBar.show() : StatusBar.hide());
  },

  async onKeyboard(shown: () => void, hidden: () => void): Promise<void> {
    const { Keyboard } = await import('@capacitor/keyboard');
    await Keyboard.addListener('keyboardDidShow', shown);
    await Keyboard.addListener('keyboardDidHide', hidden);
  },
};
