/*
 * Connects the wizard's shared Period with the date fields of the template. The dates and their
 * rules stay in Period; kept here are only the placeholder for the platform and the guard around
 * choosing the deadline.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DateFieldComponent } from '@/components/date-field/date-field.component';
import { PeriodFieldsComponent } from '@/components/period-fields/period-fields.component';
import { Action } from '@/util/failure/action';
import { PlatformService } from '@/util/platform/platform.service';
import { ManualWizard } from '../../manual-wizard';
import { SwitchedField } from '../switched-field';

@Component({
  selector: 'wizard-period-fields',
  imports: [DateFieldComponent, PeriodFieldsComponent, SwitchedField, TranslatePipe],
  templateUrl: './period-fields.html',
  host: { class: 'pm-stack' },
})
export class PeriodFields {
  protected readonly period = inject(ManualWizard).period;
  protected readonly deadlinePlaceholder = inject(PlatformService).isWeb
    ? 'common.store_deadline_placeholder'
    : 'common.store_deadline_placeholder_mobile';

  /** Between the deadline's two dialogs its field can be pressed. */
  private readonly choosing = new Action();

  protected chooseDeadline(): void {
    // The run lasts until the promise of openCalendarStoreDate settles, which is after both the
    // day and the hour dialog.
    void this.choosing.run(() => this.period.openCalendarStoreDate());
  }
}
