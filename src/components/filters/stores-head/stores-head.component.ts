/*
 * Gives the template above a list of stores or groups what it needs, and holds no choice or search
 * of its own. The owner passes in the profile, the searched text and the counts, and what the user
 * asks for goes back to it through outputs. Only the wording is decided here, from the profile,
 * while the busy flag comes from the injected BulkWork.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListHeaderComponent } from '@/components/list/list-header/list-header.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { BulkWork } from '@/util/filters/bulk-work';
import { FiltersHeaderComponent } from '../filters-header/filters-header.component';
import { InputFilterComponent } from '../input-filter/input-filter.component';
import type { ProfileItem } from '@/util/filters/profile-item';

/** Stands above the stores or groups of a report profile. */
@Component({
  selector: 'pm-stores-head',
  imports: [
    FiltersHeaderComponent,
    InputFilterComponent,
    ItemComponent,
    ListHeaderComponent,
    PMIcon,
    TranslatePipe,
  ],
  templateUrl: './stores-head.component.html',
  styleUrl: '../filter-list.scss',
})
export class StoresHeadComponent {
  readonly profile = input.required<ProfileItem>();
  readonly isProfileShown = input.required<boolean>();
  readonly isSearchShown = input.required<boolean>();
  readonly searchedText = input<string>();
  readonly chosenCount = input.required<number>();
  readonly total = input<number>();
  readonly onBack = output();
  readonly onSearch = output<string>();
  readonly onSelectAll = output();
  readonly onUnselectAll = output();
  readonly onClear = output();

  protected readonly isBusy = inject(BulkWork).isRunning;
  /**
   * A truthy group in the profile's otherData picks GROUPS, anything else STORES. As a computed,
   * it follows when the owner passes another profile.
   */
  protected readonly texts = computed(() => (this.profile().otherData.group ? GROUPS : STORES));
}

/**
 * Keys for translation, not finished text. STORES and GROUPS need the same fields, because the
 * template gets either one through texts.
 */
const STORES = {
  short: 'common.store',
  title: 'common.store_profile',
  hint: 'common.select_stores_customize_report',
};

const GROUPS = {
  short: 'photos_report.profile',
  title: 'common.group_profile',
  hint: 'common.select_group_stores_customize_report',
};
