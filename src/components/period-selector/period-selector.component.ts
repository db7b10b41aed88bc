import { TitleCasePipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { PeriodCode } from '@/util/dates/days';

/**
 * The periods that end today, each a chip. The fortnight and the quarter are offered only in a dialog of the class
 * "last-period-complete".
 */
@Component({
  selector: 'pm-period-selector',
  imports: [TitleCasePipe, TranslatePipe],
  template: `
    @for (chip of chips; track chip) {
      <button
        type="button"
        [class.rare]="chip.isRare"
        [attr.aria-pressed]="chip.code === period()"
        (click)="periodChange.emit(chip.code)"
      >
        {{ chip.label | translate | titlecase }}
      </button>
    }
  `,
  styleUrl: './period-selector.component.scss',
})
export class PeriodSelectorComponent {
  /** Any other text marks no chip. */
  readonly period = input('');
  readonly periodChange = output<PeriodCode>();

  protected readonly chips: readonly { code: PeriodCode; label: string; isRare?: boolean }[] = [
    { code: 'WEEK', label: 'common.week' },
    { code: 'FORTNIGHT', label: 'home.fortnight', isRare: true },
    { code: 'MONTH', label: 'home.month' },
    { code: 'QUARTER', label: 'home.quarter', isRare: true },
    { code: 'SEMESTER', label: 'common.semester' },
    { code: 'YEAR', label: 'common.year' },
  ];
}
