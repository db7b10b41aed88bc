import type { DashManualEntry } from '../../../src/interfaces/dashboard/dash-manual.ts';
import { isWithin } from '../../company/dates.ts';
import { type Manual, manualsFor, manualStatus } from '../../company/manuals/manuals.ts';
import { MANUAL_STATUSES } from '../../company/manuals/statuses.ts';
import { matches, pageOf } from '../../paging.ts';
import type { Router } from '../../router.ts';

export default function dashboardEndpoints(router: Router): void {
  router.on('GET /dash/manuals', ({ network, store, query }) => {
    const month = query.get('month');
    const year = query.get('year');
    const found = manualsFor(network, store).filter(
      (manual) =>
        matches(query.get('name'), manual.name) &&
        isWithin(manual, query.get('startDate'), query.get('endDate')) &&
        (!month || manual.start.slice(5, 7) === month) &&
        (!year || manual.start.slice(0, 4) === year),
    );
    const { data, meta } = pageOf(found, query.get('page'), 15);
    const months = Map.groupBy(data, ({ start }) => start.slice(0, 7));
    return {
      data: Object.fromEntries(
        [...months].map(([month, manuals]) => [
          month,
          { month: `${month}-01`, manuals: manuals.map(asEntry) },
        ]),
      ),
      // The application adds the totals of the pages up.
      meta: { ...meta, total: data.length },
    };
  });
}

function asEntry(manual: Manual): DashManualEntry {
  const { name, backColor } = MANUAL_STATUSES[manualStatus(manual)];
  return {
    id: manual.id,
    name: manual.name,
    photo: manual.cover,
    start: manual.start,
    end: manual.end,
    endstore: manual.storeEnd,
    status: { badgeColor: backColor, badgeTitle: name },
  };
}
