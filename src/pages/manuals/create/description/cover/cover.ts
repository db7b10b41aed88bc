/*
 * Keeps two covers apart: the address of the stored one and a newly chosen photo as a data URL.
 * The new photo wins in the display, and only choosing, cropping or drawing here sets it. Without
 * any cover the photo choice opens directly; otherwise a sheet offers to draw on the shown one or
 * change it.
 */
import { computed, inject, signal } from '@angular/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { HelpersService } from '@/util/helpers/helpers.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { PlatformService } from '@/util/platform/platform.service';

const ASPECT_RATIO = 16 / 9;

/** The manual's cover photo: chosen, cropped and drawn on here, and sent with the draft. */
export class Cover {
  private readonly choice = inject(PhotoChoiceService);
  private readonly helpers = inject(HelpersService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly sheets = inject(OptionSheetService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly stored = signal<string | null>(null);

  /** A data URL; without one the stored cover stays. */
  readonly base64Cover = signal<string | null>(null);
  readonly base64CoverDisplay = computed(() => this.base64Cover() ?? this.stored());

  /**
   * Touches only the stored cover, so a photo chosen but not yet saved stays in front. A manual
   * with an empty cover list gets null.
   */
  fill({ manualCover }: Manual): void {
    this.stored.set(manualCover.at(0)?.url ?? null);
  }

  async insertCoverOptions(): Promise<void> {
    const shown = this.base64CoverDisplay();
    if (!shown) return this.cropPhotoCover(await this.choice.choose());
    await this.sheets.choose([
      { text: 'common.edit_photo', icon: 'images-outline', handler: () => this.drawingPhotoCover(shown) },
      {
        text: 'common.change_photo',
        icon: 'swap-horizontal-outline',
        handler: async () =>
          this.cropPhotoCover(await (this.isWeb ? this.choice.fromGallery() : this.choice.choose())),
      },
    ]);
  }

  /** A photo whose cropping is given up is the cover as it is. */
  private async cropPhotoCover(photo: string | undefined): Promise<void> {
    if (!photo) return;
    // Set before the dialog opens, since the dialog may close without a crop; a finished crop then
    // replaces it.
    this.base64Cover.set(photo);
    const result = await this.navigation.openDialog(
      'CropPhotoModal',
      { photo, aspectRatio: ASPECT_RATIO },
      { backdropDismiss: false },
    );
    if (result?.cropped) this.base64Cover.set(result.croppedImage);
  }

  private async drawingPhotoCover(shown: string): Promise<void> {
    // Drawing works on a data URL. A new photo already is one, while the stored cover has to be
    // fetched and converted first. If that fails, photo is null and the dialog stays closed.
    const photo =
      this.base64Cover() ??
      (await this.notice.whileLoading(() => this.helpers.convertImgToBase64URL(shown)).catch(() => null));
    const result =
      photo && (await this.navigation.openDialog('DrawingPhotoModal', { photo }, { backdropDismiss: false }));
    if (result) this.base64Cover.set(result.drawing);
  }
}
