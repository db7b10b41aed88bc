/*
 * Shows a like state given from outside and reports presses without changing that state.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { HeartIcon18 } from '@/icons/icons/heart-18.icon';

/** The heart on a five-star photo. */
@Component({
  selector: 'pm-like-button',
  imports: [HeartIcon18, TranslatePipe],
  template: `
    <button
      type="button"
      class="pm-icon-button"
      [attr.aria-label]="'common.like_photo' | translate"
      [attr.aria-pressed]="liked()"
      (click)="onLike.emit()"
    >
      <icon-heart-18 aria-hidden="true" />
    </button>
  `,
  styleUrl: './like-button.component.scss',
})
export class LikeButtonComponent {
  /**
   * A press does not flip this: `aria-pressed` stays as it was until the host passes the new
   * value.
   */
  readonly liked = input.required<boolean>();
  readonly onLike = output();
}
