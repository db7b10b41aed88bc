import { Component, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FilterFrameComponent } from '@/components/filters/filter-frame/filter-frame.component';
import { IconToggleComponent } from '@/components/filters/icon-toggle/icon-toggle.component';
import type { ChosenSpaces } from '@/util/filters/chosen-spaces';
import { SpaceFilterComponent } from '@/components/filters/space-filter/space-filter.component';
import type { FilterId } from '@/interfaces/filter-id';
import { PlatformService } from '@/util/platform/platform.service';
import { AbstractFilterModal } from '@/modals/filters/abstract-filter.modal';

/** Chooses the spaces that the photo report of a manual covers. */
@Component({
  selector: 'space-filter',
  imports: [FilterFrameComponent, IconToggleComponent, SpaceFilterComponent, TranslatePipe],
  templateUrl: './photos-report-space-filter.modal.html',
})
export class PhotosReportSpaceFilterModal extends AbstractFilterModal<ChosenSpaces> {
  readonly manuals = input<readonly FilterId[]>([]);

  protected readonly isSearchShown = signal(inject(PlatformService).isWeb);
}

/** One dialog takes the form of each platform, so it answers to both names. */
export { PhotosReportSpaceFilterModal as PhotosReportSpaceFilterDesktopModal };
