import { computed, signal } from '@angular/core';
import type { CompanyStore, StoreGroup } from '@/interfaces/stores/store-group';
import { Action } from '@/util/failure/action';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Turns } from '@/util/wait/turns';
import type { RecipientOptions } from './recipient-options';
import { RecipientReader, type Selection } from './recipient-reader';
import { StoreFilter } from './store-filter';
import { type ListedStore, type Sections, storesIn, withGroup, withoutGroup } from './store-sections';

export interface OfferedGroup extends StoreGroup {
  /** It is chosen. */
  readonly checked: boolean;
  /** Its marked stores, in whichever section they stand. */
  readonly total_stores_checked: number;
}

export interface MarkedStore extends CompanyStore {
  readonly groupIds: readonly number[];
  readonly checked: true;
}

export interface RecipientIds {
  readonly groups: readonly number[];
  readonly stores: readonly number[];
}

/**
 * Which stores receive something: groups are chosen, and their stores unmarked one by one. Created while its page is,
 * and shown by `pm-recipients`. It saves nothing by itself: the page `send`s the outcome while it `isUnsent`.
 */
export class RecipientChoice {
  private readonly reader: RecipientReader;
  private readonly choosing: Action;
  private readonly typed = signal('');
  private readonly switchPosition = signal(true);
  /** What the server has, as far as this page knows. */
  private readonly sent = signal<RecipientIds>({ groups: [], stores: [] });
  private readonly isInsisting = signal(false);
  private loading?: Promise<void>;
  /** What is read while a save is under way may be older than that save. */
  private readonly turns = new Turns();

  readonly selection: LatestLoad<Selection>;
  readonly filter: StoreFilter;
  /** What stands in the search box, which keeps its text when a change of groups shows all stores again. */
  readonly searchText = this.typed.asReadonly();
  /** The position of the switch that inverts the marks. */
  readonly customSelectionValue = this.switchPosition.asReadonly();

  /** Until then the empty choice is not the user's, and saving it would erase the recipients. */
  readonly isLoaded = computed(() => this.selection.value() !== undefined);
  readonly groupStoresListUnfiltered = computed(() => this.selection.value()?.sections ?? []);
  /** The sections of which the filter leaves stores, with only those. Their counts stay those of the whole. */
  readonly groupStoresList = computed(() => this.filtered(this.groupStoresListUnfiltered()));

  /** Section by section. */
  readonly markedStores = computed(() =>
    storesIn(this.groupStoresListUnfiltered())
      .filter((store) => store.checked())
      .map((store): MarkedStore => ({ ...store, checked: true })),
  );
  readonly countCheckedStores = computed(() => this.markedStores().length);
  /** Some of them are in no chosen group. */
  readonly hasOtherStores = computed(() =>
    this.markedStores().some(({ groupIds }) => !groupIds.some((id) => this.isChosen(id))),
  );

  /** All groups of the company, in the server's order. */
  readonly groupsList = computed((): readonly OfferedGroup[] => {
    const counts = this.sunSelectedStoresByGroup();
    return (this.selection.value()?.groups ?? []).map((group) => ({
      ...group,
      checked: this.isChosen(group.id),
      total_stores_checked: counts.get(group.id) ?? 0,
    }));
  });
  readonly chosenGroups = computed(() => this.groupsList().filter(({ checked }) => checked));
  readonly showGroupsAlert = computed(() =>
    this.chosenGroups().some((group) => group.total_stores_checked < group.total_stores),
  );
  /** Each group for picking by hand turns the switch's visibility over, so two of them hide it. */
  readonly showCustomSelection = computed(
    () => this.chosenGroups().filter((group) => group.custom_selection === 1).length % 2 === 1,
  );

  /** The outcome. */
  readonly ids = computed((): RecipientIds => ({
    groups: this.chosenGroups().map(({ id }) => id),
    stores: this.markedStores().map(({ id }) => id),
  }));
  /** The outcome has to reach the server. */
  readonly isUnsent = computed(
    () => this.isLoaded() && (this.isInsisting() || !isSame(this.ids(), this.sent())),
  );

  constructor(private readonly options: RecipientOptions = {}) {
    this.reader = new RecipientReader(options);
    this.choosing = new Action({ coversScreen: true, onFailure: options.onGroupFailure });
    this.selection = new LatestLoad(() => this.reader.readSelection(options.saved), {
      onFailure: options.onLoadFailure,
    });
    this.filter = new StoreFilter(options.shortestSearch);
  }

  /** Loads the groups and the saved recipients, unless they are there; waits for those on their way. Never rejects. */
  async getGroups(): Promise<void> {
    if (!this.selection.isLoading() && !this.groupsList().length) this.loading = this.read();
    await this.loading;
  }

  /** The choice is being shown. Unlike `follow` it never rejects: what cannot be read anew stays. */
  async refresh(saved?: RecipientOptions['saved']): Promise<void> {
    if (this.isLoaded()) await this.follow(saved).catch(() => undefined);
    else await this.getGroups();
  }

  /**
   * Takes over what others have saved meanwhile. What was changed here stays so, unless the record is locked by now.
   * Rejects where the saved recipients cannot be read. `saved` gives them where the caller has just read the record.
   */
  async follow(saved = this.options.saved): Promise<void> {
    await this.getGroups();
    if (!this.isLoaded()) throw new Error('The saved recipients cannot be read');
    await this.turns.take(() => this.takeOver(saved));
  }

  /** Chooses a group, or drops a chosen one. Either way all stores show again. */
  async toogleStoresByGroup(groupId: number): Promise<void> {
    const group = this.selection.value()?.groups.find(({ id }) => id === groupId);
    if (!group) return;
    this.filter.clearFilters();
    if (this.isChosen(groupId)) this.drop(groupId);
    else await this.choosing.run(() => this.choose(group));
  }

  storeCheckChanged(store: ListedStore, checked: boolean): void {
    store.checked.set(checked);
  }

  /** Turns the switch over and inverts the marks of the stores that are shown. */
  customSelectionStores(): void {
    this.switchPosition.update((isOn) => !isOn);
    for (const store of storesIn(this.groupStoresList())) store.checked.update((checked) => !checked);
  }

  searchStore(text: string): void {
    this.typed.set(text);
    this.filter.storeSearchKey.set(text);
  }

  /**
   * Runs a save by which the user stores or publishes the stores that are shown: a draft takes them so, whoever else has
   * saved others. That counts for this save alone, also where it fails.
   */
  insist<Result>(save: () => Promise<Result>): Promise<Result> {
    // The second half of a double press ends at once, and the first still counts.
    if (this.isInsisting()) return save();
    this.isInsisting.set(true);
    return save().finally(() => this.isInsisting.set(false));
  }

  /** Brings to the server what it lacks. */
  async save(put: (outcome: RecipientIds) => Promise<unknown>): Promise<void> {
    if (this.isUnsent()) await this.follow();
    if (this.isUnsent()) await this.send(put);
  }

  /** Hands `put` the outcome. What changes while it is under way stays unsent. */
  send<Answer>(put: (outcome: RecipientIds) => Promise<Answer>): Promise<Answer> {
    return this.turns.take(async () => {
      const outcome = this.ids();
      const isNews = this.isUnsent();
      const answer = await put(outcome);
      // Without news, what the server has may only just have been read.
      if (isNews) this.sent.set(outcome);
      return answer;
    });
  }

  private async read(): Promise<void> {
    if (await this.selection.restart()) this.sent.set(this.ids());
  }

  private async takeOver(readSaved: RecipientOptions['saved']): Promise<void> {
    const isInsisting = this.isInsisting();
    this.isInsisting.set(false);
    const saved = await readSaved?.();
    if (!saved) return;
    const stored = {
      groups: saved.groups?.map(({ id }) => id) ?? this.sent().groups,
      stores: saved.stores.map(({ id }) => id),
    };
    if (isInsisting && saved.stage === 'draft') this.sent.set(stored);
    else if (saved.stage === 'locked' && !isSame(stored, this.ids())) {
      this.selection.clear();
      await this.getGroups();
    } else if (!isSame(stored, this.sent())) {
      this.merge(await this.reader.readSelection(() => saved, this.ids().groups));
    }
  }

  /** Shows `stored`, which the server has, with what was changed here. */
  private merge(stored: Selection): void {
    const here = this.ids();
    const before = this.sent();
    const known = [...storesIn(stored.sections), ...storesIn(this.groupStoresListUnfiltered())];
    this.selection.update(() => stored);
    const there = this.ids();
    this.sent.set(there);
    const isWanted = (kind: keyof RecipientIds, id: number) => {
      const isChanged = here[kind].includes(id) !== before[kind].includes(id);
      return (isChanged ? here : there)[kind].includes(id);
    };
    for (const group of this.groupsList()) {
      if (group.checked === isWanted('groups', group.id)) continue;
      // Its stores are known. Were they read again, the group would be lost where that fails.
      const members = known.filter(({ groupIds }) => groupIds.includes(group.id));
      if (group.checked) this.drop(group.id);
      else this.add(group, members);
    }
    // A store may be wanted without the group that one side has dropped.
    const wanted = known.filter(({ id }) => isWanted('stores', id));
    this.selection.update(({ groups, sections }) => ({
      groups,
      sections: this.reader.withOthers(sections, wanted),
    }));
    for (const store of storesIn(this.groupStoresListUnfiltered())) {
      store.checked.set(isWanted('stores', store.id));
    }
  }

  private isChosen(groupId: number): boolean {
    return this.groupStoresListUnfiltered().some(({ id }) => id === groupId);
  }

  private async choose(group: StoreGroup): Promise<void> {
    try {
      this.add(group, await this.reader.readStores(group.id));
    } catch (error) {
      if (this.options.keepsFailedGroup) this.add(group, []);
      throw error;
    }
  }

  private add(group: StoreGroup, stores: readonly ListedStore[]): void {
    this.selection.update(({ groups, sections }) => ({
      groups,
      sections: withGroup(sections, group, stores),
    }));
  }

  private drop(groupId: number): void {
    this.selection.update(({ groups, sections }) => ({ groups, sections: withoutGroup(sections, groupId) }));
  }

  /** The number of marked stores by the id of their group. */
  private sunSelectedStoresByGroup(): ReadonlyMap<number, number> {
    const counts = new Map<number, number>();
    for (const { groupIds } of this.markedStores()) {
      for (const id of groupIds) counts.set(id, (counts.get(id) ?? 0) + 1);
    }
    return counts;
  }

  private filtered(sections: Sections): Sections {
    const admits = (store: ListedStore) =>
      this.filter.admits(store, this.options.searchesCodes ? [store.nm_store, store.code] : [store.nm_store]);
    return sections
      .filter(({ id }) => id === (this.filter.selectedGroup() ?? id))
      .map((section) => ({ ...section, stores: section.stores.filter(admits) }))
      .filter(({ stores }) => stores.length);
  }
}

function isSame(some: RecipientIds, others: RecipientIds): boolean {
  return hasSameIds(some.groups, others.groups) && hasSameIds(some.stores, others.stores);
}

function hasSameIds(some: readonly number[], others: readonly number[]): boolean {
  return some.length === others.length && new Set([...some, ...others]).size === some.length;
}
