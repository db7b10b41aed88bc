import { Component, computed, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ManualPeriodComponent } from '@/components/manuals/manual-period/manual-period.component';
import { StatusChipComponent } from '@/components/status-chip/status-chip.component';
import type { Manual } from '@/interfaces/manuals/manual';

/** Instructions of more characters are folded. */
const SHORT_TEXT = 200;

/** A manual's name, instructions, period and status. */
@Component({
  selector: 'manual-summary',
  imports: [ManualPeriodComponent, StatusChipComponent, TranslatePipe],
  templateUrl: './manual-summary.html',
  styleUrl: './manual-summary.scss',
  host: { class: 'pm-stack' },
})
export class ManualSummary {
  readonly manual = input.required<Manual>();

  protected readonly showOrientation = signal(false);
  protected readonly isLong = computed(() => (this.manual().orientation ?? '').length > SHORT_TEXT);

  protected toggleOrientation(): void {
    this.showOrientation.update((shows) => !shows);
  }
}
