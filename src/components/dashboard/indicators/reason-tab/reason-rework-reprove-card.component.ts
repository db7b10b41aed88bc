/*
 * Supplies the rework kind to the shared reason card logic, which builds the request, the title
 * and the bars from it.
 */
import { Component } from '@angular/core';
import { ReasonCardComponent } from '../reason-card/reason-card.component';
import { ReasonKindCard } from './reason-kind-card';

/** The reasons for which answers were sent back or rejected. */
@Component({
  selector: 'pm-reason-rework-reprove-card',
  imports: [ReasonCardComponent],
  templateUrl: './reason-kind-card.html',
})
export class ReasonReworkReproveCardComponent extends ReasonKindCard {
  /**
   * The name is what `showData` is compared with, so it must differ from that of the other cards.
   */
  protected readonly kind = {
    type: 'RP',
    name: 'rework',
    title: 'common.rework_reprove',
    tone: 'danger',
  } as const;
}
