/*
 * Shows one tile per entry of a fixed status list and turns a press on a tile into either an event
 * or a notice. Each entry ties a status code to the field of the counters that holds its figures,
 * so the template looks up the number and the comments by `counter`, while the press passes on
 * `code`. The component keeps no selection of its own; what follows a choice is up to whoever
 * listens.
 */
import { Component, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';
import { FigureTileComponent } from '@/components/figure-tile/figure-tile.component';
import type { StoreCounters } from '@/interfaces/manuals/manual';
import type { ManualStoreStatusCode } from '@/interfaces/manuals/status-codes';
import { NoticeService } from '@/util/notice/notice.service';

/** The statuses that are counted, in the order of the tiles. */
export const COUNTED_STATUSES = [
  { code: 'NI', counter: 'notInitiated', label: 'common.not_started', tone: 'neutral' },
  { code: 'VS', counter: 'visualized', label: 'common.seen', tone: 'neutral' },
  { code: 'EM', counter: 'building', label: 'common.in_assembly', tone: 'neutral' },
  { code: 'AA', counter: 'waiting', label: 'common.awaiting_approval', tone: 'warning' },
  { code: 'RP', counter: 'do', label: 'common.rejected', tone: 'danger' },
  { code: 'AP', counter: 'approved', label: 'common.approved', tone: 'success' },
] as const;

/** How many of a manual's stores are in each status. */
@Component({
  selector: 'pm-store-counters',
  imports: [CountComponent, FigureTileComponent, IonIcon, TranslatePipe],
  template: `
    @for (tile of tiles; track tile.code) {
      @let counter = counters()[tile.counter];
      <button
        pm-figure-tile
        type="button"
        [value]="counter.number"
        [total]="total()"
        [tone]="tile.tone"
        (click)="choose(tile.code, counter.number)"
      >
        <pm-count aside [of]="counter.comments" />
        <ion-icon aside name="chevron-forward" aria-hidden="true" />
        {{ tile.label | translate }}
      </button>
    }
  `,
  styleUrl: './store-counters.component.scss',
})
export class StoreCountersComponent {
  /**
   * Needs an entry for each `counter` named in the status list, since the template reads `number`
   * and `comments` from it without a check.
   */
  readonly counters = input.required<StoreCounters>();
  readonly total = input.required<number | undefined>();
  /** A status that some store is in; of any other the user is told that there is nothing to see. */
  readonly onChoose = output<ManualStoreStatusCode>();

  private readonly notice = inject(NoticeService);

  protected readonly tiles = COUNTED_STATUSES;

  protected choose(code: ManualStoreStatusCode, stores: number): void {
    // The conversion makes a missing number (NaN) and the text "0" count as no stores, though "0"
    // by itself would be truthy. With 3 stores in 'RP' the code 'RP' is emitted; with 0 only the
    // notice appears.
    if (Number(stores)) this.onChoose.emit(code);
    else this.notice.feedbackByKey('common.warning', 'common.no_stores_error', 'info');
  }
}
