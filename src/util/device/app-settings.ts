/** Opens the page of this application in the phone's settings; rejects when the phone shows none. */
export async function openAppSettings(): Promise<void> {
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings');
  const { status } = await NativeSettings.open({
    optionAndroid: AndroidSettings.ApplicationDetails,
    optionIOS: IOSSettings.App,
  });
  if (!status) throw new Error('The settings did not open');
}
