/*
 * Keeps a draft of the store filter apart from the list: the signals may change freely, and only
 * `filter` and `removeFilter` reach the list, through `StoreList.narrow`, which loads the first
 * page again. The choices come from two sources that load independently, places and store groups.
 * `loadFilters` has to be called to fetch them.
 */
import { computed, inject, signal } from '@angular/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { SessionService } from '@/providers/session/session.service';
import { StoreGroupsService } from '@/providers/stores/store-groups.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { StorePlaces } from '@/util/shipments/store-places';
import type { StoreList } from './store-list';

const STATUSES = [
  { code: ChecklistStatusEnum.PROBLEM, name: 'Problema' },
  { code: ChecklistStatusEnum.TRANSPORT, name: 'Em Transporte' },
  { code: ChecklistStatusEnum.RECEIVED, name: 'Entregue' },
  { code: ChecklistStatusEnum.RESEND, name: 'Reenvio' },
];

/** What the desktop's filter bar offers and holds. The list learns of it only when it is applied. */
export class StoresFilters {
  private readonly groupsService = inject(StoreGroupsService);
  private readonly session = inject(SessionService);

  private readonly places = new StorePlaces(() => this.list.checklist().id);
  private readonly groups = new LatestLoad(() => this.readGroups(), { onFailure: () => undefined });

  readonly ufList = this.places.states.value;
  readonly cityList = this.places.cities.value;
  readonly groupList = this.groups.value;
  /**
   * Waits for the groups, so the statuses turn up together with them. An empty group list counts
   * as loaded, since an empty array is truthy.
   */
  readonly statusList = computed(() => (this.groupList() ? STATUSES : []));

  readonly textFilter = signal('');
  readonly selectedStatus = signal<ChecklistStatusEnum | null>(null);
  readonly selectedUf = signal<string | null>(null);
  readonly selectedCity = signal<string | null>(null);
  readonly selectedGroup = signal<number | null>(null);
  /** From the filter button until the filter is removed. */
  readonly filterActive = signal(false);

  constructor(private readonly list: StoreList) {}

  loadFilters(): void {
    this.places.load();
    void this.groups.reload();
  }

  changeState(uf: string): void {
    this.selectedUf.set(uf);
    this.selectedGroup.set(null);
    void this.places.loadCities(uf);
  }

  /** Applies whatever else the bar holds, too. */
  goToStatus(status: ChecklistStatusEnum): void {
    this.selectedStatus.set(status);
    this.filter();
  }

  filter(): void {
    const group = this.selectedGroup();
    this.filterActive.set(true);
    // `narrow` replaces the whole filter, so every field is sent, even those left empty. Group 5
    // becomes [5] and no group an empty list; the check against null lets an id of 0 through.
    this.list.narrow({
      store: this.textFilter(),
      status: this.selectedStatus(),
      state: this.selectedUf(),
      city: this.selectedCity(),
      groups: group === null ? [] : [group],
    });
  }

  removeFilter(): void {
    // Must come before the state is cleared: cities are narrowed only by a chosen state, so only
    // then are they fetched again without one.
    if (this.selectedUf()) void this.places.loadCities();
    this.textFilter.set('');
    this.selectedStatus.set(null);
    this.selectedUf.set(null);
    this.selectedCity.set(null);
    this.selectedGroup.set(null);
    this.filterActive.set(false);
    this.list.narrow({});
  }

  private async readGroups() {
    const company = this.session.company();
    // Without a company there is nothing to ask for, so no request is made and the list is empty.
    return company ? (await this.groupsService.getGroups(company.id)).data : [];
  }
}
