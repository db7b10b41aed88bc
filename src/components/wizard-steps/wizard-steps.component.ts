import { Component, effect, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckIcon } from '@/icons/icons/check.icon';

export interface WizardStep {
  /** The key of its text. */
  readonly label: string;
  /** Reached only by the wizard itself, as a result is. */
  readonly disabled?: boolean;
}

/** The steps of a wizard: those passed, the one shown and those to come. The wizard decides what a tap leads to. */
@Component({
  selector: 'pm-wizard-steps',
  imports: [CheckIcon, TranslatePipe],
  template: `
    <ol>
      @for (step of steps(); track step.label) {
        <li [class.reached]="$index <= current()">
          <button
            type="button"
            [attr.aria-current]="$index === current() ? 'step' : null"
            [disabled]="step.disabled"
            (click)="choose.emit($index)"
          >
            <span class="mark" aria-hidden="true">
              @if ($index < current()) {
                <icon-check />
              } @else {
                {{ $index + 1 }}
              }
            </span>
            <span class="name">{{ step.label | translate }}</span>
          </button>
        </li>
      }
    </ol>
  `,
  styleUrl: './wizard-steps.component.scss',
})
export class WizardStepsComponent {
  readonly steps = input.required<readonly WizardStep[]>();
  /** The index of the step shown. */
  readonly current = input.required<number>();
  /** The index of the step that was tapped, also of the one shown. */
  readonly choose = output<number>();

  constructor() {
    // Each step begins at its top.
    const content = inject(IonContent, { optional: true });
    effect(() => {
      this.current();
      void content?.scrollToTop();
    });
  }
}
