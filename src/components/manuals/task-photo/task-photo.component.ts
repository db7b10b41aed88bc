/*
 * Wraps a photo tile with a download button and a foot for projected content. Opening and saving
 * both go through the photo viewer service and read the photo's source and id at the moment of the
 * press, so they act on the photo then on display. Only the saving depends on the platform.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { DownloadEvidenceIcon } from '@/icons/icons/download-evidence.icon';
import { NoticeService } from '@/util/notice/notice.service';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { PlatformService } from '@/util/platform/platform.service';

/** A reference photo or a store's, whole: it opens full screen and can be saved. What it holds lies on its foot. */
@Component({
  selector: 'pm-task-photo',
  imports: [DownloadEvidenceIcon, PhotoTileComponent, TranslatePipe],
  template: `
    <pm-photo-tile whole ownShape [src]="src()" [label]="label()" (onOpen)="openImage()" />
    <button
      type="button"
      class="pm-icon-button download"
      [attr.aria-label]="'common.download_photo' | translate"
      (click)="downloadImage()"
    >
      <icon-download-evidence />
    </button>
    <div class="foot"><ng-content /></div>
  `,
  styleUrl: './task-photo.component.scss',
})
export class TaskPhotoComponent {
  readonly src = input.required<string>();
  readonly label = input.required<string>();
  /** Names the saved file. */
  readonly imageId = input<number>();

  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);
  private readonly viewer = inject(PhotoswipeService);

  protected openImage(): void {
    // The viewer takes a list, so the one photo is wrapped in an array. Without an `imageId` the
    // id is passed on as undefined.
    void this.viewer.openImage([{ src: this.src(), id: this.imageId() }]);
  }

  /** A browser shows its downloads itself. */
  protected downloadImage(): void {
    // Kept as a function so that nothing is fetched yet: in the app `whileLoading` receives it
    // unstarted, and elsewhere the next line calls it directly.
    const save = () => this.viewer.downloadImage({ src: this.src(), id: this.imageId() });
    void (this.platform.isApp ? this.notice.whileLoading(save) : save());
  }
}
