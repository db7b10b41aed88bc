/*
 * Draws a shipment's store counts as one segmented bar with a legend under it. The total passes
 * through `pieces`, and bar and legend both read that list, so they show the same segments in the
 * same order.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import type { Checklist } from '@/interfaces/shipments/checklist';

const SEGMENTS = [
  { counter: 'pending', tone: 'info', name: 'common.stores_pending' },
  { counter: 'overdue', tone: 'attention', name: 'common.late' },
  { counter: 'finished', tone: 'success', name: 'common.stores_finished' },
] as const;

/** How many of a shipment's stores are still to be served, are overdue and are done. */
@Component({
  selector: 'store-progress',
  imports: [ProgressBarComponent, TranslatePipe],
  template: `
    <pm-progress-bar [value]="pieces()" [max]="stores()" [label]="'common.stores' | translate" />
    <div class="pm-row wraps">
      @for (piece of pieces(); track piece.name) {
        <span class="pm-legend" [attr.data-tone]="piece.tone">
          {{ piece.name | translate }} <b>{{ piece.value }}</b>
        </span>
      }
    </div>
  `,
  styleUrl: './store-progress.scss',
  host: { class: 'pm-stack tight' },
})
export class StoreProgress {
  readonly total = input.required<Checklist['total']>();

  /**
   * Counters become numbers first, and what is zero or unreadable drops out, since NaN > 0 is
   * false. With 3 pending, 0 overdue and 2 finished, two pieces remain and `stores` is 5.
   */
  protected readonly pieces = computed(() =>
    SEGMENTS.map((segment) => ({ ...segment, value: Number(this.total()[segment.counter]) })).filter(
      ({ value }) => value > 0,
    ),
  );
  protected readonly stores = computed(() => this.pieces().reduce((sum, { value }) => sum + value, 0));
}
