/*
 * Runs the step bar and the bottom bar from one index. The bar sets it through its choose event
 * and the next button adds one to it; the index then decides which buttons and notes are drawn.
 */
import { Component, signal } from '@angular/core';
import { type WizardStep, WizardStepsComponent } from '@/components/wizard-steps/wizard-steps.component';

/** What stands above and below the steps of a wizard. */
@Component({
  selector: 'workbench-wizard',
  imports: [WizardStepsComponent],
  template: `
    <pm-wizard-steps [steps]="steps" [current]="step()" (choose)="step.set($event)" />
    <div class="pm-bottom-bar yields-to-keyboard">
      @if (step() === 1) {
        <span class="note pm-muted"
          >Lojas escolhidas <span class="pm-chip" data-tone="primary">187</span></span
        >
      }
      <button type="button" class="pm-button quiet">Salvar</button>
      @if (step() < steps.length - 1) {
        <button type="button" class="pm-button" (click)="step.set(step() + 1)">Próximo</button>
      } @else {
        <button type="button" class="pm-button" data-tone="success">Publicar</button>
      }
    </div>
  `,
})
export class WizardSample {
  /**
   * Counts from 0, so it opens on the stores step, the one with the note on chosen stores. With
   * four steps, index 3 is the last and swaps the next button for the publishing one.
   */
  protected readonly step = signal(1);
  protected readonly steps: readonly WizardStep[] = [
    { label: 'common.description' },
    { label: 'common.stores' },
    { label: 'common.contents' },
    { label: 'common.view_publish', disabled: true },
  ];
}
