import type { DashCategory } from '@/interfaces/dashboard/dash-category';
import type { FilterId } from '@/interfaces/filter-id';
import type { MonthManual } from '@/util/dashboard/dashboard-utils';
import type { SelectedOptionValue } from '@/util/dates/period-filter';
import type { FilterItem } from '@/util/filters/filter-item';

/**
 * One part of the store report's filter, while a picker lists what can be chosen. The ticks are those of the listed
 * items. What is chosen but not listed, because it is on a further page or outside a search, stays chosen.
 */
export class ChoiceFilter<Item extends FilterItem = FilterItem> {
  private listed: readonly Item[] = [];
  private unlisted: readonly SelectedOptionValue[];

  constructor(kept: readonly SelectedOptionValue[] | null) {
    this.unlisted = kept ?? [];
  }

  /** Which items the picker has to tick when they arrive. */
  chosenIds(): readonly FilterId[] {
    return this.getSelectedOptionsValues().map(({ value }) => value);
  }

  /** Takes the whole list of the picker, whenever it has changed. */
  list(items: readonly Item[]): void {
    const ids = new Set(items.map(({ id }) => id));
    this.unlisted = this.getSelectedOptionsValues().filter(({ value }) => !ids.has(value));
    this.listed = items;
  }

  clear(): void {
    this.unlisted = [];
    for (const { selected } of this.listed) selected.set(false);
  }

  /** As the device keeps them: the listed ones first, in their order. */
  getSelectedOptionsValues(): readonly SelectedOptionValue[] {
    const ticked = this.listed.filter(({ selected }) => selected());
    return [...ticked.map((item) => this.valueOf(item)), ...this.unlisted];
  }

  protected valueOf({ id, title }: Item): SelectedOptionValue {
    return { value: id, description: title };
  }
}

export class TypeFilter extends ChoiceFilter {}

export class CategoryFilter extends ChoiceFilter<FilterItem<DashCategory>> {}

export class ManualFilter extends ChoiceFilter<MonthManual> {
  protected override valueOf(item: MonthManual): SelectedOptionValue {
    const { photo, start, end, endstore: endStore } = item.otherData;
    return { ...super.valueOf(item), options: { photo, start, end, endStore } };
  }
}
