import { computed, linkedSignal, type Signal, signal } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';
import type { PagedList } from '@/util/paged-list/paged-list';
import { type ChosenIds, type FilterFields, FilterGroup, FilterItem } from './filter-item';

/** An item whose choice is kept elsewhere: `isChosen` asks for it. */
export class MemberItem<Data = unknown> extends FilterItem<Data> {
  override readonly selected = linkedSignal(() => this.isChosen());

  constructor(
    fields: FilterFields<Data>,
    private readonly isChosen: () => boolean,
  ) {
    super(fields);
  }
}

/** A set whose members arrive when they are first needed. It is chosen as soon as one of them is. */
export abstract class PagedGroup<Data = unknown, MemberData = unknown> extends FilterGroup<
  MemberItem<MemberData>,
  Data
> {
  /** From the tap until its members have arrived. All of them show as chosen meanwhile. */
  private readonly isBeingChosen = signal(false);

  override readonly selected = linkedSignal(() => this.isBeingChosen() || this.isChosen());
  override readonly count = computed(() => ({
    selected: this.isBeingChosen() ? this.size : this.chosen().size,
    total: this.size,
  }));

  /** The chosen members. */
  abstract readonly chosen: Signal<ChosenIds>;

  /** `size` is the number of members on the server. */
  constructor(
    fields: FilterFields<Data>,
    readonly list: PagedList<MemberItem<MemberData>>,
    private readonly size: number,
  ) {
    super(fields, list.rows);
  }

  holds(member: FilterId): boolean {
    return this.isBeingChosen() || this.chosen().has(String(member));
  }

  open(opened: boolean): void {
    this.opened.set(opened);
    if (opened && !this.members().length) void this.list.loadMore();
  }

  toggle(member: FilterItem): void {
    if (!this.isBeingChosen()) this.change([member], !member.selected());
  }

  /** Chooses all of its members; only those before the page that failed, if one does. */
  async choose(): Promise<void> {
    this.isBeingChosen.set(true);
    const members = await this.list.loadAll();
    if (!this.isBeingChosen()) return;
    this.complete(members);
    this.isBeingChosen.set(false);
  }

  unchoose(): void {
    this.isBeingChosen.set(false);
    this.clear();
  }

  protected isChosen(): boolean {
    return this.chosen().size > 0;
  }

  /** The members have arrived for which the set was chosen. */
  protected complete(members: readonly FilterItem[]): void {
    this.change(members, true);
  }

  protected abstract change(members: readonly FilterItem[], chosen: boolean): void;
  protected abstract clear(): void;
}

/** Chooses whole sets. Where members could not be fetched, the first such set opens and says so. */
export async function chooseWhole(groups: readonly PagedGroup[]): Promise<void> {
  await Promise.all(groups.map((group) => group.choose()));
  groups.find(({ list }) => list.hasFailed())?.opened.set(true);
}
