/*
 * Shows the reasons it is given as a bar chart in a dialog. The type selects an entry of
 * REASON_TYPES, which supplies both the heading and the colour of the bars, so the two always
 * match. The chart follows the inputs, as it is computed from them.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ChartComponent } from '@/components/chart/chart.component';
import { allReasonBars } from '@/components/chart/reason-bars';
import type { ReasonCount } from '@/interfaces/dashboard/ranking-report';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { REASON_TYPES, type ReasonType } from '@/util/reports/reason-types';

/** Every reason of one type; the ranking report has room for the first three. */
@Component({
  selector: 'modal-more-reasons',
  imports: [ChartComponent, DialogFrame, TranslatePipe],
  template: `
    @let heading = look().title | translate;
    <pm-dialog [heading]="heading" (onClose)="closeModal()">
      <pm-chart [label]="heading" [chart]="reasonsChart()" />
    </pm-dialog>
  `,
  styles: 'pm-dialog { --dialog-width: 760px }',
})
export class MoreReasonsModal {
  readonly reasons = input.required<readonly ReasonCount[]>();
  readonly type = input.required<ReasonType>();

  private readonly dialog = inject(DialogRef);
  private readonly translate = inject(TranslateService);

  protected readonly look = computed(() => REASON_TYPES[this.type()]);
  /**
   * The chart helper takes pairs, so { name: 'Blurred', count: 4 } becomes ['Blurred', 4]. The
   * order of the input is passed on unchanged.
   */
  protected readonly reasonsChart = computed(() =>
    allReasonBars(
      this.reasons().map(({ name, count }) => [name, count]),
      { name: this.translate.instant('common.reason'), color: this.look().tone },
    ),
  );

  /**
   * Runs before Angular sets the inputs, so reasons and type must not be read here: a required
   * input throws when it is read this early.
   */
  constructor() {
    usePhoneFrame({ orientation: 'landscape' });
  }

  protected closeModal(): void {
    void this.dialog.close();
  }
}
