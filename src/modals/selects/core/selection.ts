import { signal, type WritableSignal } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';

/** A record of the opener: the dialogs read its id and its label. */
export interface Selectable {
  readonly id: FilterId;
}

/** A record as a selection dialog lists it. Openers get the record itself back. */
export class SelectionRow<Item = unknown> {
  readonly checked: WritableSignal<boolean>;

  constructor(
    readonly item: Item,
    readonly label: string,
    checked: boolean,
  ) {
    this.checked = signal(checked);
  }
}

/** Records under a heading; a list without headings is one such group. */
export interface SelectionGroup<Item = unknown> {
  readonly title: string;
  readonly rows: readonly SelectionRow<Item>[];
}

/** The keys of a dialog's texts. */
export interface SelectionTexts {
  readonly title: string;
  readonly heading: string;
  readonly search: string;
  readonly selectAll: string;
  readonly unselectAll: string;
}

export const SELECT_ALL = { selectAll: 'common.select_all', unselectAll: 'common.unselect_all' };
export const SELECT_ALL_FEMININE = {
  selectAll: 'common.select_all_fem',
  unselectAll: 'common.unselect_all_fem',
};
