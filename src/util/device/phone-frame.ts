/** How the screen stands; `free` follows the phone as the user turns it. */
export type Orientation = 'portrait' | 'landscape' | 'free';

/** The frame that the phone gives the installed app: orientation, status bar and keyboard. */
export const phoneFrame = {
  async turn(orientation: Orientation): Promise<void> {
    const { ScreenOrientation } = await import('@capacitor/screen-orientation');
    await (orientation === 'free' ? ScreenOrientation.unlock() : ScreenOrientation.lock({ orientation }));
  },

  /** `color` as "#1e2834"; the clock and the other signs take the colour that can be read on it. */
  async colourStatusBar(color: string): Promise<void> {
    const { StatusBar, Style } = await import('@capacitor/status-bar');
    await StatusBar.setBackgroundColor({ color });
    await StatusBar.setStyle({ style: isDark(color) ? Style.Dark : Style.Light });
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

function isDark(color: string): boolean {
  const [red, green, blue] = [1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16));
  return 0.3 * red + 0.59 * green + 0.11 * blue < 128;
}
