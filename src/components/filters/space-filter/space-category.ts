import { signal, type WritableSignal } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';
import type { ReportSpace, ReportSpaceCategory } from '@/interfaces/reports/report-filters';
import type { PagedList } from '@/util/paged-list/paged-list';
import { changeChoice, type ChosenIds, chosenIds, FilterItem } from '@/util/filters/filter-item';
import { type MemberItem, PagedGroup } from '@/util/filters/paged-group';

/** The spaces of one category that are chosen for a report. */
export class ChosenSpaces extends FilterItem<
  ReportSpaceCategory & { readonly selectedSpaces: readonly FilterId[] }
> {
  override readonly selected = signal(true);
  override readonly count = signal({
    selected: this.otherData.selectedSpaces.length,
    total: this.otherData.totalSpace,
  });

  constructor(category: ReportSpaceCategory, selectedSpaces: readonly FilterId[]) {
    const { categoryId: id, nm_category: title } = category;
    super({ id, title, otherData: { ...category, selectedSpaces } });
  }
}

/** A category as the list shows it. */
export class SpaceCategory extends PagedGroup<ReportSpaceCategory, ReportSpace> {
  override readonly chosen: WritableSignal<ChosenIds>;

  constructor(
    category: ReportSpaceCategory,
    spaces: PagedList<MemberItem<ReportSpace>>,
    selectedSpaces: readonly FilterId[],
  ) {
    const { categoryId: id, nm_category: title, totalSpace } = category;
    super({ id, title, otherData: category }, spaces, totalSpace);
    this.chosen = signal(chosenIds(selectedSpaces));
  }

  protected override change(spaces: readonly FilterItem[], chosen: boolean): void {
    this.chosen.update((ids) => changeChoice(ids, spaces, chosen));
  }

  protected override clear(): void {
    this.chosen.set(new Map());
  }
}
