/*
 * Checks the stored report filter against a fake device whose writes finish later than its reads,
 * so a read that did not wait its turn would see the old value. The first test follows saved
 * choices into query and body parameters. The second passes a category filter through ticking, a
 * change of page and saving. Both saves and reads go through the one service instance that
 * slowDevice returns.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FiltersEnum } from '@/Enums/filters.enum';
import { StorageService } from '@/providers/storage/storage.service';
import { dayjs } from '@/util/dates/dates';
import { queryDay } from '@/util/dates/days';
import { FilterItem } from '@/util/filters/filter-item';
import { DashboardFiltersService } from './dashboard-filters.service';

function choices(...values: (number | string)[]) {
  return values.map((value) => ({ value, description: `No. ${value}` }));
}

describe('DashboardFiltersService', () => {
  /** A device that takes longer to write than to read. */
  function slowDevice() {
    const kept = new Map<string, unknown>();
    const set = async (key: string, value: unknown) => {
      // The value lands only after this delay, while get answers from the map at once; with
      // equally fast calls the order would prove nothing.
      await new Promise((written) => setTimeout(written, 5));
      kept.set(key, value);
    };
    const get = async (key: string) => kept.get(key) ?? null;
    TestBed.configureTestingModule({ providers: [{ provide: StorageService, useValue: { get, set } }] });
    return TestBed.inject(DashboardFiltersService);
  }

  it('reads what was saved just before, and asks for the last week until a period is chosen', async () => {
    const filters = slowDevice();
    const week = { start: queryDay(dayjs().subtract(7, 'days')), end: queryDay(dayjs()) };
    expect(await filters.mapSearchParams()).toEqual(week);

    // Not awaited on purpose: the read that follows has to queue behind both writes.
    void filters.updateFilter(FiltersEnum.TYPE, choices('MANUAL', 'FORM'));
    void filters.updateFilter(FiltersEnum.MANUAL, choices(12, 40));
    expect(await filters.mapSearchParams()).toEqual({ ...week, types: 'MANUAL,FORM', manualIds: '12,40' });
    // Leaving manuals out drops manualIds alone; the types stay, here as a list instead of joined
    // text.
    expect(await filters.formatJSONParams({ ignoreManual: true })).toEqual({
      ...week,
      types: ['MANUAL', 'FORM'],
    });

    // Without MANUAL among the types the stored manuals 12 and 40 are not sent, though nothing has
    // deleted them.
    void filters.updateFilter(FiltersEnum.TYPE, choices('ANNOUNCEMENT'));
    expect(await filters.mapSearchParams()).toEqual({ ...week, types: 'ANNOUNCEMENT' });

    // An empty period list must fall back to the last seven days, just as a missing one does.
    for (const key of Object.values(FiltersEnum)) void filters.updateFilter(key, []);
    expect(await filters.mapSearchParams()).toEqual(week);
  });

  it('keeps a choice that the picker does not list, unless the user has taken it back', async () => {
    const filters = slowDevice();
    void filters.updateFilter(FiltersEnum.CATEGORY, choices(7, 8, 9));
    const filter = await filters.getCategoryFilter();
    // Ticks a new page's items from the filter's current choice, so it has to run after the ticks
    // of the page before were taken.
    const page = (...ids: number[]) =>
      ids.map((id) => {
        const item = new FilterItem({ id, title: `No. ${id}`, otherData: { id, categoryName: '' } });
        item.selected.set(filter.getSelectedOptionsValues().some(({ value }) => value === id));
        return item;
      });
    const listed = signal(page(1, 7, 8));
    filter.follow(listed);
    const [first, , eighth] = listed();
    first.selected.set(true);
    eighth.selected.set(false);
    // Ticks are now 1 and 7, and the unlisted 9 is kept, so the filter holds 1, 7, 9; without this
    // call the tick on 1 would go with its page.
    filter.takeTicks();
    listed.set(page(7, 8));
    listed()[0].selected.set(false);
    void filters.saveCategoryFilter(filter);
    // 8 was unticked on the first page and 7 on the second; 1 and 9 survive because the last list
    // does not name them.
    expect(await filters.getFilter(FiltersEnum.CATEGORY)).toEqual(choices(1, 9));
  });
});
