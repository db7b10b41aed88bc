import { computed, inject, signal } from '@angular/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { CustomTab } from '@/interfaces/custom-tab';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NoticeService } from '@/util/notice/notice.service';
import { readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { checklistRow } from '@/util/shipments/checklist-row';
import { ChecklistFilters } from './checklist-filters';

const { ACTIVE, FINISHED, DRAFT } = ChecklistStatusEnum;

const WEB_TABS = [
  [ACTIVE, 'common.active_sing'],
  [FINISHED, 'common.finished'],
  [DRAFT, 'common.draft'],
] as const;
const PHONE_TABS = [new CustomTab(ACTIVE, 'Ativo'), new CustomTab(FINISHED, 'common.finished')];

/** Head office's shipments of one status, as they are filtered and sorted, and the totals of all. */
export class OfficeListing {
  private readonly notice = inject(NoticeService);
  private readonly service = inject(ChecklistService);
  private readonly isWeb = inject(PlatformService).isWeb;

  private readonly statusTotals = new LatestLoad(() => this.loadStatusTotal(), {
    onFailure: () => this.tell('Não foi possivel carregar a contagem de envios por status.'),
  });

  readonly status = signal<ChecklistStatusEnum>(ACTIVE);
  /** Empty until a column has been pressed. */
  readonly sort = signal('');
  readonly filters = new ChecklistFilters();
  readonly checklists = new PagedList((page) => this.loadChecklist(page), {
    onFailure: () => {
      this.notice.showError();
      this.afterFailure();
    },
  });
  readonly supplierList = new LatestLoad(async () => (await this.service.getSuppliers()).data, {
    onFailure: () => this.tell('Não foi possivel carregar a lista de transportadores.'),
  });

  readonly tabs = computed((): readonly CustomTab<ChecklistStatusEnum>[] => {
    if (!this.isWeb) return PHONE_TABS;
    const totals = this.statusTotals.value();
    return WEB_TABS.map(([status, title]) => new CustomTab(status, title, totals?.get(status)?.toString()));
  });
  /** A field that was never applied can empty the list too, and has to stay within reach then. */
  readonly hasNoShipments = computed(
    () => this.checklists.isEmpty() && !this.filters.filterActive() && !this.checklists.answer()?.isFiltered,
  );

  constructor(private readonly afterFailure: () => void) {}

  /** On each visit. A return finds the rows as they were, with what has changed meanwhile. */
  enter(): void {
    void this.statusTotals.reload();
    void this.supplierList.reload();
    if (this.checklists.rows().length) void this.checklists.renew();
    else this.getChecklists();
  }

  /** Loads afresh: on the desktop the page that was shown, on a phone from the first. */
  getChecklists(): void {
    const page = this.isWeb ? this.checklists.page() : 1;
    this.checklists.clear();
    this.show(page);
  }

  statusChanged(status: ChecklistStatusEnum): void {
    this.status.set(status);
    this.checklists.clear();
    this.show(1);
  }

  changeOrdenation(sort: string): void {
    this.sort.set(sort);
    this.show(this.checklists.page());
  }

  filter(): void {
    this.filters.filterActive.set(true);
    this.show(1);
  }

  removeFilter(): void {
    this.filters.clear();
    this.show(1);
  }

  /** Follows the removal of a shipment of that status. */
  removed(status: ChecklistStatusEnum): void {
    this.statusTotals.update((totals) => {
      const total = totals.get(status);
      return total ? new Map(totals).set(status, total - 1) : totals;
    });
    this.getChecklists();
  }

  private show(page: number): void {
    void this.notice.whileLoading(() => this.checklists.showPage(page));
  }

  private async loadChecklist(page: number) {
    const isFiltered = this.filters.isFilled();
    const query = { ...this.filters.query(), status: this.status(), page, sort: this.sort() || '-endDate' };
    const answer = await this.service.getChecklists(query);
    return readPage({ ...answer, isFiltered }, (checklist) => checklistRow(checklist));
  }

  private async loadStatusTotal(): Promise<ReadonlyMap<string, number>> {
    const { data } = await this.service.getStatusTotal([ACTIVE, FINISHED, DRAFT].join());
    return new Map(data.map(({ status, total }) => [status, Number(total)]));
  }

  private tell(failure: string): void {
    this.notice.showFeedback('Ops!', failure, 'error');
  }
}
