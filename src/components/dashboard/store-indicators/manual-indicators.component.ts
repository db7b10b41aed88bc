/*
 * Shows a store's results with its manuals once there is an answer, and the state of the load
 * until then. The owner of the `StoreIndicators` has to start that load. Taps on the quality and
 * rework cards are passed up as events without a value, so the parent decides what they open.
 */
import { Component, input, output } from '@angular/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { DonutGraphCardComponent } from '../donut-graph-card/donut-graph-card.component';
import { FractionGraphCardComponent } from '../fraction-graph-card/fraction-graph-card.component';
import { LateVsOnTimeCardComponent } from '../late-vs-on-time-card/late-vs-on-time-card.component';
import type { StoreIndicators } from './store-indicators';

/** How a store has done with its manuals. */
@Component({
  selector: 'pm-manual-indicators',
  imports: [
    DonutGraphCardComponent,
    FractionGraphCardComponent,
    LateVsOnTimeCardComponent,
    ListStateComponent,
  ],
  template: `
    @let cards = indicators().cards();
    @if (indicators().manuals.value(); as answer) {
      <pm-late-vs-on-time-card
        [title]="timeTitle()"
        [late]="answer.textlateDoneTime"
        [onTime]="answer.textOntimeDoneTime"
      />
      <div class="cards">
        <pm-fraction-graph-card [data]="cards.manualDone" />
        <pm-donut-graph-card [data]="cards.manualDoneOntime" />
        <pm-donut-graph-card
          [data]="cards.manualQuality"
          [showMore]="showMore()"
          (onClickGraph)="onQuality.emit()"
        />
        <pm-fraction-graph-card
          [data]="cards.manualRework"
          [showMore]="showMore()"
          (onClickGraph)="onRework.emit()"
        />
      </div>
    } @else {
      <pm-list-state [list]="indicators().manuals" />
    }
  `,
  styleUrl: './indicators.scss',
})
export class ManualIndicatorsComponent {
  /**
   * Its `cards` exist before any answer, built from an empty one and full of zeros. The template's
   * condition on `manuals.value()` keeps those zeros from being shown as results.
   */
  readonly indicators = input.required<StoreIndicators>();
  readonly timeTitle = input.required<string>();
  /** The quality and the rework lead to their reasons. */
  readonly showMore = input(false);
  /**
   * `showMore` is not checked before this is emitted; it is handed to the card, whose event alone
   * decides.
   */
  readonly onQuality = output();
  readonly onRework = output();
}
