import { NgTemplateOutlet } from '@angular/common';
import { Component, input, model, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SortHeaderComponent } from '@/components/table/sort-header.component';
import { TableComponent } from '@/components/table/table.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { TableColumnHeader } from '@/interfaces/segments/table-column-header';
import { readSort } from '@/util/sort/sort';

/**
 * A table whose head is drawn from a list. The page places its `<tbody itens>` and sorts it. A cell marked `header`
 * stands first in the head.
 */
@Component({
  selector: 'pm-table-segment',
  imports: [NgTemplateOutlet, PMIcon, SortHeaderComponent, TableComponent, TranslatePipe],
  templateUrl: './table-segment.component.html',
})
export class TableSegmentComponent {
  readonly label = input.required<string>();
  readonly headers = input.required<readonly TableColumnHeader[]>();
  /** As `readSort` reads it. */
  readonly selectedColumn = model.required<string>();
  /** The header that was pressed, once `selectedColumn` has followed. */
  readonly orderByValue = output<TableColumnHeader>();

  protected sort(sort: string): void {
    this.selectedColumn.set(sort);
    const header = this.headers().find(({ value }) => value === readSort(sort).column);
    if (header) this.orderByValue.emit(header);
  }
}
