import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { IndicatorsSummary } from '@/interfaces/dashboard/indicators-summary';
import { FigurePipe } from '@/pipes/figure.pipe';
import { CardDashboardComponent } from '../card-dashboard/card-dashboard.component';

/** Percent. */
const GOOD_QUALITY = 80;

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
      [tone]="isGood() ? 'success' : 'danger'"
    >
      <p class="pm-figure">
        <strong>{{ (quality()?.value | figure) || '-' }}%</strong>
      </p>
      <span footer>{{ 'common.average_of_stores' | translate }}</span>
    </pm-card-dashboard>
  `,
})
export class QualityCardComponent {
  readonly quality = input<IndicatorsSummary['quality']>();

  protected readonly isGood = computed(() => Number(this.quality()?.value) >= GOOD_QUALITY);
}
