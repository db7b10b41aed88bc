import { Component, inject, input, model } from '@angular/core';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import { PlatformService } from '@/util/platform/platform.service';
import { ReasonApprovalReservationCardComponent } from './reason-approval-reservation-card.component';
import type { ReasonName } from './reason-kind-card';
import { ReasonNotApplicableCardComponent } from './reason-not-applicable-card.component';
import { ReasonReworkReproveCardComponent } from './reason-rework-reprove-card.component';
import { ResumeReasonCardComponent } from './resume-reason-card.component';

/** Why tasks were sent back, approved with reservation only, or not done as not applicable. */
@Component({
  selector: 'pm-reason-tab',
  imports: [
    ReasonApprovalReservationCardComponent,
    ReasonNotApplicableCardComponent,
    ReasonReworkReproveCardComponent,
    ResumeReasonCardComponent,
  ],
  templateUrl: './reason-tab.component.html',
  styles: `
    /* Down to where the summary beside it ends. */
    pm-reason-approval-reservation-card:not([hidden]) {
      flex: 1;
      display: grid;
    }
  `,
  host: { class: 'pm-stack' },
})
export class ReasonTabComponent {
  readonly filters = input.required<FilterData>();
  /** The kind that a phone shows alone, with all its reasons. */
  readonly reasonSelected = model<ReasonName>();

  protected readonly isWeb = inject(PlatformService).isWeb;
}
