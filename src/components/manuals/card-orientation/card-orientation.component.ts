import { LowerCasePipe } from '@angular/common';
import { Component, computed, input, model, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { LessTextPipe } from '@/pipes/less-text.pipe';

/** Instructions of more characters are folded. */
const SHORT_TEXT = 80;

/** The beginning of a manual's instructions on its card, to be unfolded. */
@Component({
  selector: 'pm-card-orientation',
  imports: [LessTextPipe, LowerCasePipe, TranslatePipe],
  template: `
    @let orientation = manual().orientation;
    <div
      class="pm-markup"
      [class.masked]="isLong() && masked() && !isUnfolded()"
      [innerHTML]="isUnfolded() ? orientation : (orientation | lessText: '' : 85)"
    ></div>
    @if (isLong()) {
      <button type="button" class="pm-link" [attr.aria-expanded]="isUnfolded()" (click)="changeText()">
        {{ isUnfolded() ? (lessText() | translate) : ('common.view_more' | translate | lowercase) }}
      </button>
    }
  `,
  styles: 'button { min-height: 32px } .masked { mask-image: linear-gradient(black 50%, rgb(0 0 0 / 35%)) }',
  host: { class: 'orientation' },
})
export class CardOrientationComponent {
  readonly manual = input.required<Manual>();
  /** Long instructions fade out at their end. */
  readonly masked = model.required<boolean>();
  /** The key of the link that folds them again. */
  readonly lessText = input('common.view_less');

  protected readonly isUnfolded = signal(false);
  protected readonly isLong = computed(() => (this.manual().simpleOrientation ?? '').length > SHORT_TEXT);

  protected changeText(): void {
    this.masked.set(this.isUnfolded());
    this.isUnfolded.update((is) => !is);
  }
}
