import { computed, signal, type Signal, type WritableSignal } from '@angular/core';
import type { DashCategory } from '@/interfaces/dashboard/dash-category';
import type { MonthManual } from '@/util/dashboard/dashboard-utils';
import type { SelectedOptionValue } from '@/util/dates/period-filter';
import type { FilterItem } from '@/util/filters/filter-item';

/**
 * One part of the store report's filter, as a picker changes it by the ticks of the items that it lists. What is chosen
 * but not listed, because it is on a further page or outside a search, stays chosen.
 */
export class ChoiceFilter<Item extends FilterItem = FilterItem> {
  private readonly listed = signal<Signal<readonly Item[]>>(signal([]));
  private readonly others: WritableSignal<readonly SelectedOptionValue[]>;

  /** As the device keeps them: the listed ones first, in their order. */
  readonly getSelectedOptionsValues = computed(() => {
    const listed = this.listed()();
    const ids = new Set(listed.map(({ id }) => id));
    const ticked = listed.filter(({ selected }) => selected());
    return [
      ...ticked.map((item) => this.valueOf(item)),
      ...this.others().filter(({ value }) => !ids.has(value)),
    ];
  });

  constructor(kept: readonly SelectedOptionValue[] | null) {
    this.others = signal(kept ?? []);
  }

  /** `items` is all that the picker lists, at any time. */
  follow(items: Signal<readonly Item[]>): void {
    this.listed.set(items);
  }

  /** Keeps what is ticked, for the list is about to begin anew. */
  takeTicks(): void {
    this.others.set(this.getSelectedOptionsValues());
  }

  clear(): void {
    this.others.set([]);
    for (const { selected } of this.listed()()) selected.set(false);
  }

  protected valueOf({ id, title }: Item): SelectedOptionValue {
    return { value: id, description: title };
  }
}

/** A picker names one task, the filter all of the kind. */
export type TypeItem = FilterItem<{ readonly description: string }>;

export class TypeFilter extends ChoiceFilter<TypeItem> {
  protected override valueOf({ id, otherData: { description } }: TypeItem): SelectedOptionValue {
    return { value: id, description };
  }
}

export class CategoryFilter extends ChoiceFilter<FilterItem<DashCategory>> {}

export class ManualFilter extends ChoiceFilter<MonthManual> {
  protected override valueOf(item: MonthManual): SelectedOptionValue {
    const { photo, start, end, endstore: endStore } = item.otherData;
    return { ...super.valueOf(item), options: { photo, start, end, endStore } };
  }
}
