import type { DashManualEntry } from '../../../src/interfaces/dashboard/dash-manual.ts';
import { isWithin } from '../../company/dates.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import { MANUAL_STATUSES } from '../../company/manuals/statuses.ts';
import { matches, pageOf } from '../../paging.ts';
import type { Router } from '../../router.ts';

export default function dashboardEndpoints(router: Router): void {
  router.on('GET /dash/manuals', ({ network, store, query }) => {
    const month = query.get('month');
    const year = query.get('year');
    const found = manualsOf(network)
      .publishedFor(store)
      .filter(
        ({ settings }) =>
          matches(query.get('name'), settings.name) &&
          isWithin(settings, query.get('startDate'), query.get('endDate')) &&
          (!month || settings.start.slice(5, 7) === month) &&
          (!year || settings.start.slice(0, 4) === year),
      );
    const { data, meta } = pageOf(found, query.get('page'), 15);
    const months = Map.groupBy(data, ({ settings }) => settings.start.slice(0, 7));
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

function asEntry({ id, settings, status }: Manual): DashManualEntry {
  const { name, backColor } = MANUAL_STATUSES[status];
  return {
    id,
    name: settings.name,
    photo: settings.cover,
    start: settings.start,
    end: settings.end,
    endstore: settings.storeEnd,
    status: { badgeColor: backColor, badgeTitle: name },
  };
}
