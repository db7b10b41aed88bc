import { computed, signal, type Signal } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';

/** Ids of what is chosen, by their text and in the order of choice. */
export type ChosenIds = ReadonlyMap<string, FilterId>;

export function chosenIds(ids: readonly FilterId[]): ChosenIds {
  return new Map(ids.map((id) => [String(id), id]));
}

export function changeChoice(ids: ChosenIds, items: readonly FilterItem[], chosen: boolean): ChosenIds {
  const changed = new Map(ids);
  for (const { id } of items) {
    if (chosen) changed.set(String(id), id);
    else changed.delete(String(id));
  }
  return changed;
}

/** How many members of a set are chosen, and how many there are on the server. */
export interface FilterCount {
  readonly selected: number;
  readonly total: number;
}

export interface FilterFields<Data> {
  readonly id: FilterId;
  readonly title: string;
  readonly otherData: Data;
  readonly description?: string;
  readonly image?: string | null;
  readonly icon?: string;
}

/**
 * What the selection lists show and the filter dialogs hand back: a manual, a store, a profile. Opener, dialog and
 * list hold the same object and see each other's changes. A kind with more to remember extends this class.
 */
export class FilterItem<Data = unknown> implements FilterFields<Data> {
  readonly id: FilterId;
  readonly title: string;
  readonly description?: string;
  readonly image?: string | null;
  /** The name of an icon. */
  readonly icon?: string;
  /** The server's record. */
  readonly otherData: Data;

  readonly selected = signal(false);
  /** Only items that stand for a set have one. */
  readonly count: Signal<FilterCount | null> = signal(null);

  constructor({ id, title, otherData, description, image, icon }: FilterFields<Data>) {
    this.id = id;
    this.title = title;
    this.otherData = otherData;
    this.description = description;
    this.image = image;
    this.icon = icon;
  }
}

/** An item that stands for a set: a month of manuals, a group of stores. What it shows follows from its members. */
export class FilterGroup<Member extends FilterItem = FilterItem, Data = unknown> extends FilterItem<Data> {
  readonly opened = signal(false);
  override readonly count = computed(() => ({
    selected: this.members().filter((member) => member.selected()).length,
    total: this.members().length,
  }));

  constructor(
    fields: FilterFields<Data>,
    readonly members: Signal<readonly Member[]>,
  ) {
    super(fields);
  }
}
