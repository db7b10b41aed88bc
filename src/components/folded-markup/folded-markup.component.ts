import { Component, computed, input, signal } from '@angular/core';

/** Markup of more characters, its tags counted, is folded. */
const SHORT_TEXT = 200;

/** A description of which, where it is long, the first lines show until the user asks for all. */
@Component({
  selector: 'pm-folded-markup',
  template: `
    <div class="pm-markup" [class.folded]="isLong() && !isOpen()" [innerHTML]="markup()"></div>
    @if (isLong()) {
      <button type="button" class="pm-link" [attr.aria-expanded]="isOpen()" (click)="isOpen.set(!isOpen())">
        {{ isOpen() ? lessText() : moreText() }}...
      </button>
    }
  `,
  styleUrl: './folded-markup.component.scss',
})
export class FoldedMarkupComponent {
  readonly markup = input.required<string>();
  readonly moreText = input.required<string>();
  readonly lessText = input.required<string>();

  protected readonly isOpen = signal(false);
  protected readonly isLong = computed(() => this.markup().length > SHORT_TEXT);
}
