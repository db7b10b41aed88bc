import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StarsVoteIcon } from '@/icons/icons/stars-vote.icon';

/**
 * Five stars to press. It only reports the press, and a double click as one: `value` is what the page, or the server,
 * has accepted.
 */
@Component({
  selector: 'pm-star-choice',
  imports: [StarsVoteIcon, TranslatePipe],
  template: `
    <div role="group" [attr.aria-label]="'common.evaluation_five_stars' | translate">
      @for (star of stars; track star) {
        <button
          type="button"
          class="pm-icon-button"
          [class.lit]="star <= value()"
          [attr.aria-label]="'common.stars_of_five' | translate: { count: star }"
          [attr.aria-pressed]="star === value()"
          [disabled]="star > most()"
          (click)="$event.detail > 1 || onChoose.emit(star)"
        >
          <icon-stars-vote />
        </button>
      }
    </div>
  `,
  styleUrl: './star-choice.component.scss',
})
export class StarChoiceComponent {
  readonly value = input(0);
  /** The stars above it cannot be pressed. */
  readonly most = input(5);
  readonly onChoose = output<number>();

  protected readonly stars = [1, 2, 3, 4, 5];
}
