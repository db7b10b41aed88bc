/**
 * Where the installed version stands by the server's word, both major.minor.patch; null when that is open.
 * Minor numbers count whatever the major ones, and versions with the same digits are the same.
 */
export function compareWithServer(installed: string, current: string): 'older' | 'same' | null {
  const [major, minor, patch] = numbersOf(installed);
  const [newMajor, newMinor, newPatch] = numbersOf(current);
  if (newMajor > major || newMinor > minor || (newMinor === minor && newPatch > patch)) return 'older';
  return digitsOf(installed) === digitsOf(current) ? 'same' : null;
}

function numbersOf(version: string): readonly number[] {
  return version.split('.').map((part) => parseInt(part, 10));
}

function digitsOf(version: string): number {
  return parseInt(version.replace(/\D/g, ''), 10);
}
