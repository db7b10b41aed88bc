/*
 * Inlines icon-grid-gallery.svg, independent of the drawing used by FeedGalleryIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-grid-gallery',
  templateUrl: '../../../public/assets/svg/icon-grid-gallery.svg',
})
export class GridGalleryIcon {}
