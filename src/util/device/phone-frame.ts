import { Capacitor } from '@capacitor/core';
import { isDark } from '@/theme/contrast';

/** How the screen stands; `free` follows the phone as the user turns it. */
export type Orientation = 'portrait' | 'landscape' | 'free';

/** The frame that the phone gives the installed app: orientation, status bar and keyboard. */
export const phoneFrame = {
  async turn(orientation: Orientation): Promise<void> {
    const { ScreenOrientation } = await import('@capacitor/screen-orientation');
    await (orientation === 'free' ? ScreenOrientation.unlock() : ScreenOrientation.lock({ orientation }));
  },

  /** `color` as "#1e2834". The clock and the other signs take the colour that can be read on what is behind them. */
  async colourStatusBar(color: string): Promise<void> {
    const { StatusBar, Style } = await import('@capacitor/status-bar');
    await StatusBar.setBackgroundColor({ color });
    // Only older Androids paint the bar. Elsewhere the page reaches behind it.
    const isPainted =
      Capacitor.getPlatform() === 'android' && (await StatusBar.getInfo()).color.toLowerCase() === color;
    await StatusBar.setStyle({
      style: isDark(isPainted ? [color] : groundsAtTop()) ? Style.Dark : Style.Light,
    });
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

/** From the back to the front. */
function groundsAtTop(): string[] {
  const elements = document.elementsFromPoint(innerWidth / 2, 0).reverse();
  return elements.map((element) => getComputedStyle(element).backgroundColor);
}
