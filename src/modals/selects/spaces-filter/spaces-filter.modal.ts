/*
 * Lets the user tick spaces under their categories and closes with the ticked ones or with a
 * request for a new space. The items become groups of rows, the search narrows the groups, and the
 * result is read from what is left. When the type is 'manual', the spaces given at the start are
 * locked: their rows are disabled and the result leaves them out.
 */
import { Component, computed, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CoreFilterFrameComponent } from '../core/core-filter-frame/core-filter-frame.component';
import { checkedItems, CoreFilterModal, type SelectionResult } from '../core/core-filter.modal';
import { SELECT_ALL, type Selectable, type SelectionGroup, type SelectionRow } from '../core/selection';

interface SpaceRecord extends Selectable {
  readonly spaceName: string;
}

interface CategoryRecord {
  readonly categoryName: string;
  readonly spaces: readonly SpaceRecord[];
}

interface SpacesResult extends SelectionResult<SpaceRecord> {
  /** The user wants a space that is not in the list. */
  readonly newSpace: boolean;
}

/** Ticks spaces by category: to narrow a report, or to add them to a manual, whose own spaces are locked. */
@Component({
  selector: 'modal-core-filter',
  imports: [CoreFilterFrameComponent, TranslatePipe],
  templateUrl: './spaces-filter.modal.html',
})
export class SpacesFilterModal extends CoreFilterModal<SpaceRecord, CategoryRecord, SpacesResult> {
  readonly type = input.required<'manual' | 'filter'>();

  readonly texts = signal({
    title: 'common.spaces',
    heading: 'common.select_spaces',
    search: 'common.search_by_space_category',
    ...SELECT_ALL,
  });
  override readonly hasSearch = signal(true);
  protected readonly groups = computed(() =>
    this.items().map(({ categoryName, spaces }) => ({
      title: categoryName,
      rows: this.toRows(spaces, 'spaceName'),
    })),
  );

  override isDisabled({ item }: SelectionRow<SpaceRecord>): boolean {
    return this.isLocked(item);
  }

  protected addSpace(): void {
    void this.dialog.close({ items: [], newSpace: true });
  }

  /** Only what the search leaves. */
  protected result() {
    // With A given and A and B ticked, a manual gets B alone, while 'filter' locks nothing and
    // returns both.
    return { items: checkedItems(this.shown()).filter((space) => !this.isLocked(space)), newSpace: false };
  }

  protected override search(group: SelectionGroup<SpaceRecord>, text: string): SelectionGroup<SpaceRecord> {
    // A hit in the category's title keeps the whole group, and the base search decides otherwise.
    // Just the title is lowered here, so the text has to arrive in lower case.
    return group.title.toLowerCase().includes(text) ? group : super.search(group, text);
  }

  private isLocked(space: SpaceRecord): boolean {
    return this.type() === 'manual' && this.isGiven(space);
  }
}
