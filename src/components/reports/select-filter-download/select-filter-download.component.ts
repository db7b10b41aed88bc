/*
 * Lists the options of one filter as checkboxes inside the shared filter component. A change makes
 * a new list through `withToggled` and emits it, and the ticks and the count follow once the
 * parent passes that list back in `data`.
 */
import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonSelectFilterComponent } from '@/components/common-select-filter/common-select-filter.component';
import type { HistoryFilterData, HistoryFilterOption } from '@/interfaces/reports/report-data';
import { selectedIds, withToggled } from '@/util/reports/history-options';
import { TagStatusComponent } from '../tag-status/tag-status.component';

/** Chooses statuses or report types in the filter bar of the download history. */
@Component({
  selector: 'pm-select-filter-download',
  imports: [CommonSelectFilterComponent, TagStatusComponent, TranslatePipe],
  template: `
    <pm-common-select-filter markPlaceholder [isWeb]="isWeb()" [data]="data()" [countSelect]="countSelect()">
      <div options>
        @for (option of data().options; track option.id) {
          <label class="pm-choice">
            <input type="checkbox" [checked]="option.selected" (change)="select(option)" />
            @if (option.status; as status) {
              <pm-tag-status [status]="status" />
            } @else {
              {{ 'history_download.' + option.type | translate }}
            }
          </label>
        }
      </div>
    </pm-common-select-filter>
  `,
  styles: '.pm-choice { padding-inline: var(--pm-space-3); font-size: var(--pm-text-sm) }',
})
export class SelectFilterDownloadComponent {
  /**
   * Each option carries its own `selected` flag. One with a `status` is drawn as a status chip,
   * any other as the translated text of its `type`.
   */
  readonly data = input.required<HistoryFilterData>();
  /**
   * With `booleanAttribute` the bare attribute `isWeb` counts as true, although its value is an
   * empty string.
   */
  readonly isWeb = input(false, { transform: booleanAttribute });
  /** All options, with the change in them. */
  readonly selectChange = output<readonly HistoryFilterOption[]>();

  /**
   * Counted from the incoming options and not from presses, so it cannot run ahead of what the
   * parent holds.
   */
  protected readonly countSelect = computed(() => selectedIds(this.data().options).length);

  protected select(option: HistoryFilterOption): void {
    // Emits the whole list and not just the option, so a listener can store it as it is.
    this.selectChange.emit(withToggled(this.data().options, option));
  }
}
