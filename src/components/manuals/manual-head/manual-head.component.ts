/*
 * Holds what the head of a manual's page needs: the first cover, the full-screen viewer for it,
 * and the chosen section. The section is shared with the parent, while the manual and the presence
 * of a gallery only come in from it.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { GallerySwitchComponent } from '@/components/gallery/gallery-switch/gallery-switch.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualSection } from '@/util/gallery/manual-gallery';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { PlatformService } from '@/util/platform/platform.service';

/** The top of a manual's page: its cover, what the page says of it (the content), and the switch to its gallery. */
@Component({
  selector: 'pm-manual-head',
  imports: [GallerySwitchComponent, NgTemplateOutlet, PhotoTileComponent, TranslatePipe],
  templateUrl: './manual-head.component.html',
  styleUrl: './manual-head.component.scss',
  host: { class: 'pm-stack' },
})
export class ManualHeadComponent {
  readonly manual = input.required<Manual>();
  readonly hasGallery = input.required<boolean>();
  /**
   * As a `model` it can be set from within, and a parent that binds it both ways receives the
   * change.
   */
  readonly section = model.required<ManualSection>();

  private readonly viewer = inject(PhotoswipeService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Undefined for a manual without covers, so it has to be checked before it goes to `openImage`.
   */
  protected readonly cover = computed(() => this.manual().manualCover.at(0)?.url);

  protected openImage(src: string): void {
    void this.viewer.openImage([{ src }]);
  }
}
