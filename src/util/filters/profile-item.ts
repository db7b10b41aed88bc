import { computed, signal } from '@angular/core';
import { type FilterId, sameId } from '@/interfaces/filter-id';
import type { ReportProfile } from '@/interfaces/reports/report-filters';
import { changeChoice, type ChosenIds, chosenIds, FilterItem } from './filter-item';

/** The profile that lists the company's groups of stores. Every other one lists people and the stores of each. */
const PROFILE_GROUP = '5';

/** The stores chosen in one group; those chosen one by one have none. */
interface Choice {
  readonly group: FilterId | null;
  readonly stores: ChosenIds;
  /** Of a stored request: its stores that this group has not been found to hold. */
  readonly stored?: ChosenIds;
}

/**
 * A report profile with the stores chosen for it, one by one or by groups, where a group may as well be a person who
 * looks after stores. A store that stands in several groups is chosen in each of them by itself.
 */
export class ProfileItem extends FilterItem<ReportProfile> {
  private readonly choices = signal<ReadonlyMap<string, Choice>>(new Map());
  /** A stored request does not tell which store was chosen in which group. These have been found in none yet. */
  private readonly unplaced = signal<ChosenIds>(new Map());
  private readonly total = signal<number | null>(null);

  readonly listsGroups = sameId(this.id, PROFILE_GROUP);
  readonly selectedGroups = computed(() => [...this.choices().values()].flatMap(({ group }) => group ?? []));
  readonly selectedStores = computed(() => {
    const ids = [...this.choices().values()].flatMap(({ stores, stored }) => [
      ...stores,
      ...(stored ? this.unplaced() : []),
    ]);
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

  /** One whose choice changes by itself. */
  copy(): ProfileItem {
    const copy = new ProfileItem(this.otherData);
    copy.choices.set(this.choices());
    copy.unplaced.set(this.unplaced());
    copy.total.set(this.total());
    return copy;
  }

  hasGroup(group: FilterId): boolean {
    return this.choices().has(String(group));
  }

  storesIn(group: FilterId | null): ChosenIds {
    return this.choices().get(String(group))?.stores ?? new Map();
  }

  /** Chooses or unchooses stores. Choosing chooses their group, even without any; it is given up with its last store. */
  choose(stores: readonly FilterItem[], chosen: boolean, group: FilterId | null = null): void {
    const ids = changeChoice(this.storesIn(group), stores, chosen);
    if (ids.size || (chosen && group !== null)) this.change(group, { stores: ids });
    else this.unchooseGroup(group);
  }

  /** Takes the choice of a stored request. `groups` are as well the people who look after stores. */
  restore({ groups, stores }: Readonly<Record<'groups' | 'stores', readonly FilterId[]>>): void {
    const stored = chosenIds(stores);
    this.clear();
    this.unplaced.set(stored);
    for (const group of groups) this.change(group, { stores: new Map(), stored });
    if (stores.length && !groups.length) this.change(null, { stores: stored });
  }

  /** Which stores are chosen in such a group shows only as its `members` are placed. */
  isRestored(group: FilterId): boolean {
    return !!this.choices().get(String(group))?.stored;
  }

  /** Chooses in a restored group those of its members that the stored request names. */
  place(group: FilterId, members: readonly FilterItem[]): void {
    const { stores, stored } = this.choices().get(String(group)) ?? {};
    if (!stores || !stored) return;
    const found = members.filter(({ id }) => stored.has(String(id)));
    this.change(group, {
      stores: changeChoice(stores, found, true),
      stored: changeChoice(stored, found, false),
    });
    this.unplaced.update((ids) => changeChoice(ids, found, false));
  }

  /** All its members are placed. What else is stored belongs to other groups, which may be given up by now. */
  endRestoring(group: FilterId): void {
    if (this.isRestored(group)) this.change(group, { stores: this.storesIn(group), stored: undefined });
  }

  unchooseGroup(group: FilterId | null): void {
    const choices = new Map(this.choices());
    choices.delete(String(group));
    this.choices.set(choices);
  }

  unchooseAll(): void {
    this.choices.set(new Map());
  }

  /** How many groups or stores there are to choose from. The first count stays: later ones may be of a search. */
  countFrom(total: number): void {
    this.total.update((known) => known ?? total);
  }

  /** Drops the choice and its count. */
  clear(): void {
    this.unchooseAll();
    this.total.set(null);
  }

  private change(group: FilterId | null, change: Omit<Choice, 'group'>): void {
    const key = String(group);
    this.choices.update((choices) => new Map(choices).set(key, { ...choices.get(key), group, ...change }));
  }
}
