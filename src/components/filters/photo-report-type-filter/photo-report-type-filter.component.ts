/*
 * Loads the types of report when the component starts and turns them into items for a list with
 * one choice. The chosen item comes in from the owner and a new one goes out as an event, so
 * nothing about the choice is stored here.
 */
import { Component, inject, input, type OnInit, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { RadioComponent } from '@/components/list/radio/radio.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { sameId } from '@/interfaces/filter-id';
import type { ReportType } from '@/interfaces/reports/report-filters';
import { ReportFiltersService } from '@/providers/reports/report-filters.service';
import type { FilterItem } from '@/util/filters/filter-item';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NoticeService } from '@/util/notice/notice.service';
import { typeItem } from '@/util/reports/photo-report-filters';
import { FiltersHeaderComponent } from '../filters-header/filters-header.component';

/** The server names this type before there are reports of it. */
const ANNOUNCED = 'Motivo';

/** Lists the types of photo report, of which one is chosen. */
@Component({
  selector: 'pm-photo-report-type-filter',
  imports: [FiltersHeaderComponent, ItemComponent, ListStateComponent, PMIcon, RadioComponent, TranslatePipe],
  templateUrl: './photo-report-type-filter.component.html',
  styleUrl: '../filter-list.scss',
  styles: '[detail] { display: block; white-space: normal }',
})
export class PhotoReportTypeFilterComponent implements OnInit {
  /**
   * Null stands for no type chosen, here as in the event below.
   */
  readonly selected = input<FilterItem<ReportType> | null>(null);
  readonly onChange = output<FilterItem<ReportType> | null>();

  private readonly reports = inject(ReportFiltersService);
  private readonly notice = inject(NoticeService);

  /**
   * The records become items inside the load, so whoever reads the value gets finished items.
   */
  protected readonly types = new LatestLoad(async () => (await this.reports.getTypes()).map(typeItem));
  /**
   * A template sees only members of its class, hence this field and the next for a constant and a
   * function of the module.
   */
  protected readonly announced = ANNOUNCED;
  protected readonly sameId = sameId;

  ngOnInit(): void {
    // Not awaited: the component is shown while the types are still loading.
    void this.notice.whileLoading(() => this.types.reload());
  }
}
