import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StarsVoteIcon } from '@/icons/icons/stars-vote.icon';

/** A rating of up to five stars, `--star-size` wide each. An average is shown to the nearest half. */
@Component({
  selector: 'pm-stars',
  imports: [StarsVoteIcon, TranslatePipe],
  template: `
    <span role="img" [attr.aria-label]="'common.stars_of_five' | translate: { count: value() }">
      @for (fill of fills(); track $index) {
        <span class="star" [class]="fill"><icon-stars-vote /><icon-stars-vote class="lit" /></span>
      }
    </span>
  `,
  styleUrl: './stars.component.scss',
})
export class StarsComponent {
  readonly value = input.required<number>();

  protected readonly fills = computed(() =>
    [1, 2, 3, 4, 5].map((star) => {
      const lacking = Math.round((star - this.value()) * 100);
      return lacking <= 25 ? 'full' : lacking <= 75 ? 'half' : 'empty';
    }),
  );
}
