import { computed, Directive, effect, inject, input, type OnInit, output, signal } from '@angular/core';
import type { ConfigType } from 'dayjs/esm';
import type { FilterId } from '@/interfaces/filter-id';
import type { ReportFilterStore } from '@/interfaces/reports/report-filters';
import { ReportFiltersService, type ReportStoresScope } from '@/providers/reports/report-filters.service';
import { dayjs } from '@/util/dates/dates';
import { NoticeService } from '@/util/notice/notice.service';
import type { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { BulkWork } from '@/util/filters/bulk-work';
import type { FilterItem } from '@/util/filters/filter-item';
import { MemberItem } from '@/util/filters/paged-group';
import type { ProfileItem } from '@/util/filters/profile-item';

export interface StoresPeriod {
  readonly start: ConfigType;
  readonly end: ConfigType;
}

export type StoreItem = MemberItem<ReportFilterStore>;

/** What the lists have in common in which a report profile gets its stores. They write the choice into the profile. */
@Directive()
export abstract class StoresList implements OnInit {
  readonly selected = input.required<ProfileItem>();
  /** Lists only stores that received one of these manuals; all without any. */
  readonly manuals = input<readonly FilterId[]>([]);
  readonly period = input<StoresPeriod | null>();
  readonly showSearchInput = input(false);
  /** Also shows the profile, and the way back from it, on the web. */
  readonly showInfoProfileSelected = input(false);
  readonly onBack = output();

  protected readonly reports = inject(ReportFiltersService);
  protected readonly bulkWork = inject(BulkWork);
  private readonly notice = inject(NoticeService);
  private readonly isWeb = inject(PlatformService).isWeb;

  protected abstract readonly list: PagedList<FilterItem>;
  /** Among all; of a search's among its matches. */
  protected readonly chosenCount = computed(() =>
    this.searchedText()
      ? this.list.rows().filter((row) => row.selected()).length
      : (this.selected().count()?.selected ?? 0),
  );
  protected readonly isProfileShown = computed(() => !this.isWeb || this.showInfoProfileSelected());
  protected readonly searchedText = signal<string | undefined>(undefined);
  /** From "select all" until the choice is cleared, which also holds for rows that come only then. */
  protected wantsAll = false;
  protected readonly scope = computed((): ReportStoresScope => {
    const period = this.period();
    const manual = this.manuals();
    return period
      ? { manual, start: dayjs(period.start).format(), end: dayjs(period.end).format() }
      : { manual };
  });

  constructor() {
    effect(() => {
      const total = this.list.total();
      if (total !== undefined) this.selected().countFrom(total);
    });
  }

  ngOnInit(): void {
    this.search();
  }

  /** What is still being chosen arrives first: it would be lost with its rows. */
  protected search(text?: string): void {
    void this.notice.whileLoading(async () => {
      await this.bulkWork.finished();
      this.searchedText.set(text);
      await this.list.restart();
    });
  }

  /** Drops the whole choice, also what a search hides. */
  clear(): void {
    this.wantsAll = false;
    this.unselectListed();
    this.selected().unchooseAll();
  }

  protected unselectAll(): void {
    if (this.searchedText()) this.unselectListed();
    else this.clear();
  }

  protected abstract unselectListed(): void;

  /** Stores go by the name of the person who answers for them. */
  protected toItem(store: ReportFilterStore, isChosen: () => boolean): StoreItem {
    const { id, name, user } = store;
    return new MemberItem(
      { id, title: user?.userName ?? name, image: user?.photo?.url, otherData: store },
      isChosen,
    );
  }
}
