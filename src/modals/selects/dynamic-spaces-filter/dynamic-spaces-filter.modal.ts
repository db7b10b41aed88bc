/*
 * Asks for the name and the spaces of a dynamic execution, or for its deletion. Listing, searching
 * and ticking are inherited; this class adds the lock on spaces that are held and the checks at
 * the confirmation. Both ways out close the dialog with the same shape of result, told apart by
 * `delete`.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { type FilterId, isAmong } from '@/interfaces/filter-id';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { CoreFilterFrameComponent } from '../core/core-filter-frame/core-filter-frame.component';
import { checkedItems } from '../core/core-filter.modal';
import { FlatFilterModal } from '../core/flat-filter.modal';
import { SELECT_ALL, type Selectable, type SelectionRow } from '../core/selection';

interface SpaceRecord extends Selectable {
  readonly spaceName: string;
}

interface DynamicSpacesResult {
  /** Nothing when the execution is to be deleted. */
  readonly items: readonly SpaceRecord[] | null;
  readonly dynamicSpaceName: string | null;
  readonly delete: boolean;
}

/** Names a dynamic execution and ticks its spaces, of which each store sets up one. */
@Component({
  selector: 'modal-core-filter',
  imports: [CoreFilterFrameComponent, TranslatePipe],
  templateUrl: './dynamic-spaces-filter.modal.html',
  styles: '.pm-field { margin-bottom: var(--pm-space-5); }',
})
export class DynamicSpacesFilterModal extends FlatFilterModal<SpaceRecord, DynamicSpacesResult> {
  /** The ids of the spaces that an execution holds, this one included. */
  readonly disabledItems = input<readonly FilterId[]>([]);
  /** Empty for a new execution. */
  readonly dynamicSpaceName = input('');

  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);

  /**
   * A copy that can be changed without touching the input, and that starts anew from the input
   * when that changes.
   */
  protected readonly name = linkedSignal(() => this.dynamicSpaceName());
  protected readonly label = 'spaceName';
  readonly texts = signal({
    title: 'common.dynamic_execution',
    heading: 'common.select_space_dynamic',
    search: 'common.search_by_space',
    ...SELECT_ALL,
  });
  /** Only what the search leaves. */
  private readonly spaces = computed(() => checkedItems(this.shown()));
  /**
   * Counts what `result` would return. With two spaces ticked and a search that shows one of them
   * the count is 1, and the confirmation is refused until the other is shown again.
   */
  override readonly confirmButtonDisabled = computed(() => this.spaces().length < 2);

  override isDisabled(row: SelectionRow<SpaceRecord>): boolean {
    // A held space can be unticked but not ticked. One that this execution already had is
    // therefore locked as soon as it is unticked.
    const isHeld = isAmong(this.disabledItems(), row.item.id);
    return super.isDisabled(row) || (isHeld && !row.checked());
  }

  override confirm(): void {
    // The number of spaces is checked before the name, so one warning shows at a time. A name of
    // blanks counts as missing, but a valid one is returned as typed, blanks at its ends included.
    if (this.confirmButtonDisabled()) this.warn('common.select_space_dynamic');
    else if (!this.name().trim()) this.warn('common.dynamic_space_name_warning');
    else super.confirm();
  }

  protected async delete(): Promise<void> {
    const agrees = await this.questions.confirm({
      title: 'common.warning',
      message: 'common.dynamic_space_remove_confirmation',
      icon: 'info',
      destructive: true,
      cancel: 'common.return',
    });
    // Closes without `confirm`, so neither check applies: a deletion needs no ticks and no name.
    if (agrees) void this.dialog.close({ items: null, dynamicSpaceName: null, delete: true });
  }

  protected result() {
    return { items: this.spaces(), dynamicSpaceName: this.name(), delete: false };
  }

  private warn(text: string): void {
    this.notice.feedbackByKey('common.warning', text, 'info');
  }
}
