/*
 * Runs one export for each of four groupings and compares the posted filters with the caller's
 * record. Which list is emptied depends on the grouping, and the record itself has to come through
 * unchanged.
 */
import { TestBed } from '@angular/core/testing';
import { HttpService } from '@/http-service/http.service';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { IndicatorsStoresService } from './indicators-stores.service';

it.each([
  ['store', { responsibles: [], stores: [1] }],
  ['comercial', { responsibles: [], stores: [1] }],
  ['supervisor', { responsibles: [2], stores: [] }],
  ['group', { responsibles: [2], stores: [1] }],
] as const)('the spreadsheet by %s gets lists of its own', async (filterType, lists) => {
  const post = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: HttpService, useValue: { post } }] });
  // Held in a variable so that it can grow after the call: the mock keeps a reference to the body,
  // so a shared array would show 4 as well.
  const manuals = [3];
  const shown: FilterData = {
    ...DashboardUtils.defaultFilterData(),
    ...{ filterType, manuals, responsibles: [2], stores: [1] },
  };
  await TestBed.inject(IndicatorsStoresService).exportXlsxNew(shown);
  // The page adopts a manual before the request has left.
  manuals.push(4);
  const [, { filters }] = post.mock.lastCall!;
  expect(filters).toMatchObject({ ...lists, filterType, manuals: [3] });
  // Emptying a list for the request must not empty it in the caller's record.
  expect(shown).toMatchObject({ responsibles: [2], stores: [1] });
});
