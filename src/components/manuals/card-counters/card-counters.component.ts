/*
 * Draws one button per counter, with its number, label and unread comments, and emits the counter
 * that was pressed. Tiles are tracked by position, so counters need no id and may share a label.
 */
import { Component, input, output } from '@angular/core';
import { CountComponent } from '@/components/count/count.component';
import { FigureTileComponent } from '@/components/figure-tile/figure-tile.component';
import type { CardCounter } from '@/interfaces/manuals/manual';

/** The tiles on a manual's card: its stores or spaces by status, with their unread comments. */
@Component({
  selector: 'pm-card-counters',
  imports: [CountComponent, FigureTileComponent],
  template: `
    @for (counter of counters(); track $index) {
      <button
        pm-figure-tile
        type="button"
        class="compact"
        [value]="counter.number"
        [total]="total()"
        (click)="onChoose.emit(counter)"
      >
        <pm-count aside [of]="counter.comments" />
        {{ counter.label }}
      </button>
    }
  `,
  host: { class: 'pm-grid pm-tiles' },
})
export class CardCountersComponent<Counter extends CardCounter = CardCounter> {
  /**
   * Shown in the order given; an empty list leaves the grid without tiles.
   */
  readonly counters = input.required<readonly Counter[]>();
  /** Named on each tile. */
  readonly total = input<number>();
  /**
   * Hands back the very object from `counters`, in the caller's own type.
   */
  readonly onChoose = output<Counter>();
}
