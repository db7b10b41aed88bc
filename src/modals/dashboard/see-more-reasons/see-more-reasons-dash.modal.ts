/*
 * Loads the reasons of one kind for the opener's filters and draws them as a numbered bar chart.
 * `reasons` is the single source: `title` and `data` are both derived from it, and as long as it
 * has no value the list state stands in place of the chart.
 */
import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import {
  type BarChartEntry,
  HorizontalBarChartComponent,
} from '@/components/dashboard/indicators/horizontal-bar-chart/horizontal-bar-chart.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import type { FilterData, ReasonKind } from '@/interfaces/dashboard/filter-data';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import type { Tone } from '@/theme/tone';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Every reason of one kind, of which a card of the desktop's indicators shows the first ones. */
@Component({
  selector: 'see-more-reasons',
  imports: [DialogFrame, HorizontalBarChartComponent, ListStateComponent, TranslatePipe],
  template: `
    <pm-dialog [heading]="'common.reasons' | translate" (onClose)="closeModal()">
      <h3>{{ title() }}</h3>
      @if (data(); as data) {
        <pm-horizontal-bar-chart [data]="data" [legendInside]="true" [percentLegend]="false" />
      } @else {
        <pm-list-state [list]="reasons" [loadingText]="'common.loading_data' | translate" />
      }
    </pm-dialog>
  `,
  styles: `
    pm-dialog {
      --dialog-width: 760px;
    }

    h3 {
      margin: 0 0 var(--pm-space-4);
      font-size: var(--pm-text-md);
    }
  `,
})
export class SeeMoreReasonsDashModal implements OnInit {
  /** The name of the kind. */
  readonly titleBase = input.required<string>();
  readonly filters = input.required<FilterData>();
  readonly type = input.required<ReasonKind>();
  /** How many there are. */
  readonly size = input<number>();
  readonly backgroundColor = input.required<Tone>();
  readonly dialog = inject(DialogRef);

  private readonly indicators = inject(IndicatorsStoresService);

  /**
   * A failure calls for nothing further here: `data` stays undefined, so the template goes on
   * showing the list state, which is given `reasons` itself.
   */
  protected readonly reasons = new LatestLoad(() => this.loadData(), { onFailure: () => undefined });
  /**
   * The bare name until the load is done, then the number loaded out of `size`: 8 reasons with a
   * size of 12 give "(8/12)". Without a size the count stands on both sides, as "(8/8)".
   */
  protected readonly title = computed(() => {
    const count = this.reasons.value()?.length;
    return count === undefined ? this.titleBase() : `${this.titleBase()} (${count}/${this.size() ?? count})`;
  });
  /**
   * Undefined before the load, which is what makes the template choose the list state. An empty
   * answer gives an empty array, which is truthy, so the chart is drawn without bars. The numbers
   * follow the order of the answer, starting at 1.
   */
  protected readonly data = computed(() =>
    this.reasons.value()?.map(({ name, percent }, index): BarChartEntry => ({
      label: `${index + 1}. ${name}`,
      data: percent,
      background: this.backgroundColor(),
    })),
  );

  /**
   * Not done in the constructor, because the request reads required inputs, and Angular throws if
   * these are read before they are set.
   */
  ngOnInit(): void {
    void this.reasons.reload();
  }

  protected closeModal(): void {
    void this.dialog.close();
  }

  /**
   * `size` also goes into the parameters of the request, besides its use in the title, and may be
   * undefined there.
   */
  private async loadData() {
    const { data } = await this.indicators.getReasonDashboard(
      DashboardUtils.getParametersReasons(this.filters(), this.type(), this.size()),
    );
    return data;
  }
}
