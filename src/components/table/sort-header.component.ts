import { Component, computed, inject, input } from '@angular/core';
import { ArrowComboIcon } from '@/icons/icons/arrow-combo.icon';
import { readSort } from '@/util/sort/sort';
import { TableSort } from './table-sort';

const ARIA_SORT = { asc: 'ascending', desc: 'descending' };

/** The head of a column by which a `pm-table` can be sorted: `<th pmSort="name">`. */
@Component({
  selector: 'th[pmSort]',
  imports: [ArrowComboIcon],
  template: `
    <button type="button" (click)="table.sortBy(pmSort())">
      <ng-content />
      <icon-arrow-combo aria-hidden="true" />
    </button>
  `,
  styleUrl: './sort-header.component.scss',
  host: { scope: 'col', '[attr.aria-sort]': 'ariaSort()' },
})
export class SortHeaderComponent {
  /** The column's name in the sort. */
  readonly pmSort = input.required<string>();

  protected readonly table = inject(TableSort);
  protected readonly ariaSort = computed(() => {
    const { column, order } = readSort(this.table.sort());
    return column === this.pmSort() ? ARIA_SORT[order] : null;
  });
}
