/*
 * Shows an average rating twice, as a figure and as stars, inside the shared dashboard card. The
 * figure is hidden from screen readers, which leaves the stars to speak for it. A missing average
 * is passed to the stars as 0.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StarsComponent } from '@/components/stars/stars.component';
import type { IndicatorsSummary } from '@/interfaces/dashboard/indicators-summary';
import { FigurePipe } from '@/pipes/figure.pipe';
import { CardDashboardComponent } from '../card-dashboard/card-dashboard.component';

/** The stars that the evaluators have given, on average. */
@Component({
  selector: 'pm-evaluation-five-star-card',
  imports: [CardDashboardComponent, FigurePipe, StarsComponent, TranslatePipe],
  template: `
    <pm-card-dashboard
      [heading]="'common.evaluation_five_stars' | translate"
      indicator="stars"
      [loading]="!evaluation()"
      loadingText=""
    >
      @let average = evaluation()?.value;
      <p class="pm-figure">
        <strong aria-hidden="true">{{ average | figure }}</strong>
        <pm-stars [value]="average ?? 0" />
      </p>
      <span footer>{{ 'common.average_across_ratings' | translate }}</span>
    </pm-card-dashboard>
  `,
  styles: 'pm-stars { --star-size: 24px }',
})
export class EvaluationFiveStarCardComponent {
  /**
   * Undefined means still loading. The test is on the object, so an average of 0 inside it does
   * not bring the loading state back.
   */
  readonly evaluation = input<IndicatorsSummary['stars']>();
}
