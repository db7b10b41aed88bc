/*
 * Shows a store's reading times and two cards about announcements once there is an answer, and the
 * state of the load until then. It loads nothing itself: whoever owns the `StoreIndicators` starts
 * the load, and its signals redraw this part.
 */
import { Component, input } from '@angular/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { DonutGraphCardComponent } from '../donut-graph-card/donut-graph-card.component';
import { FractionGraphCardComponent } from '../fraction-graph-card/fraction-graph-card.component';
import { LateVsOnTimeCardComponent } from '../late-vs-on-time-card/late-vs-on-time-card.component';
import type { StoreIndicators } from './store-indicators';

/** How a store has read its announcements. */
@Component({
  selector: 'pm-announcement-indicators',
  imports: [
    DonutGraphCardComponent,
    FractionGraphCardComponent,
    LateVsOnTimeCardComponent,
    ListStateComponent,
  ],
  template: `
    @let cards = indicators().cards();
    @if (indicators().announcements.value(); as answer) {
      <pm-late-vs-on-time-card
        [title]="timeTitle()"
        [late]="answer.textLateReadingTime"
        [onTime]="answer.textOntimeReadingTime"
      />
      <div class="cards">
        <pm-fraction-graph-card [data]="cards.announcesEngagement" />
        <pm-donut-graph-card [data]="cards.announcesReadOnTime" />
      </div>
    } @else {
      <pm-list-state [list]="indicators().announcements" />
    }
  `,
  styleUrl: './indicators.scss',
})
export class AnnouncementIndicatorsComponent {
  /**
   * The template tests the value and not the loading, so an answer that is still held stays
   * visible during a new load.
   */
  readonly indicators = input.required<StoreIndicators>();
  /**
   * Passed to the card unchanged, without translation.
   */
  readonly timeTitle = input.required<string>();
}
