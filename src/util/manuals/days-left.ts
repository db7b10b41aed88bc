/** The key of what a card says of its deadline, for the whole days until then as `subtractDate` writes them. */
export function getDiffDays(days: string, passed = 'common.completed_part'): string | null {
  const count = parseInt(days, 10);
  if (Number.isNaN(count)) return null;
  if (count < 0) return passed;
  if (count === 0) return 'store.ends_today';
  return count === 1 ? 'common.day_remaining' : 'common.days_remaining';
}
