/**
 * Whether `version` is older than `minimum`, both major.minor.patch. A part that is missing or not a
 * number decides nothing.
 */
export function isOutdated(version: string, minimum: string): boolean {
  const present = version.split('.').map((part) => parseInt(part, 10));
  const wanted = minimum.split('.').map((part) => parseInt(part, 10));
  for (let part = 0; part < 3; part++) {
    if (wanted[part] > present[part]) return true;
    if (wanted[part] !== present[part]) return false;
  }
  return false;
}
