/*
 * Keeps the choice of a report type as a list of at most one item, so that it fits the filters
 * signal of the base class. The template marks the first item as selected, and closing and
 * applying are inherited.
 */
import { Component } from '@angular/core';
import { FilterFrameComponent } from '@/components/filters/filter-frame/filter-frame.component';
import { PhotoReportTypeFilterComponent } from '@/components/filters/photo-report-type-filter/photo-report-type-filter.component';
import type { ReportType } from '@/interfaces/reports/report-filters';
import { SingleFilterModal } from '@/modals/filters/single-filter.modal';
import type { FilterItem } from '@/util/filters/filter-item';

/** Chooses the type of a photo report. */
@Component({
  selector: 'photo-report-type-filter',
  imports: [FilterFrameComponent, PhotoReportTypeFilterComponent],
  template: `
    <pm-filter-frame (onClose)="closeModal()" (onApply)="apply()" (onClear)="selectType(null)">
      <pm-photo-report-type-filter [selected]="filters()[0]" (onChange)="selectType($event)" />
    </pm-filter-frame>
  `,
})
export class PhotosReportTypeFilterModal extends SingleFilterModal<FilterItem<ReportType>> {
  protected readonly question = 'photos_report.change_type';

  /**
   * Replaces the former choice instead of adding to it. Null, which the clear button sends, gives
   * an empty list, so filters()[0] is undefined and no type is passed as selected.
   */
  protected selectType(type: FilterItem<ReportType> | null): void {
    this.filters.set(type ? [type] : []);
  }
}
