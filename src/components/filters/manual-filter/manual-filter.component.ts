import { Component, effect, inject, input, linkedSignal, output, signal, untracked } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListHeaderComponent } from '@/components/list/list-header/list-header.component';
import { PagedListEndComponent } from '@/components/list/paged-list-end/paged-list-end.component';
import { RadioComponent } from '@/components/list/radio/radio.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { type ReportManual, ReportFiltersService } from '@/providers/report-filters/report-filters.service';
import { AlertService } from '@/util/alert/alert.service';
import { type DateRange, formatDay, queryDay } from '@/util/dates/days';
import { NoticeService } from '@/util/notice/notice.service';
import { type Page, PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { FilterItem, sameId } from '../filter-item';
import { FiltersHeaderComponent } from '../filters-header/filters-header.component';
import { IconToggleComponent } from '../icon-toggle/icon-toggle.component';
import { InputFilterComponent } from '../input-filter/input-filter.component';

export type ManualItem = FilterItem<ReportManual>;

/** Lists the manuals of a period, of which one is chosen for a report. */
@Component({
  selector: 'pm-manual-filter',
  imports: [
    FiltersHeaderComponent,
    IconToggleComponent,
    InputFilterComponent,
    ItemComponent,
    ListHeaderComponent,
    PagedListEndComponent,
    PMIcon,
    RadioComponent,
    TranslatePipe,
  ],
  templateUrl: './manual-filter.component.html',
  styleUrl: '../filter-list.scss',
})
export class ManualFilterComponent {
  /** Each new value empties the list and drops the choice. */
  readonly dateRange = input.required<DateRange>();
  readonly selected = input<ManualItem | null>(null);
  readonly showSearchInput = input(false);
  /** Shows the end of a manual itself in place of its stores' deadline. */
  readonly isAdmin = input(false);
  readonly onChange = output<ManualItem | null>();

  private readonly reports = inject(ReportFiltersService);
  private readonly notice = inject(NoticeService);
  private readonly alerts = inject(AlertService);
  private readonly translate = inject(TranslateService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly chosen = linkedSignal(() => this.selected());
  protected readonly isSearchShown = linkedSignal(() => this.showSearchInput());
  protected readonly searchedText = signal<string | undefined>(undefined);
  protected readonly manuals = new PagedList((page) => this.loadManuals(page));
  protected readonly sameId = sameId;

  constructor() {
    effect(() => {
      this.dateRange();
      untracked(() => this.reload());
    });
  }

  search(text: string): void {
    this.searchedText.set(text);
    this.reload();
  }

  clear(): void {
    this.search('');
    this.onChange.emit(null);
  }

  protected select(manual: ManualItem): void {
    if (!manual.otherData.evaluation) {
      this.explainUnavailable();
      return;
    }
    this.chosen.set(manual);
    this.onChange.emit(manual);
  }

  private reload(): void {
    this.chosen.set(null);
    void this.notice.whileLoading(() => this.manuals.restart());
  }

  private async loadManuals(page: number): Promise<Page<ManualItem>> {
    const { from, to } = this.dateRange();
    const { data, meta } = await this.reports.getManuals({
      name: this.searchedText(),
      startDate: queryDay(from),
      endDate: queryDay(to),
      manualsId: [],
      page,
    });
    return { rows: data.map((manual) => this.toItem(manual)), total: meta.total, lastPage: meta.last_page };
  }

  private toItem(manual: ReportManual): ManualItem {
    const { id, name, photo, start, end, endStore } = manual;
    const description = `${formatDay(start)} - ${formatDay(this.isAdmin() ? end : endStore)}`;
    return new FilterItem({ id, title: name, description, image: photo, otherData: manual });
  }

  private explainUnavailable(): void {
    void this.alerts.showAlertModal(
      {
        headerIcon: 'Iconly/Light/Danger',
        title: this.translate.instant('photos_report.unavailable_manual'),
        message: this.translate.instant('photos_report.manual_not_have_enough_content'),
        actionLabel: this.translate.instant('common.close'),
        actionIcon: 'Iconly/Light/Close Square',
        actionClasses: 'default',
      },
      this.isWeb,
      this.isWeb ? '' : 'custom-modal-mobile',
    );
  }
}
