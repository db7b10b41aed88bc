import { afterNextRender, Component, inject, Injector, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InfoButton } from './info-button';

/** A field that is optional: its name, what explains it and its switch stand above it. Its texts are keys. */
@Component({
  selector: 'wizard-switched-field',
  imports: [InfoButton, TranslatePipe],
  template: `
    <div class="pm-row">
      <span class="name">{{ name() | translate }}</span>
      <wizard-info-button [heading]="infoHeading()" [text]="infoText()" />
      <input
        #toggle
        class="end"
        type="checkbox"
        role="switch"
        [attr.aria-label]="name() | translate"
        [checked]="isOn()"
        [disabled]="disabled()"
        (change)="ask(toggle)"
      />
    </div>
    <ng-content />
  `,
  styles: '.name { font-size: var(--pm-text-sm); font-weight: 600; color: var(--pm-ink-soft) }',
  host: { class: 'pm-stack tight' },
})
export class SwitchedField {
  readonly name = input.required<string>();
  readonly infoHeading = input.required<string>();
  readonly infoText = input.required<string>();
  readonly isOn = input.required<boolean>();
  readonly disabled = input(false);
  readonly onSwitch = output<boolean>();

  private readonly injector = inject(Injector);

  protected ask(toggle: HTMLInputElement): void {
    this.onSwitch.emit(toggle.checked);
    // Where the owner has refused, no binding has changed that would move the switch back.
    afterNextRender(() => (toggle.checked = this.isOn()), { injector: this.injector });
  }
}
