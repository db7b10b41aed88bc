/*
 * Draws the first three reasons of one type as bars and opens a dialog with the full list. The
 * parent hands in the load itself, not its result, so that the card's waiting state, the chart and
 * the button all follow the same source. The type picks the title and the colour from
 * REASON_TYPES.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ChartCardComponent } from '@/components/chart-card/chart-card.component';
import type { ChartSpec } from '@/components/chart/chart-spec';
import { ChartComponent } from '@/components/chart/chart.component';
import { reasonBars } from '@/components/chart/reason-bars';
import type { ReasonCount } from '@/interfaces/dashboard/ranking-report';
import type { LatestLoad } from '@/util/latest-load/latest-load';
import { NavigationService } from '@/util/navigation/navigation.service';
import { REASON_TYPES, type ReasonType } from '@/util/reports/reason-types';

const SHOWN_REASONS = 3;

/** The most frequent reasons of one type. */
@Component({
  selector: 'reason-panel',
  imports: [ChartCardComponent, ChartComponent, TranslatePipe],
  template: `
    @let heading = look().title | translate;
    <pm-chart-card [heading]="heading" [waitsFor]="[reasons()]">
      @if (chart(); as chart) {
        <pm-chart [label]="heading" [chart]="chart" />
      }
      <button
        footer
        type="button"
        class="pm-button link"
        [disabled]="!reasons().value()"
        (click)="goToMoreReasons()"
      >
        {{ 'common.see_all_reasons' | translate }}
      </button>
    </pm-chart-card>
  `,
  styles: ':host { display: grid }',
})
export class ReasonPanel {
  readonly type = input.required<ReasonType>();
  readonly reasons = input.required<LatestLoad<readonly ReasonCount[]>>();

  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);

  protected readonly look = computed(() => REASON_TYPES[this.type()]);
  /**
   * Undefined until the load has a value, which keeps the chart out of the template. An empty list
   * is a value and still gives a spec.
   */
  protected readonly chart = computed<ChartSpec | undefined>(() => {
    const reasons = this.reasons().value();
    if (!reasons) return undefined;
    // Nothing is sorted here, so the list has to arrive with the most frequent reasons first. Of
    // seven reasons, the first three become bars.
    return {
      ...reasonBars(
        reasons.slice(0, SHOWN_REASONS).map(({ name, count }) => [name, count]),
        { name: this.translate.instant('common.reason'), color: this.look().tone, lineLength: 20 },
      ),
      valuesOnBars: true,
      tooltip: ({ name, label }) => `${name}: ${label}`,
    };
  });

  protected goToMoreReasons(): void {
    const reasons = this.reasons().value();
    // The dialog gets the whole list, not the three that are drawn. The check mirrors the disabled
    // state of the button and narrows the type.
    if (reasons) void this.navigation.openDialog('MoreReasonsModal', { reasons, type: this.type() });
  }
}
