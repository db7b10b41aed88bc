import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

export interface SwitchButton {
  readonly id: string;
  /** Shown where there is no `labelTranslate`. */
  readonly title: string;
  /** The key of its label. */
  readonly labelTranslate?: string;
  readonly active: boolean;
  /** The host's own number for it. */
  readonly index: number;
  /** "step3" makes it what the third step of the tour points at. */
  readonly class?: string;
}

/** Two halves of which one is raised. Which one, the host decides. */
@Component({
  selector: 'pm-button-switch',
  imports: [TranslatePipe],
  template: `
    @for (button of buttons(); track button.id) {
      <button
        type="button"
        [class.step3]="button.class === 'step3'"
        [attr.aria-pressed]="button.active"
        (click)="onClick.emit(button)"
      >
        {{ button.labelTranslate ? (button.labelTranslate | translate) : button.title }}
      </button>
    }
  `,
  styleUrl: './button-switch.component.scss',
  host: { role: 'group' },
})
export class ButtonSwitchComponent<Button extends SwitchButton = SwitchButton> {
  readonly buttons = input.required<readonly Button[]>();
  /** Also for the one that is active. */
  readonly onClick = output<Button>();
}
