/*
 * Offers a row of chips and emits the code of the one pressed. It does not remember the choice: a
 * chip is marked as pressed only when the parent hands its code back through `period`.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { PeriodCode } from '@/util/dates/days';

/** The periods that end today, each a chip. */
@Component({
  selector: 'pm-period-selector',
  imports: [TitleCasePipe, TranslatePipe],
  template: `
    @for (chip of chips; track chip) {
      @if (allPeriods() || !chip.isRare) {
        <button
          type="button"
          class="pm-pill"
          [attr.aria-pressed]="chip.code === period()"
          (click)="periodChange.emit(chip.code)"
        >
          {{ chip.label | translate | titlecase }}
        </button>
      }
    }
  `,
  styleUrls: ['../scrolling-row.scss', './period-selector.component.scss'],
})
export class PeriodSelectorComponent {
  /** Any other text marks no chip. */
  readonly period = input('');
  /** Offers the fortnight and the quarter too. */
  readonly allPeriods = input(false);
  readonly periodChange = output<PeriodCode>();

  /**
   * The chips appear in this order. Those with `isRare` are left out unless `allPeriods` is set,
   * which leaves week, month, semester and year. A `period` of 'QUARTER' then marks no chip,
   * because its chip is not drawn.
   */
  protected readonly chips: readonly { code: PeriodCode; label: string; isRare?: boolean }[] = [
    { code: 'WEEK', label: 'common.week' },
    { code: 'FORTNIGHT', label: 'home.fortnight', isRare: true },
    { code: 'MONTH', label: 'home.month' },
    { code: 'QUARTER', label: 'home.quarter', isRare: true },
    { code: 'SEMESTER', label: 'common.semester' },
    { code: 'YEAR', label: 'common.year' },
  ];
}
