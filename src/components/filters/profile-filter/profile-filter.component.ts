/*
 * Loads the report profiles in one go, keeps those that suit the type of report and lists them as
 * items. The owner holds the chosen profile and passes it in. Its item then takes the place of the
 * loaded one with the same id, so that the row shows the state of the choice.
 */
import { Component, computed, inject, input, type OnInit, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ItemComponent } from '@/components/list/item/item.component';
import { NavigableComponent } from '@/components/list/navigable/navigable.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { type FilterId, sameId } from '@/interfaces/filter-id';
import { ReportFiltersService } from '@/providers/reports/report-filters.service';
import type { Page } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { FiltersHeaderComponent } from '../filters-header/filters-header.component';
import { ProfileItem } from '@/util/filters/profile-item';
import { suitsType } from '@/util/reports/photo-report-filters';

/** Lists the report profiles. A tap only tells which one: its stores are chosen elsewhere. */
@Component({
  selector: 'pm-profile-filter',
  imports: [
    FiltersHeaderComponent,
    ItemComponent,
    NavigableComponent,
    ListStateComponent,
    PMIcon,
    TranslatePipe,
  ],
  templateUrl: './profile-filter.component.html',
  styleUrl: '../filter-list.scss',
})
export class ProfileFilterComponent implements OnInit {
  readonly selected = input<ProfileItem | null>(null);
  /** The type of the report for which a profile is chosen. */
  readonly typeId = input<FilterId>();
  readonly onChange = output<ProfileItem | null>();

  private readonly reports = inject(ReportFiltersService);

  protected readonly profiles = new PagedList(() => this.loadProfiles(), { covers: () => true });

  /** The chosen one tells how many stores it has. */
  protected readonly rows = computed(() => {
    // Each load makes new items, which know nothing of an earlier choice. With rows 3, 7 and 9 and
    // profile 7 chosen, the result is the new 3, the owner's 7 and the new 9. Without a choice the
    // rows pass unchanged.
    const selected = this.selected();
    return this.profiles.shownRows().map((row) => (selected && sameId(row.id, selected.id) ? selected : row));
  });

  ngOnInit(): void {
    void this.profiles.restart();
  }

  private async loadProfiles(): Promise<Page<ProfileItem>> {
    const profiles = await this.reports.getProfile();
    const rows = profiles
      .filter((profile) => suitsType(profile, this.typeId()))
      .map((profile) => new ProfileItem(profile));
    // Counted after the filter: if 5 of 12 profiles suit the type, the total is 5. The last page
    // is 1 because the server gives them all in one answer.
    return { rows, total: rows.length, lastPage: 1 };
  }
}
