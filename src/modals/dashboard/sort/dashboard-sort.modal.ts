/*
 * Offers two orders for the stores, by engagement or by name, and closes the dialog with the one
 * picked. The order in force comes in through `sortBy` and goes on to the sheet. Choosing and
 * cancelling both end in `selectSort`: a cancel hands back the order that came in, so the opener
 * gets an order from either event.
 */
import { Component, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { type SortChoice, SortSheetComponent } from '@/components/sort-sheet/sort-sheet.component';
import { QualityIcon } from '@/icons/icons/quality.icon';
import { SwapIcon } from '@/icons/icons/swap.icon';
import type { DashStoresOrder } from '@/interfaces/dashboard/dash-responsible';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** The order of the stores among which head office chooses a report. */
@Component({
  selector: 'modal-dashboard-sort',
  imports: [SortSheetComponent],
  template: `
    <pm-sort-sheet
      [choices]="choices"
      [sortBy]="sortBy()"
      (chosen)="selectSort($event)"
      (cancelled)="selectSort(sortBy())"
    />
  `,
})
export class DashboardSortModal {
  private readonly translate = inject(TranslateService);

  /** The order in force. */
  readonly sortBy = input.required<DashStoresOrder>();

  readonly dialog = inject<DialogRef<{ readonly sortBy: DashStoresOrder }>>(DialogRef);

  /**
   * Translated once, when the dialog is created. `translate` has to stay declared above this list,
   * since field initialisers run from top to bottom.
   */
  protected readonly choices: readonly SortChoice<DashStoresOrder>[] = [
    {
      value: '-engagement',
      icon: QualityIcon,
      title: this.translate.instant('dashboard.engagement'),
      subtitle: `% ${this.translate.instant('dashboard.of_tasks_performed')}.`,
    },
    {
      value: 'name',
      icon: SwapIcon,
      title: this.translate.instant('dashboard.alphabetical_order'),
      subtitle: `${this.translate.instant('dashboard.ascending_order')}.`,
    },
  ];

  protected selectSort(sortBy: DashStoresOrder): void {
    void this.dialog.close({ sortBy });
  }
}
