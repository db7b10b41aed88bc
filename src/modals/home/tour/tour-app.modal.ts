/*
 * Leads through a list of steps and keeps the highlight on the page beneath in line with the
 * current one. An effect passes each new step to changeStep, and every method that closes the
 * dialog hides the layer first. The result holds confirm when the tour was confirmed and is empty
 * after a cancel.
 */
import { Component, DestroyRef, effect, inject, input, linkedSignal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContentTourComponent } from '@/components/home/content-tour/content-tour.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { TourStep } from '@/interfaces/home/tour-step';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { changeStep, hideTourLayer } from './tour-highlight';

/** Walks the user through the page beneath, which carries a `pm-tour-layer`. */
@Component({
  selector: 'modal-tour-app',
  imports: [ContentTourComponent, DialogFrame, PMIcon, TranslatePipe],
  templateUrl: './tour-app.modal.html',
  styleUrl: './tour-app.modal.scss',
  host: { class: 'without-backdrop' },
})
export class TourAppModal {
  readonly steps = input.required<readonly TourStep[]>();
  readonly dialog = inject<DialogRef<{ readonly confirm?: true }>>(DialogRef);

  /**
   * Goes back to the first step whenever the opener passes another list.
   */
  protected readonly currentStep = linkedSignal(() => this.steps()[0]);

  constructor() {
    // An effect runs after the inputs are set; reading the required steps directly in the
    // constructor would throw.
    effect(() => changeStep(this.currentStep()));
    // The layer belongs to the page, which outlives this dialog, so it must also go when the
    // dialog is destroyed in another way.
    inject(DestroyRef).onDestroy(hideTourLayer);
  }

  protected isLast(): boolean {
    // Steps count from 0 and must match their place in the list: of three, the one with step 2 is
    // last, as 2 + 1 is 3.
    return this.currentStep().step + 1 === this.steps().length;
  }

  protected nextStep(): void {
    // Not to be called on the last step, where the lookup gives undefined.
    this.currentStep.update(({ step }) => this.steps()[step + 1]);
  }

  protected cancel(): void {
    hideTourLayer();
    void this.dialog.close({});
  }

  protected closeAndConfirm(): void {
    hideTourLayer();
    void this.dialog.close({ confirm: true });
  }
}
