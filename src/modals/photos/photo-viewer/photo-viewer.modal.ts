/*
 * Keeps the place of the current picture and derives the rest from it: the picture, its size, its
 * caption and whether it can be downloaded. PhotoStage does the showing and measuring, and its
 * sizes are read back here by the same place. The details appear in a side panel on the web and in
 * a separate dialog elsewhere.
 */
import { Component, computed, inject, input, linkedSignal, signal, viewChild } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { dialogForm } from '@/util/dialog/dialog-form';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import type { GalleryImage } from '@/util/photos/gallery-image';
import { shortened } from '@/util/texts/shortened';
import { PhotoDetails } from './photo-details';
import { PhotoStage } from './photo-stage';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';

/** The viewer shows a caption up to this length whole, and the beginning of a longer one. */
const LONGEST_CAPTION = 300;
const CAPTION_START = 288;

/** Pictures full screen, with the controls over them. Opened by `PhotoswipeService`. */
@Component({
  selector: 'photo-viewer',
  imports: [IonIcon, IonSpinner, PhotoDetails, PhotoStage, TranslatePipe],
  templateUrl: './photo-viewer.modal.html',
  styleUrl: './photo-viewer.modal.scss',
})
export class PhotoViewerModal {
  readonly images = input.required<readonly GalleryImage[]>();
  readonly index = input(0);
  readonly isGallery = input(false);
  readonly likeEnabled = input(false);

  readonly dialog = inject(DialogRef);
  protected readonly viewer = inject(PhotoswipeService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly isWeb = inject(PlatformService).isWeb;

  protected readonly stage = viewChild.required(PhotoStage);
  /**
   * Begins at the opener's index and returns to it when that input changes, but unlike a computed
   * value it can be set in between, as the user moves on.
   */
  protected readonly current = linkedSignal(this.index);
  /**
   * The caption and the download test read its fields without a check, so the current place must
   * lie within the images.
   */
  protected readonly image = computed(() => this.images()[this.current()]);
  /**
   * Null until the stage has a size for this place, either given with the picture or measured
   * after loading.
   */
  protected readonly size = computed(() => this.stage().sizes()[this.current()] ?? null);
  protected readonly controlsHidden = signal(false);
  /** The panel beside the picture. */
  protected readonly infoOpen = signal(false);

  /**
   * In a gallery a picture without a title gets a dash and a long title is cut. Outside one the
   * title stays whole, however long, and may be empty.
   */
  protected readonly caption = computed(() => {
    const title = this.image().title || (this.isGallery() ? '-' : '');
    return this.isGallery() ? shortened(title, { above: LONGEST_CAPTION, to: CAPTION_START }) : title;
  });

  /** A picture that only this device has needs no download. */
  protected readonly isStored = computed(() => !/^(data|blob):/.test(this.image().src));

  constructor() {
    dialogForm(() => 'full');
  }

  /**
   * Hands over the full title, since the caption may hold only its beginning.
   */
  protected showCaption(): void {
    const title = this.translate.instant('common.instructions');
    this.notice.showPhotoHelp(title, this.image().title || '-', this.isWeb);
  }

  protected showInfo(): void {
    if (this.isWeb) {
      this.infoOpen.update((open) => !open);
    } else {
      // Both signals are read now, so a size measured later does not reach the open dialog.
      const params = { image: this.image(), size: this.size() };
      void this.navigation.openDialog('PhotoInfoModal', params);
    }
  }
}
