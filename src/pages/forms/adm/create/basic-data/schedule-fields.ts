/*
 * Offers the start day, the two hours and the repetition of the wizard's schedule. Values are read
 * from the schedule's signals, and the pickers that change them are started through one shared
 * action.
 */
import { Component, computed, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { DateFieldComponent } from '@/components/date-field/date-field.component';
import { SelectBoxDirective } from '@/directives/select-box.directive';
import { Action } from '@/util/failure/action';
import { FormWizard } from '../form-wizard';
import { asTime } from './schedule';

/**
 * The days are texts because the repetition is turned into text before it is compared: a stored 7
 * and a stored '7' both select '7'.
 */
const REPETITIONS = [
  { days: '1', text: 'common.daily' },
  { days: '7', text: 'common.weekly' },
  { days: '15', text: 'common.biweekly' },
  { days: '30', text: 'common.monthly' },
  { days: '90', text: 'common.quarterly' },
  { days: '180', text: 'common.semiannual' },
];

@Component({
  selector: 'wizard-schedule-fields',
  imports: [DateFieldComponent, IonIcon, IonSelect, IonSelectOption, SelectBoxDirective, TranslatePipe],
  templateUrl: './schedule-fields.html',
  styles: '.pm-box { min-width: 0 }',
  host: { class: 'pm-stack' },
})
export class ScheduleFields {
  protected readonly schedule = inject(FormWizard).basicData.schedule;
  /** Between the dialogs of a choice the fields can be pressed. */
  private readonly choosing = new Action();

  /**
   * Each text is the signal itself, not its value, so the template follows later changes. The
   * initializer reads the schedule, which must be declared above it.
   */
  protected readonly hours = [
    { name: 'Início', text: this.schedule.startHour, pick: () => this.schedule.openStartHourPicker() },
    { name: 'Término', text: this.schedule.endHour, pick: () => this.schedule.openEndHourPicker() },
  ];
  protected readonly pickDay = () => this.schedule.openCalendar();
  protected readonly repetitions = REPETITIONS;
  /** The server gives the days as a number or as a text. */
  protected readonly repetition = computed(() => String(this.schedule.daysRepetition() || '') || undefined);

  /**
   * An empty hour is missing rather than wrong, so it is not refused here; isComplete stops it at
   * the save. '25:00' is refused, '08:30:00' is not.
   */
  protected isRefused(hour: string): boolean {
    return !!hour && !asTime(hour);
  }

  protected choose(pick: () => Promise<void>): void {
    void this.choosing.run(pick);
  }
}
