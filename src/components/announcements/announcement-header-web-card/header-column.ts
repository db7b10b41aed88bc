import { signal, type WritableSignal } from '@angular/core';
import { type SortOrder, writeSort } from '@/util/sort/sort';

interface ColumnFacts {
  /** The key of a text, or the text. */
  readonly title?: string;
  /** The column's name in the server's sort. */
  readonly value: string;
  /** A length of the style sheets. */
  readonly width?: string;
  readonly sortable?: boolean;
  /** Empty until the column is sorted by. */
  readonly order?: SortOrder | '';
}

/** A column of a head row. The page keeps it, so its order outlasts the row, which changes it. */
export class HeaderColumn {
  readonly title: string;
  readonly value: string;
  readonly width?: string;
  readonly sortable: boolean;
  readonly order: WritableSignal<SortOrder | ''>;

  constructor({ title = '', value, width, sortable = true, order = '' }: ColumnFacts) {
    this.title = title;
    this.value = value;
    this.width = width;
    this.sortable = sortable;
    this.order = signal(order);
  }

  /** What to ask of the server. */
  sort(): string {
    return writeSort(this.value, this.order() || 'desc');
  }
}
