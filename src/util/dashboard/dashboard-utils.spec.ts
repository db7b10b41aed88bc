/*
 * Feeds two pages to `updateListManuals` and checks that known months grow in place while only new
 * ones are returned.
 */
import type { DashManualEntry } from '@/interfaces/dashboard/dash-manual';
import { DashboardUtils } from './dashboard-utils';

function month(day: string, ...ids: number[]) {
  const manuals = ids.map((id): DashManualEntry => {
    return { id, name: `Manual ${id}`, photo: null, start: day, end: day, endstore: day, status: null };
  });
  return { month: day, manuals };
}

it('sorts the manuals of each page into the months of the pages before', () => {
  const first = DashboardUtils.updateListManuals(
    { a: month('2026-05-01', 1, 2), b: month('2026-04-01', 3) },
    [],
    ['3'],
  );
  const [may, april] = first;
  may.selected.set(true);
  // Months are matched by their `month`, not by key or position, so only March comes back here.
  const second = DashboardUtils.updateListManuals(
    { b: month('2026-04-01', 4), a: month('2026-05-01', 5), c: month('2026-03-01', 6) },
    first,
    ['3'],
  );

  expect([...first, ...second].map(({ title }) => title)).toEqual([
    'maio de 2026',
    'abril de 2026',
    'março de 2026',
  ]);
  expect(may.members().map(({ id }) => id)).toEqual([1, 2, 5]);
  expect(may.members().at(-1)!.selected()).toBe(true);
  // Manual 3 is ticked although its chosen id is the text "3"; manual 4 is not, as April itself
  // was never chosen.
  expect(april.count()).toEqual({ selected: 1, total: 2 });
});
