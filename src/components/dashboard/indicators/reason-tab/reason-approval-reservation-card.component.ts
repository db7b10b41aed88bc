/*
 * Supplies the approval kind to the shared reason card logic, which does the loading, the hiding
 * and the opening of the full list.
 */
import { Component } from '@angular/core';
import { ReasonCardComponent } from '../reason-card/reason-card.component';
import { ReasonKindCard } from './reason-kind-card';

/** The reasons for which answers were approved with reservation. */
@Component({
  selector: 'pm-reason-approval-reservation-card',
  imports: [ReasonCardComponent],
  templateUrl: './reason-kind-card.html',
})
export class ReasonApprovalReservationCardComponent extends ReasonKindCard {
  /**
   * Without `as const` the literals would widen to plain strings and no longer fit the type that
   * the base class demands.
   */
  protected readonly kind = {
    type: 'AP',
    name: 'approval',
    title: 'common.approval_with_reservation',
    tone: 'warning',
  } as const;
}
