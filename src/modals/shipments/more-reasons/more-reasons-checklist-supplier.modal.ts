/*
 * Shows the reported reasons as one bar chart in a dialog. The `reasons` input is turned into
 * pairs for `allReasonBars`, and the chart follows the input whenever it changes. Creating the
 * dialog also asks for a landscape frame on phones.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ChartComponent } from '@/components/chart/chart.component';
import { allReasonBars } from '@/components/chart/reason-bars';
import type { ReportedReason } from '@/interfaces/shipments/checklist-dashboard';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Every reason for which the carrier could not deliver; the dashboard has room for the first three. */
@Component({
  selector: 'modal-more-reasons-checklist-supplier',
  imports: [ChartComponent, DialogFrame, TranslatePipe],
  template: `
    @let heading = 'common.reasons_reported_problems_supplier' | translate;
    <pm-dialog [heading]="heading" (onClose)="closeModal()">
      <pm-chart [label]="heading" [chart]="reasonsChart()" />
    </pm-dialog>
  `,
  styles: 'pm-dialog { --dialog-width: 760px }',
})
export class MoreReasonsChecklistSupplierModal {
  readonly reasons = input.required<readonly ReportedReason[]>();

  private readonly dialog = inject(DialogRef);

  /**
   * Keeps the order in which the reasons came: a reason with quantity 4 becomes the pair of its
   * text and 4. Being computed, it reads the required input when the template first asks, by which
   * time Angular has set it.
   */
  protected readonly reasonsChart = computed(() =>
    allReasonBars(this.reasons().map(({ reason, quantity }) => [reason, quantity])),
  );

  constructor() {
    usePhoneFrame({ orientation: 'landscape' });
  }

  protected closeModal(): void {
    void this.dialog.close();
  }
}
