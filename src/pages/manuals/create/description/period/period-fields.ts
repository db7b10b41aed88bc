import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DateFieldComponent } from '@/components/date-field/date-field.component';
import { Action } from '@/util/failure/action';
import { PlatformService } from '@/util/platform/platform.service';
import { ManualWizard } from '../../manual-wizard';
import { SwitchedField } from '../switched-field';

@Component({
  selector: 'wizard-period-fields',
  imports: [DateFieldComponent, SwitchedField, TranslatePipe],
  templateUrl: './period-fields.html',
  host: { class: 'pm-stack' },
})
export class PeriodFields {
  protected readonly period = inject(ManualWizard).period;
  protected readonly deadlinePlaceholder = inject(PlatformService).isWeb
    ? 'common.store_deadline_placeholder'
    : 'common.store_deadline_placeholder_mobile';

  /** Between the dialogs of a choice the fields can be pressed. */
  private readonly choosing = new Action();

  protected chooseStart(): void {
    if (this.period.disabledStartDate()) this.period.disabledStartDateMsg();
    else this.choosePeriod();
  }

  protected choosePeriod(): void {
    void this.choosing.run(() => this.period.openCalendar());
  }

  protected chooseDeadline(): void {
    void this.choosing.run(() => this.period.openCalendarStoreDate());
  }
}
