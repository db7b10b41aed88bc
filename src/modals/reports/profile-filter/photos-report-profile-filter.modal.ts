import { Component, inject, input } from '@angular/core';
import { FilterFrameComponent } from '@/components/filters/filter-frame/filter-frame.component';
import { ProfileFilterComponent } from '@/components/filters/profile-filter/profile-filter.component';
import type { ProfileItem } from '@/util/filters/profile-item';
import type { StoresPeriod } from '@/components/filters/stores-list';
import { type FilterId, sameId } from '@/interfaces/filter-id';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { AbstractFilterModal } from '@/modals/filters/abstract-filter.modal';

/** Chooses the profile of a report together with its stores. */
@Component({
  selector: 'modal-profile-filter',
  imports: [FilterFrameComponent, ProfileFilterComponent],
  templateUrl: './photos-report-profile-filter.modal.html',
})
export class PhotosReportProfileFilterModal extends AbstractFilterModal<ProfileItem> {
  readonly manuals = input<readonly FilterId[]>([]);
  readonly period = input<StoresPeriod | null>();
  readonly typeId = input<FilterId>();

  private readonly navigation = inject(NavigationService);
  private readonly isWeb = inject(PlatformService).isWeb;

  /** One profile has stores. Another takes its place with the first that is chosen for it. */
  protected async selectProfile(chosen: ProfileItem | null): Promise<void> {
    const profile = chosen?.copy();
    if (profile && !(await this.chooseStores(profile))) return;
    if (profile?.hasChoice()) this.filters.set([profile]);
    else if (!profile || sameId(profile.id, this.filters()[0]?.id)) this.filters.set([]);
  }

  /** Nothing comes back when the dialog could not be opened. */
  private chooseStores(profile: ProfileItem) {
    return this.navigation.openDialog(
      this.isWeb ? 'PhotosReportProfileStoreFilterDesktopModal' : 'PhotosReportProfileStoreFilterModal',
      {
        selected: profile,
        group: profile.otherData.group,
        manuals: this.manuals(),
        period: this.period(),
      },
      {
        backdropDismiss: false,
      },
    );
  }
}

/** One dialog takes the form of each platform, so it answers to both names. */
export { PhotosReportProfileFilterModal as ProfileFilterDesktopModal };
