/*
 * Turns a category and the ids chosen in it into a list item that starts out chosen.
 */
import { signal } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';
import type { ReportSpaceCategory } from '@/interfaces/reports/report-filters';
import { FilterItem } from './filter-item';

/** The spaces of one category that are chosen for a report. */
export class ChosenSpaces extends FilterItem<
  ReportSpaceCategory & { readonly selectedSpaces: readonly FilterId[] }
> {
  override readonly selected = signal(true);
  /**
   * Initialisers run after super(), so otherData is already set. Three ids in a category of ten
   * give 3 of 10.
   */
  override readonly count = signal({
    selected: this.otherData.selectedSpaces.length,
    total: this.otherData.totalSpace,
  });

  constructor(category: ReportSpaceCategory, selectedSpaces: readonly FilterId[]) {
    const { categoryId: id, nm_category: title } = category;
    super({ id, title, otherData: { ...category, selectedSpaces } });
  }
}
