/*
 * Keeps the choice of spaces within one category as a signal with a map by id, filled at first
 * from the spaces chosen earlier. The base class handles the paged list and calls on the methods
 * here to change or empty that map.
 */
import { signal, type WritableSignal } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';
import type { ReportableSpace, ReportSpaceCategory } from '@/interfaces/reports/report-filters';
import type { PagedList } from '@/util/paged-list/paged-list';
import { changeChoice, type ChosenIds, chosenIds, type FilterItem } from '@/util/filters/filter-item';
import { type MemberItem, PagedGroup } from '@/util/filters/paged-group';

/** A category as the list shows it. */
export class SpaceCategory extends PagedGroup<ReportSpaceCategory, ReportableSpace> {
  override readonly chosen: WritableSignal<ChosenIds>;

  constructor(
    category: ReportSpaceCategory,
    spaces: PagedList<MemberItem<ReportableSpace>>,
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
    // A new map, not the old one emptied: a signal compares references and would not tell its
    // readers.
    this.chosen.set(new Map());
  }
}
