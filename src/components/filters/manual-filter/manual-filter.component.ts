/*
 * Loads manuals page by page, turns each into a filter item and reports the one chosen. The query
 * comes from the base class, while the choice is kept here: it starts from the input, changes with
 * a tap and is dropped on a reload. A manual without an evaluation stays in the list, but a tap on
 * it leads to an explanation instead of a choice.
 */
import { Component, inject, input, linkedSignal, output } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListHeaderComponent } from '@/components/list/list-header/list-header.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { RadioComponent } from '@/components/list/radio/radio.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { sameId } from '@/interfaces/filter-id';
import type { ReportableManual } from '@/interfaces/reports/report-filters';
import { ReportFiltersService } from '@/providers/reports/report-filters.service';
import { AlertService } from '@/util/alert/alert.service';
import { formatDay } from '@/util/dates/days';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { FilterItem } from '@/util/filters/filter-item';
import { ManualsHeadComponent } from '../manuals-head/manuals-head.component';
import { ManualsList } from '../manuals-list';

export type ManualItem = FilterItem<ReportableManual>;

/** Lists the manuals of a period, of which one is chosen for a report. */
@Component({
  selector: 'pm-manual-filter',
  imports: [
    ItemComponent,
    ListHeaderComponent,
    ManualsHeadComponent,
    ListStateComponent,
    PMIcon,
    RadioComponent,
  ],
  templateUrl: './manual-filter.component.html',
  styleUrl: '../filter-list.scss',
})
export class ManualFilterComponent extends ManualsList {
  readonly selected = input<FilterItem | null>(null);
  /** Shows the end of a manual itself in place of its stores' deadline. */
  readonly isAdmin = input(false);
  readonly onChange = output<ManualItem | null>();

  private readonly reports = inject(ReportFiltersService);
  private readonly alerts = inject(AlertService);
  private readonly translate = inject(TranslateService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Writable, so a tap shows at once without waiting for the parent; a new value of `selected`
   * replaces it.
   */
  protected readonly chosen = linkedSignal(() => this.selected());
  protected readonly manuals = new PagedList((page) => this.loadManuals(page), {
    covers: (page) => page === 1,
  });
  protected readonly sameId = sameId;

  /**
   * Emits the null itself, because `reload` drops the choice without telling the parent.
   */
  clear(): void {
    this.search('');
    this.onChange.emit(null);
  }

  /**
   * The check comes before any change, so tapping an unavailable manual leaves the earlier choice
   * in place and emits nothing.
   */
  protected select(manual: ManualItem): void {
    if (!manual.otherData.evaluation) {
      this.explainUnavailable();
      return;
    }
    this.chosen.set(manual);
    this.onChange.emit(manual);
  }

  protected override reload(): void {
    this.chosen.set(null);
    super.reload();
  }

  private async loadManuals(page: number): Promise<Page<ManualItem>> {
    // `manualsId` and `page` stand after the spread, so they win over fields of the same name in
    // the query.
    const answer = await this.reports.getManuals({ ...this.query(), manualsId: [], page });
    return readPage(answer, (manual) => this.toItem(manual));
  }

  /**
   * For a manual that starts on the 1st, with `end` on the 30th and `endStore` on the 25th, an
   * admin sees the 1st to the 30th, others the 1st to the 25th. The whole manual travels along in
   * `otherData`, where `select` looks for its evaluation.
   */
  private toItem(manual: ReportableManual): ManualItem {
    const { id, name, photo, start, end, endStore } = manual;
    const description = `${formatDay(start)} - ${formatDay(this.isAdmin() ? end : endStore)}`;
    return new FilterItem({ id, title: name, description, image: photo, otherData: manual });
  }

  private explainUnavailable(): void {
    void this.alerts.showAlertModal({
      headerIcon: 'Iconly/Light/Danger',
      title: this.translate.instant('photos_report.unavailable_manual'),
      message: this.translate.instant('photos_report.manual_not_have_enough_content'),
    });
  }
}
