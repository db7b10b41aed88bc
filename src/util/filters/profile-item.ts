import { computed, signal } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';
import type { ReportProfile } from '@/interfaces/reports/report-filters';
import { changeChoice, type ChosenIds, FilterItem } from './filter-item';

/** The stores chosen in one group; those chosen one by one have none. */
interface Choice {
  readonly group: FilterId | null;
  readonly stores: ChosenIds;
}

/**
 * A report profile with the stores chosen for it, one by one or by groups, where a group may as well be a person who
 * looks after stores. A store that stands in several groups is chosen in each of them by itself.
 */
export class ProfileItem extends FilterItem<ReportProfile> {
  private readonly choices = signal<ReadonlyMap<string, Choice>>(new Map());
  private readonly total = signal<number | null>(null);

  readonly selectedGroups = computed(() => [...this.choices().values()].flatMap(({ group }) => group ?? []));
  readonly selectedStores = computed(() => {
    const ids = [...this.choices().values()].flatMap(({ stores }) => [...stores]);
    return [...new Map(ids).values()];
  });
  readonly hasChoice = computed(() => this.choices().size > 0);
  /** Of the groups, or of the stores of a profile without groups. */
  override readonly count = computed(() => {
    const total = this.total();
    const chosen = this.otherData.group ? this.selectedGroups() : this.selectedStores();
    return total === null ? null : { selected: chosen.length, total };
  });

  constructor(profile: ReportProfile) {
    super({ id: profile.id, title: profile.title, icon: `filters/${profile.icon}`, otherData: profile });
  }

  hasGroup(group: FilterId): boolean {
    return this.choices().has(String(group));
  }

  storesIn(group: FilterId | null): ChosenIds {
    return this.choices().get(String(group))?.stores ?? new Map();
  }

  /** Chooses or unchooses stores. A group is chosen as long as one of its stores is. */
  choose(stores: readonly FilterItem[], chosen: boolean, group: FilterId | null = null): void {
    const ids = changeChoice(this.storesIn(group), stores, chosen);
    const choices = new Map(this.choices());
    if (ids.size) choices.set(String(group), { group, stores: ids });
    else choices.delete(String(group));
    this.choices.set(choices);
  }

  unchooseGroup(group: FilterId): void {
    const choices = new Map(this.choices());
    choices.delete(String(group));
    this.choices.set(choices);
  }

  /** Unchooses all stores. What is left of groups, those that a search hides, stays chosen without stores. */
  unchooseStores(): void {
    const choices = new Map(this.choices());
    choices.delete(String(null));
    for (const [key, { group }] of choices) choices.set(key, { group, stores: new Map() });
    this.choices.set(choices);
  }

  /** How many groups or stores there are to choose from. The first count stays: later ones may be of a search. */
  countFrom(total: number): void {
    this.total.update((known) => known ?? total);
  }

  /** Drops the choice and its count. */
  clear(): void {
    this.choices.set(new Map());
    this.total.set(null);
  }
}
