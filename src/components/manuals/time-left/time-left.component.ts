/*
 * Draws at most one chip for a manual: the ended text, or else its `timeLeft`, coloured by
 * urgency. Lateness is decided first and feeds both other computed values. A manual that has
 * neither ended nor carries a `timeLeft` shows nothing.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { ManualUtils } from '@/util/manuals/manual-utils';

/** What a list has found out about a manual's deadline, or that the manual has ended. */
@Component({
  selector: 'pm-time-left',
  imports: [TranslatePipe],
  template: `
    @let shown = manual();
    @if (hasEnded()) {
      <span class="pm-chip" data-tone="neutral">{{ endedText() | translate }}</span>
    } @else if (shown.timeLeft) {
      <span class="pm-chip" [class.solid]="shown.isFuture" [attr.data-tone]="tone()">{{
        shown.timeLeft
      }}</span>
    }
  `,
  styles: ':host { display: contents; }',
})
export class TimeLeftComponent {
  /** As `ManualUtils.mapPeriodManual` gives it. */
  readonly manual = input.required<Manual>();
  readonly endedText = input('common.completed_part');

  private readonly isLate = computed(() => ManualUtils.isLate(this.manual()));
  /**
   * Lateness wins over the end: a manual that is both late and ended gives false here, so its
   * `timeLeft` is shown in the 'danger' tone instead of the ended text.
   */
  protected readonly hasEnded = computed(() => !this.isLate() && ManualUtils.hasEnded(this.manual()));
  protected readonly tone = computed(() => {
    if (this.isLate()) return 'danger';
    return this.manual().isFuture ? 'dark' : 'info';
  });
}
