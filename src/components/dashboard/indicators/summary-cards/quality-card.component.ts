/*
 * Shows a quality percentage inside the shared dashboard card, whose tone follows from the same
 * value. When the formatted figure comes out empty, a dash stands before the percent sign.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { IndicatorsSummary } from '@/interfaces/dashboard/indicators-summary';
import { FigurePipe } from '@/pipes/figure.pipe';
import { qualityTone } from '@/util/dashboard/quality-tone';
import { CardDashboardComponent } from '../card-dashboard/card-dashboard.component';

/** How many of all tasks were done and approved. */
@Component({
  selector: 'pm-quality-card',
  imports: [CardDashboardComponent, FigurePipe, TranslatePipe],
  template: `
    <pm-card-dashboard
      [heading]="'common.quality' | translate"
      indicator="quality"
      [loading]="!quality()"
      loadingText=""
      [tone]="tone()"
    >
      <p class="pm-figure">
        <strong>{{ (quality()?.value | figure) || '-' }}%</strong>
      </p>
      <span footer>{{ 'common.average_of_stores' | translate }}</span>
    </pm-card-dashboard>
  `,
})
export class QualityCardComponent {
  /**
   * Undefined means still loading; the template and `tone` both reach through it with `?.`.
   */
  readonly quality = input<IndicatorsSummary['quality']>();

  /**
   * Also runs before the data is there, and then hands undefined to `qualityTone`.
   */
  protected readonly tone = computed(() => qualityTone(this.quality()?.value));
}
