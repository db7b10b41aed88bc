import { Component, signal } from '@angular/core';
import { type WizardStep, WizardStepsComponent } from '@/components/wizard-steps/wizard-steps.component';

/** What stands above and below the steps of a wizard. */
@Component({
  selector: 'workbench-wizard',
  imports: [WizardStepsComponent],
  template: `<pm-wizard-steps [steps]="steps" [current]="step()" (choose)="step.set($event)" />`,
})
export class WizardSample {
  protected readonly step = signal(1);
  protected readonly steps: readonly WizardStep[] = [
    { label: 'common.description' },
    { label: 'common.stores' },
    { label: 'common.contents' },
    { label: 'common.view_publish', disabled: true },
  ];
}
