export const deviceSystem = {
  /** Android's version as a number; 0 on other systems and for a version such as "8.1.0". */
  async androidVersion(): Promise<number> {
    const { Device } = await import('@capacitor/device');
    const { platform, osVersion } = await Device.getInfo();
    return platform === 'android' ? Number(osVersion) || 0 : 0;
  },
};
