/*
 * Places the options of a photo report in the common filter frame. The selection lives in the
 * inherited filters signal: the options form reads it through a computed list and sends back a new
 * one on a change, while the frame's clear button sends an empty list the same way. Applying and
 * closing are inherited.
 */
import { Component, computed, input } from '@angular/core';
import { FilterFrameComponent } from '@/components/filters/filter-frame/filter-frame.component';
import { PhotoReportConfigsComponent } from '@/components/filters/photo-report-configs/photo-report-configs.component';
import type { ReportOption, ReportType } from '@/interfaces/reports/report-filters';
import { AbstractFilterModal } from '@/modals/filters/abstract-filter.modal';
import type { FilterItem } from '@/util/filters/filter-item';

/** Chooses what a photo report of a type shows beside the photos. Every way out keeps the choice. */
@Component({
  selector: 'photo-report-configs',
  imports: [FilterFrameComponent, PhotoReportConfigsComponent],
  template: `
    <pm-filter-frame (onClose)="closeModal()" (onApply)="apply()" (onClear)="changeConfig([])">
      <pm-photo-report-configs [selected]="chosen()" [type]="type()" (onChange)="changeConfig($event)" />
    </pm-filter-frame>
  `,
})
export class PhotosReportConfigsModal extends AbstractFilterModal<ReportOption> {
  readonly type = input.required<FilterItem<ReportType>>();

  /**
   * The inherited list may hold null entries, which the options form must not receive.
   */
  protected readonly chosen = computed(() => this.filters().filter((option) => option !== null));

  /**
   * Replaces the whole list, so the caller must send the full selection and not just the option
   * that changed.
   */
  protected changeConfig(selected: readonly ReportOption[]): void {
    this.filters.set(selected);
  }
}
