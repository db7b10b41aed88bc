import { computed, inject, type Signal, signal } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';
import type { ChoiceFilter } from '@/providers/dashboard/choice-filter';
import type { FilterItem } from '@/util/filters/filter-item';
import { DialogRef } from '@/util/navigation/dialog-ref';

interface KeptFilter<Item extends FilterItem, Filter extends ChoiceFilter<Item>> {
  readonly read: () => Promise<Filter>;
  readonly save: (filter: Filter) => Promise<void>;
  /** All that the picker lists. */
  readonly listed: Signal<readonly Item[]>;
}

/**
 * The choice in a picker of the store report's filter: at first what the device keeps, and kept again when the picker
 * closes. The picker creates it with itself.
 */
export class FilterPicking<Item extends FilterItem, Filter extends ChoiceFilter<Item>> {
  private readonly dialog = inject(DialogRef);
  private readonly filter = signal<Filter | null>(null);
  private readonly reading: Promise<Filter>;

  readonly hasChoice = computed(() => !!this.filter()?.getSelectedOptionsValues().length);

  constructor(private readonly kept: KeptFilter<Item, Filter>) {
    this.reading = kept.read().then((filter) => {
      filter.follow(kept.listed);
      this.filter.set(filter);
      return filter;
    });
  }

  /** What to tick among the items that have arrived. */
  readonly chosenIds = async (): Promise<readonly FilterId[]> =>
    (await this.reading).getSelectedOptionsValues().map(({ value }) => value);

  toggle({ selected }: Item): void {
    selected.update((isSelected) => !isSelected);
  }

  /** Before the list begins anew. */
  takeTicks(): void {
    this.filter()?.takeTicks();
  }

  clear(): void {
    this.filter()?.clear();
  }

  async close(): Promise<void> {
    await this.kept.save(await this.reading);
    await this.dialog.close();
  }
}
