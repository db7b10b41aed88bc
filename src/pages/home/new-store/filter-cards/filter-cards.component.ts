import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { Tone } from '@/theme/tone';

export interface FilterCardData {
  readonly id: string;
  /** A key. */
  readonly title: string;
  /** The key of the word after the count. */
  readonly description: string;
  /** A card that counts nothing cannot be pressed. */
  readonly quantity: number;
  readonly icon: string;
  readonly class: 'open' | 'late';
  readonly active: boolean;
}

/** Counts that narrow a list. Which of them are in force, the host decides. */
@Component({
  selector: 'pm-filter-cards',
  imports: [PMIcon, TranslatePipe],
  template: `
    @for (card of cardsData(); track card.id) {
      <button
        type="button"
        class="pm-card"
        [attr.data-tone]="tones[card.class]"
        [attr.aria-pressed]="card.active"
        [disabled]="!card.quantity"
        (click)="onClickFilter.emit(card)"
      >
        @if (card.icon) {
          <span class="pm-disc"><pm-icon [src]="card.icon" /></span>
        }
        <span class="words">
          <small>{{ card.title | translate }}</small>
          {{ card.quantity }} {{ card.description | translate }}
        </span>
      </button>
    }
  `,
  styleUrl: './filter-cards.component.scss',
  host: { role: 'group' },
})
export class FilterCardsComponent<Card extends FilterCardData = FilterCardData> {
  readonly cardsData = input.required<readonly Card[]>();
  readonly onClickFilter = output<Card>();

  protected readonly tones = { open: 'success', late: 'warning' } satisfies Record<string, Tone>;
}
