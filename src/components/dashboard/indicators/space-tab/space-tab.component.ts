/*
 * Holds two lists of quality rows, by space and by category, and lets a switch choose which one is
 * shown. Both lists load through the same request helper, which reads the current filters. A
 * change of filters restarts both loads, so switching between the lists needs no request of its
 * own.
 */
import { Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ButtonSwitchComponent } from '@/components/home/button-switch/button-switch.component';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import type { SpaceQualityRow } from '@/interfaces/dashboard/space-quality';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { formatQualityData, mapDataSpace } from '@/util/dashboard/quality-rows';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { PlatformService } from '@/util/platform/platform.service';
import { ListQualityIndexCardComponent } from './list-quality-index-card.component';
import { ListWebQualityIndexCardComponent } from './list-web-quality-index-card.component';

/** Which spaces and which categories are done well. */
@Component({
  selector: 'pm-space-tab',
  imports: [
    ButtonSwitchComponent,
    ListQualityIndexCardComponent,
    ListWebQualityIndexCardComponent,
    TranslatePipe,
  ],
  templateUrl: './space-tab.component.html',
  styles: 'pm-button-switch { width: min(100%, 360px) }',
  host: { class: 'pm-stack' },
})
export class SpaceTabComponent {
  readonly filters = input.required<FilterData>();

  private readonly indicators = inject(IndicatorsStoresService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * The two loaders share `getRows` but map differently: the spaces go through `mapDataSpace` as a
   * whole, the categories row by row.
   */
  private readonly spaces = new LatestLoad(async () => mapDataSpace(await this.getRows()));
  private readonly categories = new LatestLoad(async () =>
    (await this.getRows(true)).map((row) => formatQualityData(row, 'category')),
  );
  /**
   * Read while the instance is being built, so `isWeb`, `spaces` and `categories` must stay
   * declared above it.
   */
  private readonly lists = {
    space: {
      title: 'common.spaces',
      type: 'common.space',
      heading: this.isWeb ? 'common.quality_index_by_space_web' : 'common.quality_index_by_space',
      data: this.spaces,
    },
    category: {
      title: 'common.categories',
      type: 'common.category',
      heading: this.isWeb ? 'common.quality_index_by_category_web' : 'common.quality_index_by_category',
      data: this.categories,
    },
  };
  protected readonly typeSelected = signal<keyof typeof this.lists>('space');
  protected readonly list = computed(() => this.lists[this.typeSelected()]);
  /**
   * With 'category' selected, the entry at index 1 is active and the one at index 0 is not.
   */
  protected readonly buttons = computed(() =>
    (['space', 'category'] as const).map((id, index) => {
      const { title } = this.lists[id];
      return { id, index, title, labelTranslate: title, active: id === this.typeSelected() };
    }),
  );

  constructor() {
    effect(() => {
      // Read for tracking alone: this makes the effect run again when the filters change. The
      // restarts are untracked so that signals read while they start do not become further
      // triggers.
      this.filters();
      untracked(() => {
        void this.spaces.restart();
        void this.categories.restart();
      });
    });
  }

  /**
   * Reads the filters at the moment of the call, so a restarted load asks with the current ones.
   */
  private getRows(byCategory = false): Promise<readonly SpaceQualityRow[]> {
    return this.indicators.getsSpacesDashboard(
      DashboardUtils.getParametersSpaces(this.filters(), byCategory),
    );
  }
}
