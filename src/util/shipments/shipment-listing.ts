import { computed, inject, linkedSignal, signal, untracked } from '@angular/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { CustomTab } from '@/interfaces/custom-tab';
import { NoticeService } from '@/util/notice/notice.service';
import type { Page } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PausedSearch } from '@/util/search/paused-search';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

interface ListingOptions<Row> {
  /** Under which the server lists what is not finished. */
  readonly active: ChecklistStatusEnum;
  readonly read: (searchKey: string, status: ChecklistStatusEnum, page: number) => Promise<Page<Row>>;
  readonly onFailure: (error: unknown) => unknown;
}

/** The shipments of a store or of a carrier: the active and the finished ones, and a search among them. */
export class ShipmentListing<Row> {
  private readonly notice = inject(NoticeService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly chosen = signal<ChecklistStatusEnum | null>(null);

  readonly tabs: readonly CustomTab<ChecklistStatusEnum>[];
  readonly status = computed(() => this.chosen() ?? this.options.active);
  readonly search = new PausedSearch(() => this.searchChecklist());
  readonly checklists = new PagedList((page) => this.options.read(this.search.text(), this.status(), page), {
    onFailure: (error) => this.options.onFailure(error),
  });

  /** Each answer decides anew. A search keeps its box however little it finds, or it could never be undone. */
  private readonly needsSearch = linkedSignal<unknown, boolean>({
    source: this.checklists.answer,
    computation: (answer, before) =>
      answer
        ? untracked(() => (this.checklists.total() ?? 0) >= 2 || !!this.search.text())
        : (before?.value ?? false),
  });
  readonly offersSearch = computed(() => this.needsSearch() || !!this.search.typed());

  constructor(private readonly options: ListingOptions<Row>) {
    this.tabs = [
      new CustomTab(options.active, 'Ativo'),
      new CustomTab(ChecklistStatusEnum.FINISHED, 'Finalizado'),
    ];
  }

  /** On each visit: the tab and the search stay, and the list begins anew. */
  enter(): void {
    this.tracking.screen('Acessou a listagem de envios');
    void this.notice.whileLoading(() => this.getChecklists());
  }

  statusChanged(status: ChecklistStatusEnum): void {
    this.chosen.set(status);
    void this.notice.whileLoading(() => this.getChecklists());
  }

  /** From the first page, and without the loading notice. */
  getChecklists(): Promise<void> {
    this.search.settle();
    return this.checklists.restart();
  }

  private searchChecklist(): Promise<void> {
    return this.notice.whileLoading(() => this.checklists.showPage(1));
  }
}
