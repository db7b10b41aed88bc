/** A percentage of the server's, which may be a text or missing, without its fraction: 45.7 is 45. */
export function wholePercent(percent: unknown): number {
  return parseInt(String(percent), 10) || 0;
}
