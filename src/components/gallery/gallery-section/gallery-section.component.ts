/*
 * Gives the template a manual's gallery together with the likes service and the platform flag. The
 * class has no methods and keeps no list: what the strips show comes from the gallery that the
 * owner passes in.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { HeartIcon18 } from '@/icons/icons/heart-18.icon';
import { StarUnfilledIcon } from '@/icons/icons/star-unfilled.icon';
import { GalleryLikesService } from '@/util/gallery/gallery-likes.service';
import type { ManualGallery } from '@/util/gallery/manual-gallery';
import { PlatformService } from '@/util/platform/platform.service';
import { GalleryPhotoComponent } from '../gallery-photo/gallery-photo.component';

/** A manual's five-star gallery on its page: a strip of the top ten, and one for each space. */
@Component({
  selector: 'pm-gallery-section',
  imports: [
    CommonEmptyListingComponent,
    GalleryPhotoComponent,
    HeartIcon18,
    ListStateComponent,
    SectionHeaderComponent,
    StarUnfilledIcon,
    TranslatePipe,
  ],
  templateUrl: './gallery-section.component.html',
  styles: 'icon-heart-18 { --icon-color: var(--pm-danger) }',
  host: { class: 'pm-stack tight' },
})
export class GallerySectionComponent {
  /**
   * Reading a required input before it is bound throws, so a field initializer must not call it
   * directly.
   */
  readonly gallery = input.required<ManualGallery>();

  /**
   * Protected and not private, since an Angular template cannot reach private members.
   */
  protected readonly likes = inject(GalleryLikesService);
  /**
   * A plain value taken once at creation, so it is read without a call, unlike the isWeb input of
   * GalleryPhotoComponent.
   */
  protected readonly isWeb = inject(PlatformService).isWeb;
}
