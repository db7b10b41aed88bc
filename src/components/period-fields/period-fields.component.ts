import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DateFieldComponent } from '@/components/date-field/date-field.component';
import { Action } from '@/util/failure/action';

/** What a wizard keeps of its period. */
export interface ShownPeriod {
  startDateDisplay(): string;
  endDateDisplay(): string;
  disabledStartDate(): boolean;
  /** Tells why the start is locked. Without it the locked field cannot be pressed. */
  disabledStartDateMsg?(): void;
  openCalendar(): Promise<void>;
}

/** The start and the end that a wizard requires. Either field begins the choice of both. */
@Component({
  selector: 'pm-period-fields',
  imports: [DateFieldComponent, TranslatePipe],
  template: `
    @let required = ' (' + ('common.required' | translate) + ')';
    <button
      pm-date-field
      [text]="period().startDateDisplay()"
      [placeholder]="startPlaceholder()"
      [attr.aria-disabled]="period().disabledStartDate() || null"
      [disabled]="period().disabledStartDate() && !period().disabledStartDateMsg"
      (click)="chooseStart()"
    >
      {{ startName() || ('common.start' | translate) + required }}
    </button>
    <button
      pm-date-field
      [text]="period().endDateDisplay()"
      [placeholder]="endPlaceholder()"
      (click)="choosePeriod()"
    >
      {{ endName() || ('common.end' | translate) + required }}
    </button>
  `,
  host: { class: 'pm-columns narrow' },
})
export class PeriodFieldsComponent {
  readonly period = input.required<ShownPeriod>();
  /** In place of the fields' usual names. */
  readonly startName = input('');
  readonly endName = input('');
  readonly startPlaceholder = input('');
  readonly endPlaceholder = input('');

  /** Between the dialogs of a choice the fields can be pressed. */
  private readonly choosing = new Action();

  protected chooseStart(): void {
    if (this.period().disabledStartDate()) this.period().disabledStartDateMsg?.();
    else this.choosePeriod();
  }

  protected choosePeriod(): void {
    void this.choosing.run(() => this.period().openCalendar());
  }
}
