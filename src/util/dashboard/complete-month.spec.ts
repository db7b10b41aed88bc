/*
 * Pages through a list in which December fills two pages and shares the third with November, and
 * checks that completing December stops there. The list takes its rows from `updateListManuals`,
 * so later manuals join the group that is already listed.
 */
import { TestBed } from '@angular/core/testing';
import { FailureService } from '@/util/failure/failure.service';
import type { NoticeService } from '@/util/notice/notice.service';
import { PagedList } from '@/util/paged-list/paged-list';
import { completeMonth } from './complete-month';
import { DashboardUtils, type ManualMonthGroup } from './dashboard-utils';

it('brings all manuals of a chosen month, and no page beyond the one on which the next begins', async () => {
  TestBed.configureTestingModule({ providers: [{ provide: FailureService, useValue: {} }] });
  const pages = [['12', '12'], ['12', '12'], ['12', '11'], ['10']];
  const asked: number[] = [];
  const months: PagedList<ManualMonthGroup> = TestBed.runInInjectionContext(
    () =>
      new PagedList(async (page) => {
        asked.push(page);
        // Ids tell the page: page 2 brings 20 and 21, page 3 brings 30 and 31.
        const entries = pages[page - 1].map((month, index) => ({ month, id: 10 * page + index }));
        const data = Object.fromEntries(
          [...Map.groupBy(entries, ({ month }) => month)].map(([month, manuals]) => [
            month,
            { month: `2026-${month}-01`, manuals: manuals.map(({ id }) => ({ id, name: '' }) as never) },
          ]),
        );
        // A page with only known months adds no rows. `lastPage` is 4 throughout, so more pages
        // remain when the loading stops.
        return { rows: DashboardUtils.updateListManuals(data, months.rows(), []), lastPage: pages.length };
      }),
  );
  const notice = { whileLoading: (work: () => Promise<unknown>) => work() } as NoticeService;
  await months.restart();
  const [december] = months.rows();
  december.selected.set(true);
  await completeMonth(months, december, notice);
  // November is now the last row, so this call asks for nothing.
  await completeMonth(months, december, notice);
  // Ticking the group directly leaves 10 and 11 as they were; only those that arrive afterwards
  // are ticked.
  expect(december.members().map(({ id, selected }) => selected() && id)).toEqual([false, false, 20, 21, 30]);
  expect(asked).toEqual([1, 2, 3]);
});
