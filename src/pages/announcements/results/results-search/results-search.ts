/*
 * Turns what the user picks in the filters into state of the shared AnnouncementResults. The
 * select boxes get their options from here, and their choices come back through chooseStatus and
 * chooseGroup, which convert them before they set the filter signals. A null choice removes the
 * filter.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { CustomSelectFilterComponent } from '@/components/custom-select-filter/custom-select-filter.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { FilterBtnIcon } from '@/icons/icons/filter-btn.icon';
import type { FilterId } from '@/interfaces/filter-id';
import { PlatformService } from '@/util/platform/platform.service';
import { AnnouncementResults } from '../announcement-results';

/**
 * The titles are translation keys. The const assertion keeps the ids as literal types, which lets
 * chooseStatus set the filter without a cast.
 */
const STATES = [
  { id: 'NV', title: 'announcement.not_open_masc' },
  { id: 'AB', title: 'common.open_plural' },
  { id: 'LD', title: 'common.read_plural' },
] as const;

/** The search of the list on screen, and on the desktop the filters of a list of stores. */
@Component({
  selector: 'results-search',
  imports: [CustomSelectFilterComponent, FilterBtnIcon, SearchBoxComponent, TranslatePipe],
  templateUrl: './results-search.html',
  styleUrl: './results-search.scss',
  host: { class: 'pm-toolbar' },
})
export class ResultsSearch {
  private readonly texts = inject(TranslateService);
  protected readonly results = inject(AnnouncementResults);
  protected readonly isWeb = inject(PlatformService).isWeb;

  private readonly box = viewChild.required(SearchBoxComponent);

  /**
   * Translated once, at creation, so the texts must be loaded by then and do not follow a later
   * change of language.
   */
  protected readonly selectDataStatus = {
    placeholder: this.texts.instant('common.status'),
    options: STATES.map(({ id, title }) => ({ id, title: this.texts.instant(title) })),
  };
  /**
   * Computed, as the groups may arrive after this component is created.
   */
  protected readonly selectDataGroup = computed(() => ({
    placeholder: this.texts.instant('common.group'),
    options: this.results.summary.groups().map(({ id, nm_group }) => ({ id, title: nm_group })),
  }));

  focus(): void {
    this.box().focus();
  }

  protected chooseStatus(chosen: FilterId | null): void {
    // Looking the id up narrows it to a known state: 'AB' stays 'AB', and null or an id outside
    // the list gives null.
    this.results.statusFilter.set(STATES.find(({ id }) => id === chosen)?.id ?? null);
  }

  protected chooseGroup(chosen: FilterId | null): void {
    // Null is tested first because Number(null) is 0, which would filter by a group 0. A chosen
    // '12' becomes 12.
    this.results.groupFilter.set(chosen === null ? null : Number(chosen));
  }
}
