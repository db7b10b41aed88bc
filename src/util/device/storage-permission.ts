/** Android asks the user before the app may save photos and files outside its own folder. */
export async function askForStorage(): Promise<void> {
  const { Filesystem } = await import('@capacitor/filesystem');
  const { publicStorage } = await Filesystem.checkPermissions();
  if (publicStorage !== 'granted') await Filesystem.requestPermissions();
}
