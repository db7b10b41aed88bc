/*
 * Joins a switch and a select to the wizard's shared Recurrence. The switch calls toggle, and
 * showRecurrence comes back as its state and also enables the select, whose choice goes to
 * selectOptionRecurrence. Nothing is stored in the component, so a toggle made elsewhere, as
 * Period does after a new choice of dates, shows here at once.
 */
import { Component, inject } from '@angular/core';
import { CustomSelectComponent } from '@/components/custom-select/custom-select.component';
import { PlatformService } from '@/util/platform/platform.service';
import { ManualWizard } from '../../manual-wizard';
import { SwitchedField } from '../switched-field';

@Component({
  selector: 'wizard-recurrence-field',
  imports: [CustomSelectComponent, SwitchedField],
  template: `
    <wizard-switched-field
      name="common.recurrence"
      infoHeading="common.definition_recurrence"
      infoText="common.definition_recurrence_desc"
      [isOn]="recurrence.showRecurrence()"
      [disabled]="!period.dates()"
      (onSwitch)="recurrence.toggle($event)"
    >
      <custom-select
        [data]="recurrence.recurrenceSelect()"
        [optionSelected]="recurrence.recurrenceSelected()"
        [disabled]="!recurrence.showRecurrence()"
        [isWeb]="isWeb"
        [markPlaceholder]="true"
        (selectChange)="recurrence.selectOptionRecurrence($event)"
      />
    </wizard-switched-field>
  `,
})
export class RecurrenceField {
  protected readonly recurrence = inject(ManualWizard).recurrence;
  /**
   * Needed only to disable the switch while there are no dates, since a recurrence is built on a
   * period.
   */
  protected readonly period = inject(ManualWizard).period;
  protected readonly isWeb = inject(PlatformService).isWeb;
}
