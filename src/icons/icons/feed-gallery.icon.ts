/*
 * Inlines icon-feed-gallery.svg; GridGalleryIcon supplies the grid drawing under its own tag.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-feed-gallery',
  templateUrl: '../../../public/assets/svg/icon-feed-gallery.svg',
})
export class FeedGalleryIcon {}
