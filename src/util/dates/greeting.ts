/** The key of the greeting at an hour of the day. */
export function greetingAt(hour = new Date().getHours()): string {
  if (hour < 12) return 'common.good_morning';
  return hour < 20 ? 'common.good_afternoon' : 'common.good_evening';
}
