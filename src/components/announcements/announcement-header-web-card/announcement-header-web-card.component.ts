/*
 * Draws a table's head row from `HeaderColumn` records and decides which order a press leads to.
 * The class provides itself as `TableSort` to the headers in its own view, so a press can reach
 * `sortBy`, which changes the orders held in the records and then tells the host.
 */
import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SortHeaderComponent } from '@/components/table/sort-header.component';
import { TableSort } from '@/components/table/table-sort';
import type { HeaderColumn } from './header-column';

/** The head of a `pm-table` in which a new column sorts ascending, and one that was sorted by before descending. */
@Component({
  selector: 'thead[pm-announcement-header-web-card]',
  imports: [SortHeaderComponent, TranslatePipe],
  template: `
    <tr>
      @for (column of headers(); track column) {
        @if (column.sortable) {
          <th [pmSort]="column.value" [style.width]="column.width">{{ column.title | translate }}</th>
        } @else {
          <th scope="col" [style.width]="column.width">{{ column.title | translate }}</th>
        }
      }
    </tr>
  `,
  styles: ':host { --unsorted-arrow: hidden }',
  viewProviders: [{ provide: TableSort, useExisting: AnnouncementHeaderWebCardComponent }],
})
export class AnnouncementHeaderWebCardComponent implements TableSort {
  readonly headers = input.required<readonly HeaderColumn[]>();
  /** One of the `headers`, or a record of its own with the same `value`. */
  readonly selectedColumn = input.required<HeaderColumn>();
  readonly onSelectColumn = output<HeaderColumn>();

  /**
   * Moves to a pressed column at once, without waiting for the host, and falls back to
   * `selectedColumn` when the host passes another record.
   */
  private readonly marked = linkedSignal(() => this.selectedColumn());

  readonly sort = computed(() => this.marked().sort());

  sortBy(value: string): void {
    const column = this.headers().find((column) => column.value === value);
    // A value that no header has is ignored.
    if (column) this.selectColumn(column);
  }

  private selectColumn(column: HeaderColumn): void {
    const marked = this.marked();
    const isMarked = column.value === marked.value;
    if (!isMarked) marked.order.set('asc');
    // With A marked 'asc', pressing the fresh B ('') gives B 'asc'; pressing A again finds its
    // 'asc' and gives 'desc'. The marked column simply flips.
    column.order.set((isMarked ? marked : column).order() === 'asc' ? 'desc' : 'asc');
    this.marked.set(column);
    // Comes last, so that a listener calling `column.sort()` reads the new order.
    this.onSelectColumn.emit(column);
  }
}
