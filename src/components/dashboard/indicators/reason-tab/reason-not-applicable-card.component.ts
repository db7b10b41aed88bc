import { Component } from '@angular/core';
import { ReasonCardComponent } from '../reason-card/reason-card.component';
import { ReasonKindCard } from './reason-kind-card';

/** The reasons for which stores say that a task does not apply to them. */
@Component({
  selector: 'pm-reason-not-applicable-card',
  imports: [ReasonCardComponent],
  templateUrl: './reason-kind-card.html',
})
export class ReasonNotApplicableCardComponent extends ReasonKindCard {
  protected readonly kind = {
    type: 'NA',
    name: 'not-applicable',
    title: 'common.not_applicable',
    tone: 'neutral',
  } as const;
}
