/*
 * Loads the chart data for the given filters when the dialog is initialised, and swaps the loading
 * text for the chart once it arrives. The template follows the loader's value, so the text stays
 * while that is empty. A failed load goes to the handler made by closeOnFailure.
 */
import { Component, inject, input, type OnInit } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { LoadingComponent } from '@/components/loading/loading.component';
import { SpaceQualityChartComponent } from '@/components/reports/space-quality-chart/space-quality-chart.component';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { closeOnFailure } from '@/util/failure/close-on-failure';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** The quality of each space, for which a phone's page has no room. */
@Component({
  selector: 'modal-quality-by-space',
  imports: [DialogFrame, LoadingComponent, SpaceQualityChartComponent, TranslatePipe],
  template: `
    <pm-dialog [heading]="'common.quality_index_space' | translate" (onClose)="closeModal()">
      @if (spaces.value(); as data) {
        <pm-space-quality-chart [data]="data" />
      } @else {
        <pm-loading [text]="'common.loading_chart' | translate" />
      }
    </pm-dialog>
  `,
  styles: 'pm-dialog { --dialog-width: 760px }',
})
export class QualityBySpaceModal implements OnInit {
  readonly filters = input.required<FilterData>();

  private readonly dialog = inject(DialogRef);
  private readonly service = inject(IndicatorsStoresService);

  /**
   * The filters are read inside the callback, at load time, because a required input has no value
   * yet while the fields are initialised.
   */
  protected readonly spaces = new LatestLoad(async () => (await this.service.getChart(this.filters())).data, {
    onFailure: closeOnFailure(),
  });

  constructor() {
    usePhoneFrame({ orientation: 'landscape' });
  }

  ngOnInit(): void {
    // Waits for this hook since the inputs are set by now; in the constructor the load would find
    // the filters unset.
    void this.spaces.reload();
  }

  protected closeModal(): void {
    void this.dialog.close();
  }
}
