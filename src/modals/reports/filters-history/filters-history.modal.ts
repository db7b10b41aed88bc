/*
 * Lets the user toggle statuses and report types on copies of the state that the opener passed in.
 * Toggling and clearing change the dialog's own signals, and the opener learns of them when the
 * filter is applied. Closing any other way through closeModal returns an empty result, so the
 * changes are dropped.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { FiltersHeaderComponent } from '@/components/filters/filters-header/filters-header.component';
import { SelectModalComponent } from '@/components/filters/select-modal/select-modal.component';
import { TagStatusComponent } from '@/components/reports/tag-status/tag-status.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { HistoryFilterOption, ReportType } from '@/interfaces/reports/report-data';
import { AlertService } from '@/util/alert/alert.service';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { DownloadHistoryUtil } from '@/util/reports/download-history-util';
import { selectedIds, STATUS_OPTIONS, TYPE_OPTIONS, withToggled } from '@/util/reports/history-options';

/**
 * The opener has to test confirm first: TypeScript then knows that both lists are there. The
 * undefined in the second form is what makes this narrowing possible.
 */
type ChosenFilters =
  | {
      readonly confirm: true;
      readonly status: readonly HistoryFilterOption[];
      readonly type: readonly HistoryFilterOption[];
    }
  | { readonly confirm?: undefined };

/** Chooses the statuses and report types that a phone lists in the download history. */
@Component({
  selector: 'filters-history-modal',
  imports: [FiltersHeaderComponent, PMIcon, SelectModalComponent, TagStatusComponent, TranslatePipe],
  templateUrl: './filters-history.modal.html',
  styleUrl: './filters-history.modal.scss',
})
export class FiltersHistoryModal {
  readonly status = input.required<readonly HistoryFilterOption[]>();
  readonly type = input.required<readonly HistoryFilterOption[]>();
  readonly dialog = inject<DialogRef<ChosenFilters>>(DialogRef);

  private readonly alerts = inject(AlertService);
  private readonly translate = inject(TranslateService);

  /**
   * Starts from the input and takes local changes, but a new value of the input replaces them.
   */
  protected readonly statusOptions = linkedSignal(() => this.status());
  protected readonly typeOptions = linkedSignal(() => this.type());
  /**
   * Counts over both lists together: two statuses and one type chosen give 3.
   */
  protected readonly count = computed(
    () => selectedIds([...this.statusOptions(), ...this.typeOptions()]).length,
  );

  protected select(option: HistoryFilterOption): void {
    // The option itself tells its list: one with a status belongs to the statuses, any other to
    // the types.
    const options = option.status ? this.statusOptions : this.typeOptions;
    options.update((all) => withToggled(all, option));
  }

  protected clear(): void {
    // Goes back to the shared default options, not to what the opener passed in.
    this.statusOptions.set(STATUS_OPTIONS);
    this.typeOptions.set(TYPE_OPTIONS);
  }

  protected openInformation(type: ReportType): void {
    void this.alerts.showAlertModal(DownloadHistoryUtil.getInfoByType(type, this.translate));
  }

  protected applyFilter(): void {
    void this.dialog.close({ confirm: true, status: this.statusOptions(), type: this.typeOptions() });
  }

  protected closeModal(): void {
    void this.dialog.close({});
  }
}
