import { computed } from '@angular/core';
import type {
  ReportFilterGroup,
  ReportFilterStore,
  ReportFilterUser,
} from '@/interfaces/reports/report-filters';
import type { PagedList } from '@/util/paged-list/paged-list';
import type { FilterFields, FilterItem } from '@/util/filters/filter-item';
import { PagedGroup } from '@/util/filters/paged-group';
import type { ProfileItem } from '@/util/filters/profile-item';
import type { StoreItem } from '../stores-list';

export type StoreGroupFields = FilterFields<ReportFilterGroup | ReportFilterUser>;

/** A group of stores, or those of one person. What is chosen of it stands in the report profile. */
export class StoreGroup extends PagedGroup<ReportFilterGroup | ReportFilterUser, ReportFilterStore> {
  override readonly chosen = computed(() => this.profile.storesIn(this.id));

  constructor(
    fields: StoreGroupFields,
    stores: PagedList<StoreItem>,
    private readonly profile: ProfileItem,
  ) {
    super(fields, stores, fields.otherData.totalStore);
  }

  /** The profile has the group at once: its opener may read it before the stores have come. */
  override choose(): Promise<void> {
    this.change([], true);
    return super.choose();
  }

  /** The opener may also have given the group up meanwhile. */
  protected override complete(stores: readonly FilterItem[]): void {
    if (this.isChosen()) super.complete(stores);
  }

  protected override isChosen(): boolean {
    return this.profile.hasGroup(this.id);
  }

  protected override change(stores: readonly FilterItem[], chosen: boolean): void {
    this.profile.choose(stores, chosen, this.id);
  }

  protected override clear(): void {
    this.profile.unchooseGroup(this.id);
  }
}
