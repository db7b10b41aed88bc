import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Submission } from './submission';

/** Sends the form around it, off and renamed while that runs, and tells above itself when it failed. */
@Component({
  selector: 'submit-button',
  imports: [TranslatePipe],
  template: `
    @if (submission().error(); as error) {
      <p role="alert">{{ error | translate }}</p>
    }
    <button class="pm-button wide" type="submit" [disabled]="disabled() || submission().running()">
      {{ (submission().running() ? runningLabel() : label()) | translate }}
    </button>
  `,
  styles: `
    p {
      margin: 0 0 var(--pm-space-4);
      font-size: var(--pm-text-sm);
      text-align: center;
      text-wrap: balance;
      color: var(--pm-danger-text);
    }
  `,
})
export class SubmitButton {
  readonly submission = input.required<Submission>();
  readonly disabled = input.required<boolean>();
  /** The keys of both texts. */
  readonly label = input.required<string>();
  readonly runningLabel = input.required<string>();
}
