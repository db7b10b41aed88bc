import { Component, inject, input, signal, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FilterFrameComponent } from '@/components/filters/filter-frame/filter-frame.component';
import { IconToggleComponent } from '@/components/filters/icon-toggle/icon-toggle.component';
import type { ProfileItem } from '@/util/filters/profile-item';
import type { StoresPeriod } from '@/components/filters/stores-list';
import { StoreFilterComponent } from '@/components/filters/store-filter/store-filter.component';
import { StoreGroupsFilterComponent } from '@/components/filters/store-groups-filter/store-groups-filter.component';
import type { FilterId } from '@/interfaces/filter-id';
import { PlatformService } from '@/util/platform/platform.service';
import { AbstractFilterModal } from '@/modals/filters/abstract-filter.modal';

/** Chooses the stores of a report profile. They are written into the given profile, of which the opener keeps the former. */
@Component({
  selector: 'modal-profile-store-filter',
  imports: [
    FilterFrameComponent,
    IconToggleComponent,
    StoreFilterComponent,
    StoreGroupsFilterComponent,
    TranslatePipe,
  ],
  templateUrl: './photos-report-profile-store-filter.modal.html',
})
export class PhotosReportProfileStoreFilterModal extends AbstractFilterModal<ProfileItem> {
  /** The profile's stores are chosen by groups. */
  readonly group = input(false);
  readonly manuals = input<readonly FilterId[]>([]);
  readonly period = input<StoresPeriod | null>();

  protected readonly list = viewChild.required<StoreFilterComponent | StoreGroupsFilterComponent>('list');
  protected readonly isSearchShown = signal(inject(PlatformService).isWeb);
}

/** One dialog takes the form of each platform, so it answers to both names. */
export { PhotosReportProfileStoreFilterModal as PhotosReportProfileStoreFilterDesktopModal };
