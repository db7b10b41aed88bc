import { Capacitor } from '@capacitor/core';

/** Rejects when the device refuses. */
export async function writeToClipboard(text: string): Promise<void> {
  // Safari copies only within the press itself, so in a browser nothing is loaded first.
  if (!Capacitor.isNativePlatform()) return navigator.clipboard.writeText(text);
  const { Clipboard } = await import('@capacitor/clipboard');
  await Clipboard.write({ string: text });
}
