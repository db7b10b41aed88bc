import { computed, linkedSignal, signal, type WritableSignal } from '@angular/core';
import type { ReportSpace, ReportSpaceCategory } from '@/providers/report-filters/report-filters.service';
import type { PagedList } from '@/util/paged-list/paged-list';
import { FilterGroup, type FilterId, FilterItem } from '../filter-item';

/** The spaces of one category that are chosen for a report. */
export class ChosenSpaces extends FilterItem<
  ReportSpaceCategory & { readonly selectedSpaces: readonly FilterId[] }
> {
  override readonly selected = signal(true);
  override readonly count = signal({
    selected: this.otherData.selectedSpaces.length,
    total: this.otherData.totalSpace,
  });

  constructor(category: ReportSpaceCategory, selectedSpaces: readonly FilterId[]) {
    const { categoryId: id, nm_category: title } = category;
    super({ id, title, otherData: { ...category, selectedSpaces } });
  }
}

export class SpaceItem extends FilterItem<ReportSpace> {
  override readonly selected = linkedSignal(() => this.isChosen());

  /** The category knows what is chosen; `isChosen` asks it. */
  constructor(
    space: ReportSpace,
    private readonly isChosen: () => boolean,
  ) {
    super({ id: space.id, title: space.nm_space, otherData: space });
  }
}

/** A category as the list shows it, chosen as soon as one of its spaces is. They arrive when they are first needed. */
export class SpaceCategory extends FilterGroup<SpaceItem, ReportSpaceCategory> {
  /** From the tap until its spaces have arrived. It shows as chosen meanwhile. */
  private readonly isBeingChosen = signal(false);

  override readonly selected = linkedSignal(() => this.isBeingChosen() || this.selectedSpaces().length > 0);
  override readonly count = computed(() => {
    const total = this.otherData.totalSpace;
    return { selected: this.isBeingChosen() ? total : this.selectedSpaces().length, total };
  });

  constructor(
    category: ReportSpaceCategory,
    readonly spaces: PagedList<SpaceItem>,
    /** The ids of those that are chosen. */
    readonly selectedSpaces: WritableSignal<readonly FilterId[]>,
  ) {
    super({ id: category.categoryId, title: category.nm_category, otherData: category }, spaces.rows);
  }

  /** Chooses all of its spaces. When they cannot be fetched it stays as it was. */
  async choose(): Promise<void> {
    this.isBeingChosen.set(true);
    await this.spaces.loadMore();
    if (!this.isBeingChosen()) return;
    if (!this.spaces.hasFailed()) this.selectedSpaces.set(this.members().map(({ id }) => id));
    this.isBeingChosen.set(false);
  }

  unchoose(): void {
    this.isBeingChosen.set(false);
    this.selectedSpaces.set([]);
  }

  toggle(space: SpaceItem): void {
    const chosen = this.members().filter((other) => other.selected() !== (other === space));
    this.selectedSpaces.set(chosen.map(({ id }) => id));
  }
}
