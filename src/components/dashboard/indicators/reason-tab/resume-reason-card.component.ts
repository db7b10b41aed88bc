/*
 * Turns the three shares into slices of a ring chart inside an indicator card. The shares come as
 * texts, are cut to the room in the legend, and become numbers only in the chart. The card gets
 * neither an indicator nor a help key and so has no information button.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CardDashboardComponent } from '../card-dashboard/card-dashboard.component';
import { DonutChartComponent, type DonutSlice } from '../donut-chart/donut-chart.component';

/** How many of the tasks each kind of reason covers: "12.50". */
export interface ReasonShares {
  readonly reprove: string;
  readonly approve: string;
  readonly notApplicable: string;
}

/** Signs of a share: "33.3". */
const LEGEND_ROOM = 4;

/** Compares the three kinds of reasons. */
@Component({
  selector: 'pm-resume-reason-card',
  imports: [CardDashboardComponent, DonutChartComponent, TranslatePipe],
  template: `
    @let heading = 'common.summary' | translate;
    <pm-card-dashboard [heading]="heading">
      <pm-donut-chart [label]="heading" [data]="slices()" />
    </pm-card-dashboard>
  `,
})
export class ResumeReasonCardComponent {
  readonly resumeInfo = input.required<ReasonShares>();

  protected readonly slices = computed<readonly DonutSlice[]>(() => {
    const { reprove, approve, notApplicable } = this.resumeInfo();
    // The shares are cut, not rounded: "12.59" becomes "12.5", and "100.00" becomes "100.", which
    // still reads as 100. Labels and colours match those of the three reason cards.
    return [
      { label: 'common.rework_reprove', share: reprove.slice(0, LEGEND_ROOM), color: 'danger' },
      { label: 'common.approval_with_reservation', share: approve.slice(0, LEGEND_ROOM), color: 'warning' },
      { label: 'common.not_applicable', share: notApplicable.slice(0, LEGEND_ROOM), color: 'neutral' },
    ];
  });
}
