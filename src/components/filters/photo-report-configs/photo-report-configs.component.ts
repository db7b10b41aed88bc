/*
 * Loads the options for one type of report and shows them in sections. The choice is not kept
 * here: it comes in through an input, and each change goes out as a new list, which the owner has
 * to pass back in for it to show.
 */
import { Component, computed, inject, input, type OnInit, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { OptionSectionComponent } from '@/components/reports/option-section/option-section.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { ReportOption, ReportOptions, ReportType } from '@/interfaces/reports/report-filters';
import { ReportFiltersService } from '@/providers/reports/report-filters.service';
import type { FilterItem } from '@/util/filters/filter-item';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { allOptions, toggleOption } from '@/util/reports/photo-report-filters';
import { FiltersHeaderComponent } from '../filters-header/filters-header.component';

/** Lists what a photo report can show beside the photos. Without an earlier choice it shows everything. */
@Component({
  selector: 'pm-photo-report-configs',
  imports: [FiltersHeaderComponent, ListStateComponent, OptionSectionComponent, PMIcon, TranslatePipe],
  template: `
    <pm-filters-header [countSelectedFilters]="1" (onClearAll)="onChange.emit([])">
      <pm-icon src="Iconly/Light/Edit Square" />
      <h2>{{ 'photos_report.customize' | translate }}</h2>
      <p>{{ 'photos_report.customization' | translate }}:</p>
    </pm-filters-header>

    @for (section of sections(); track section) {
      <pm-option-section [section]="section" [chosen]="selected()" (onToggle)="toggle($event)" />
    }
    <pm-list-state [list]="configs" />
  `,
  styleUrl: '../filter-list.scss',
  styles: 'pm-option-section { margin-top: var(--pm-space-3) }',
})
export class PhotoReportConfigsComponent implements OnInit {
  readonly selected = input<readonly ReportOption[]>([]);
  readonly type = input.required<FilterItem<ReportType>>();
  readonly onChange = output<readonly ReportOption[]>();

  private readonly reports = inject(ReportFiltersService);
  private readonly lifetime = new Lifetime();

  protected readonly configs = new LatestLoad(() => this.loadConfigs());
  /**
   * Before the options have arrived there is no value, which gives an empty list of sections
   * rather than an error.
   */
  protected readonly sections = computed(() => Object.values(this.configs.value() ?? {}));

  /**
   * The required type can be read from here on, but not yet in the constructor, so the load starts
   * here.
   */
  ngOnInit(): void {
    void this.configs.reload();
  }

  protected toggle(option: ReportOption): void {
    // The value is there whenever this runs: the sections that call it are made from that same
    // value.
    this.onChange.emit(toggleOption(option, this.selected(), this.configs.value()!));
  }

  private async loadConfigs(): Promise<ReportOptions> {
    const configs = await this.reports.getCustom({ type: this.type().id });
    // Both checks stand after the wait, since the component may have gone or a choice may have
    // come in meanwhile. Emitting from an output whose component is destroyed throws. An empty
    // list counts as no earlier choice, so it is answered with all options.
    if (!this.lifetime.hasEnded && !this.selected().length) this.onChange.emit(allOptions(configs));
    return configs;
  }
}
