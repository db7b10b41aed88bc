import { computed, inject, Injectable, type Signal, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { HeaderColumn } from '@/components/announcements/announcement-header-web-card/header-column';
import type { AnnouncementStoreStatus, ShownAnnouncement } from '@/interfaces/announcements/announcement';
import type {
  AnnouncementResultsFilter,
  Grouping,
  ResultsPage,
  ResultsQuery,
  ResultsTab,
} from '@/interfaces/announcements/announcement-results';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { SessionService } from '@/providers/session/session.service';
import { permittedGroupings } from '@/util/announcements/groupings';
import { toggled } from '@/util/filters/toggled';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { AnnouncementSummary } from './announcement-summary';
import {
  employeeCard,
  type EmployeeCardData,
  groupCard,
  type GroupCardData,
  type GroupedRow,
  storeCard,
} from './cards/card-data';
import { ascendingBy, getHeaders } from './columns';
import { ResultList } from './result-list';

/** In the order of the panels. */
const TYPES: readonly ResultsTab[] = ['group', 'commercial', 'vm', 'store'];

/** Milliseconds from when a card is there until its bar begins to grow. */
const BEFORE_BARS = 200;

type Question = Omit<ResultsQuery, 'id'>;
type GroupedCardData = GroupCardData | EmployeeCardData;

/**
 * The state of the results page. It holds two lists, so that the list of people is as it was when the user comes
 * back from the stores of one of them.
 */
@Injectable()
export class AnnouncementResults {
  private readonly navigation = inject(NavigationService);
  private readonly service = inject(AnnouncementsAdmService);
  private readonly session = inject(SessionService);
  private readonly texts = inject(TranslateService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly lifetime = new Lifetime();

  private readonly given = signal<ShownAnnouncement | null>(null);
  private readonly groupings = permittedGroupings(this.session);
  private readonly tab = signal<ResultsTab | null>(this.groupings.at(0) ?? null);
  /** The card whose stores are listed, and the tab on which it was pressed. */
  private readonly drillDown = signal<{
    groupingSelected: ResultsTab | null;
    selectedGroup: GroupedCardData;
  } | null>(null);
  private readonly columns = getHeaders();
  /** What a phone's sort dialog has last chosen on each tab. */
  private readonly sortKeys: Record<ResultsTab, string | null> = {
    group: 'name',
    commercial: 'name',
    vm: 'name',
    store: 'name',
  };
  private readonly byName = ascendingBy('name');
  private statusList: readonly AnnouncementStoreStatus[] = [];
  /** A grouped list is opened by a shorter question than the one that searches, sorts and pages it. */
  private opening: Question | null = null;

  private readonly grouped = new ResultList((question) => this.getAnnouncementDetailByGroup(question));
  private readonly stores = new ResultList((question) =>
    this.service.getAnnouncementsReportStores({ id: this.summary.announcement().id, ...question }),
  );

  readonly summary = new AnnouncementSummary(computed(() => this.given()!));
  /** The tabs that the user may see. */
  readonly types = TYPES.filter((type) =>
    type === 'store' ? this.groupings.length : this.groupings.includes(type),
  );
  /** The selected tab; none for a user who may see none. */
  readonly grouping = this.tab.asReadonly();
  /** As typed and ticked; they count from the next search on. */
  readonly textFilter = signal('');
  readonly statusFilter = signal<AnnouncementStoreStatus | null>(null);
  readonly groupFilter = signal<number | null>(null);
  /** A phone's search bar is open. */
  readonly showFilters = signal(false);

  readonly showsStores = computed(() => this.grouping() === 'store' || !!this.drillDown());
  private readonly shown = computed(() => (this.showsStores() ? this.stores : this.grouped));
  readonly list = computed(() => this.shown().pages);
  readonly headers = computed(
    () => this.columns[this.showsStores() ? 'store' : (this.grouping() ?? 'group')],
  );
  readonly markedColumn = computed(() => this.shown().selectedColumn() ?? this.byName);

  readonly groupsCardData = computed(() => this.grouped.pages.rows().map(groupCard));
  readonly employeesCardData = computed(() => this.grouped.pages.rows().map(employeeCard));
  readonly storesCardData = computed(() => {
    const { announcement, cardData } = this.summary;
    const context = { announcement: announcement(), timeLeft: cardData().timeLeft, texts: this.texts };
    return this.stores.pages.rows().map((row) => storeCard(row, context));
  });
  readonly selectedGroupCardData = computed(() => {
    const card = this.drillDown()?.selectedGroup;
    return card && 'name' in card ? card : null;
  });

  show(announcement: ShownAnnouncement): void {
    this.given.set(announcement);
  }

  start(): void {
    if (this.session.hasPermission('view_announcement')) this.summary.getAnnouncementStatus();
    const first = this.grouping();
    const isAsked = this.list().isLoading() || this.list().total() !== undefined;
    if (!first || isAsked) return;
    if (first === 'group') this.openGrouped({});
    else this.changeGroupType(first);
  }

  segmentChanged(tab: ResultsTab): void {
    this.enterTab(tab);
    this.changeGroupType(tab);
  }

  /** Shows the list of a tab with the filters as they are. */
  changeGroupType(tab: ResultsTab): void {
    this.tab.set(tab);
    if (tab === 'store') return this.stores.load({ filter: this.storeFilter() });
    this.drillDown.set(null);
    this.openGrouped({ status: this.statusList });
  }

  search(text: string): void {
    const tab = this.grouping();
    const search = text || null;
    this.textFilter.set(text);
    if (this.showsStores()) this.stores.load({ search, column: null, filter: this.storeFilter() });
    else if (tab) this.grouped.load({ search, column: this.getSelectedColumn(tab) });
  }

  removeFilter(): void {
    this.showFilters.set(false);
    this.search('');
  }

  sortColumn(column: HeaderColumn | null): void {
    this.shown().load({ column });
  }

  /** Asks for the order on a phone. */
  async sort(): Promise<void> {
    const tab = this.grouping();
    const answer = await this.navigation.openDialog('AnnouncementsSortModal', {
      sortBy: this.sortKeys[tab ?? 'group'],
    });
    if (!answer || !tab) return;
    this.sortKeys[tab] = tab === 'store' && answer.sortBy === 'status' ? 'lido' : answer.sortBy;
    this.sortColumn(this.getSelectedColumn(tab));
  }

  /** Lists the stores of a group on their own tab, and those of a person on the person's. */
  onClickGroupCard(card: GroupedCardData, status?: AnnouncementStoreStatus): void {
    const isGroup = this.grouping() === 'group';
    if (isGroup) this.enterTab('store');
    else this.changeToStore({ ...card, activateAnimations: this.soon() });
    this.textFilter.set('');
    this.statusFilter.set(status ?? null);
    this.groupFilter.set(isGroup ? card.id : null);
    this.stores.load({ search: null, column: null, filter: this.storeFilter() });
  }

  changeToStore(card: GroupedCardData): void {
    this.drillDown.set({ groupingSelected: this.grouping(), selectedGroup: card });
  }

  onCloseGroupCard(): void {
    this.drillDown.set(null);
    this.stores.clear();
    this.textFilter.set(this.grouped.searched() ?? '');
  }

  /** Takes a state into those that the grouped lists count, or out of them. */
  filterByStatus(code: AnnouncementStoreStatus): void {
    this.statusList = toggled(this.statusList, code);
    if (this.grouping() === 'store') this.stores.load();
    else this.openGrouped({ status: this.statusList });
  }

  applyFilter({ grouping, responsibles: vms, ...rest }: AnnouncementResultsFilter): void {
    if (grouping) this.enterTab(grouping);
    this.openGrouped({}, { grouping, vms, ...rest });
  }

  private enterTab(tab: ResultsTab): void {
    this.tab.set(tab);
    this.grouped.clear();
    this.stores.clear();
    this.drillDown.set(null);
    this.textFilter.set('');
    this.statusFilter.set(null);
    this.groupFilter.set(null);
    if (tab !== 'store') this.showFilters.set(false);
  }

  private getSelectedColumn(tab: ResultsTab): HeaderColumn | null {
    const key = this.sortKeys[tab];
    return key ? ascendingBy(key) : null;
  }

  private openGrouped(opening: Question, filter?: Question): void {
    this.opening = opening;
    this.grouped.load({ search: null, column: null, filter });
  }

  private async getAnnouncementDetailByGroup({
    search,
    sort,
    ...question
  }: Question): Promise<ResultsPage<GroupedRow>> {
    const query = {
      id: this.summary.announcement().id,
      grouping: this.grouping() as Grouping,
      ...(this.opening ?? { status: this.statusList, search, sort }),
      ...question,
    };
    this.opening = null;
    const { data, meta } = await this.service.getAnnouncementsByGroup(query);
    const activateAnimations = this.soon();
    return { data: Object.values(data).map((row) => ({ ...row, activateAnimations })), meta };
  }

  /** What the filters say at this moment, and whose stores are listed. */
  private storeFilter(): Question {
    const [status, group] = [this.statusFilter(), this.groupFilter()];
    const { groupingSelected, selectedGroup } = this.drillDown() ?? {};
    const people = selectedGroup && [selectedGroup.id];
    return {
      ...(this.isWeb && status && { status: [status] }),
      ...(group !== null && { groups: [group] }),
      ...(groupingSelected === 'vm' && { responsibles: people }),
      ...(groupingSelected === 'commercial' && { commercials: people }),
    };
  }

  private soon(): Signal<boolean> {
    const isTime = signal(false);
    this.lifetime.after(BEFORE_BARS, () => isTime.set(true));
    return isTime;
  }
}
