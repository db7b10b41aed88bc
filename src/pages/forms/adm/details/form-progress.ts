import { computed, inject, signal, type Signal } from '@angular/core';
import { RolesEnum } from '@/Enums/roles.enum';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistForm, FormGroupProgress, FormStoreStatus } from '@/interfaces/forms/checklist-form';
import { FormsCreateService } from '@/providers/forms/forms-create.service';
import { FormsService } from '@/providers/forms/forms.service';
import { SessionService } from '@/providers/session/session.service';
import { filterList } from '@/util/forms/filter-list';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NoticeService } from '@/util/notice/notice.service';
import { PausedSearch } from '@/util/search/paused-search';

/** The stores summed up by their commercial user, by their VM or by group, or one by one. */
export type Grouping = 'comercial' | 'aprovador' | 'group' | 'store';

/** The group or the user whose stores are in view. */
interface Selection extends Pick<FormGroupProgress, 'id' | 'name' | 'avatar'> {
  readonly isGroup: boolean;
}

/** How far the stores of one form have answered, as the page that creates it shows it. */
export class FormProgress {
  private readonly authoring = inject(FormsCreateService);
  private readonly forms = inject(FormsService);
  private readonly notice = inject(NoticeService);
  private readonly session = inject(SessionService);

  private readonly telling = { onFailure: () => this.notice.showError() };
  private readonly detail = new LatestLoad(
    async () => recordOf(await this.authoring.get(this.listed().id)),
    this.telling,
  );
  private readonly summary = new LatestLoad(() => this.readSummary(), this.telling);
  private readonly drillDown = new LatestLoad(() => this.readSelection(), this.telling);
  private readonly loads = [this.detail, this.summary, this.drillDown];
  private readonly shownGrouping = signal<Grouping>('comercial');
  /** Becomes the selection once its stores have come. */
  private wanted?: Selection;

  /** Something is missing, so that no figure or row can be relied on. */
  readonly hasFailed = computed(() => this.loads.some((load) => load.hasFailed() && !load.value()));
  readonly search = new PausedSearch();
  readonly grouping = this.shownGrouping.asReadonly();

  /** What was read last holds: the wizard takes name, start and status from this record, and would save old ones. */
  readonly form = computed((): ChecklistForm => ({ ...this.listed(), ...this.detail.value() }));

  readonly allStores = computed((): readonly FormStoreStatus[] => this.detail.value()?.stores ?? []);
  readonly answeredStores = computed(() => this.allStores().filter(({ answered }) => answered));
  readonly unansweredStores = computed(() => this.allStores().filter(({ answered }) => !answered));

  /** The groups or users that the search has left; unknown until they have come. */
  readonly byGroup = computed(() => {
    const rows = this.summary.value();
    return rows && filterList(rows, 'name', this.search.text());
  });
  readonly selectedGroup = computed(() => this.drillDown.value()?.selection);
  readonly stores = computed(() =>
    filterList(this.drillDown.value()?.stores ?? this.allStores(), 'storeName', this.search.text()),
  );

  constructor(private readonly listed: Signal<ChecklistForm>) {}

  /** An administrator finds the page as it was left; everybody else begins with their own stores. */
  enter(): void {
    void this.notice.whileLoading(() => this.detail.reload());
    const user = this.session.user();
    if (user && user.roles !== RolesEnum.ADM) {
      void this.select({ id: user.id, name: user.userName, avatar: user.avatar?.url, isGroup: false });
    } else if (this.grouping() !== 'store') {
      this.loadSummary();
    } else if (this.selectedGroup()) {
      void this.drillDown.reload();
    }
  }

  retry(): void {
    const failed = this.loads.filter((load) => load.hasFailed());
    void this.notice.whileLoading(() => Promise.all(failed.map((load) => load.reload())));
  }

  changeGroupType(grouping: Grouping): void {
    this.shownGrouping.set(grouping);
    this.summary.clear();
    this.clearSelectedGroup();
    if (grouping !== 'store') this.loadSummary();
  }

  changeToStore({ id, name, avatar }: FormGroupProgress): void {
    const isGroup = this.grouping() === 'group';
    // What has found a person or a group finds none of their stores.
    this.search.clear();
    void this.notice.whileLoading(() => this.select({ id, name, avatar, isGroup }));
  }

  clearSelectedGroup(): void {
    this.drillDown.clear();
  }

  private select(selection: Selection): Promise<boolean> {
    this.wanted = selection;
    this.shownGrouping.set('store');
    this.summary.clear();
    return this.drillDown.reload();
  }

  private loadSummary(): void {
    const load = () => this.summary.reload();
    void (this.grouping() === 'group' ? this.notice.whileLoading(load) : load());
  }

  private async readSummary(): Promise<readonly FormGroupProgress[]> {
    const [{ id }, grouping] = [this.listed(), this.grouping()];
    const isOfUsers = grouping === 'comercial' || grouping === 'aprovador';
    return recordOf(await (isOfUsers ? this.forms.getUsers(id, grouping) : this.forms.getGroups(id)));
  }

  private async readSelection() {
    const [{ id }, selection] = [this.listed(), this.wanted!];
    const answer = selection.isGroup
      ? this.forms.getStoresByGroup(id, selection.id)
      : this.forms.getStoresByUser(id, selection.id);
    return { selection, stores: recordOf(await answer) };
  }
}
