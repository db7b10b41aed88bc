/*
 * Takes one manual and leaves its display to the template and the components imported here; the
 * class holds no state or logic of its own.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FoldedMarkupComponent } from '@/components/folded-markup/folded-markup.component';
import { ManualPeriodComponent } from '@/components/manuals/manual-period/manual-period.component';
import { TimeLeftComponent } from '@/components/manuals/time-left/time-left.component';
import { StatusChipComponent } from '@/components/status-chip/status-chip.component';
import type { Manual } from '@/interfaces/manuals/manual';

/** A manual's name, instructions, period and status. */
@Component({
  selector: 'manual-summary',
  imports: [
    FoldedMarkupComponent,
    ManualPeriodComponent,
    StatusChipComponent,
    TimeLeftComponent,
    TranslatePipe,
  ],
  templateUrl: './manual-summary.html',
  styleUrl: './manual-summary.scss',
  host: { class: 'pm-stack' },
})
export class ManualSummary {
  /**
   * Being required, it lets the template read the manual without a check for undefined, and a
   * parent that leaves it out does not compile.
   */
  readonly manual = input.required<Manual>();
}
