/** Calls `changed` whenever the device finds or loses the network. */
export async function onNetworkChange(changed: (online: boolean) => void): Promise<void> {
  const { Network } = await import('@capacitor/network');
  await Network.addListener('networkStatusChange', ({ connected }) => changed(connected));
}
