import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StarsIcon } from '@/icons/icons/stars.icon';

/** The button that leads to a manual's five-star gallery; whoever places it listens to its `click`. */
@Component({
  selector: 'pm-tag-gallery-five-stars',
  imports: [StarsIcon, TranslatePipe],
  template: `
    <button type="button" class="pm-chip" data-tone="warning">
      {{ 'common.gallery_five' | translate }} <icon-stars aria-hidden="true" />
    </button>
  `,
  styleUrl: './tag-gallery-five-stars.component.scss',
})
export class TagGalleryFiveStarsComponent {}
