import { computed, inject, signal } from '@angular/core';
import type { EditedRecord } from '@/util/edited-record/edited-record';
import { HelpersService } from '@/util/helpers/helpers.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';
import { type PhotoChoice, PhotoChoiceService } from './photo-choice.service';
import { SOURCE_TEXTS, type SourceTexts } from './source-texts';

const ASPECT_RATIO = 16 / 9;

const SHEET_TEXTS = { ...SOURCE_TEXTS, edit: 'common.edit_photo', change: 'common.change_photo' };

interface CoverOptions extends Pick<PhotoChoice, 'tellRefusal' | 'unchanged'> {
  /** For a screen that has words of its own. */
  readonly texts?: SourceTexts & Partial<typeof SHEET_TEXTS>;
  /** What the cover is saved with. */
  readonly record?: EditedRecord;
}

/** A wizard's cover picture: chosen, cropped and drawn on here, shown by `pm-cover-box`, and saved by the wizard. */
export class CoverChoice {
  private readonly choice = inject(PhotoChoiceService);
  private readonly helpers = inject(HelpersService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly sheets = inject(OptionSheetService);
  private readonly isWeb = inject(PlatformService).isWeb;

  /** The address of the cover that the server has. */
  private readonly stored = signal<string | null>(null);
  /** A data URL; without one the stored cover stays. */
  readonly base64Cover = signal<string | null>(null);
  readonly base64CoverDisplay = computed(() => this.base64Cover() ?? this.stored());

  constructor(private readonly options: CoverOptions = {}) {
    options.record?.add(this.base64Cover);
  }

  /** The server's cover shows, unless another one was chosen that is not sent yet. */
  fill(address: string | null | undefined): void {
    this.stored.set(address || null);
    this.options.record?.follow([this.base64Cover, null]);
  }

  async insertCoverOptions(): Promise<void> {
    const shown = this.base64CoverDisplay();
    if (!shown) return this.choosePhoto();
    const { edit, change, cancel } = { ...SHEET_TEXTS, ...this.options.texts };
    const swap = () =>
      this.isWeb ? this.choice.fromGallery(this.options) : this.choice.choose(this.options);
    await this.sheets.choose(
      [
        { text: edit, icon: 'images-outline', handler: () => this.drawingPhotoCover(shown) },
        {
          text: change,
          icon: 'swap-horizontal-outline',
          handler: async () => this.cropPhotoCover(await swap()),
        },
      ],
      { cancel },
    );
  }

  /** Asks for a photo and its cropping, whether there is a cover or not. */
  async choosePhoto(): Promise<void> {
    await this.cropPhotoCover(await this.choice.choose(this.options));
  }

  /** A photo whose cropping is given up is the cover as it is. */
  private async cropPhotoCover(photo: string | undefined): Promise<void> {
    if (!photo) return;
    this.base64Cover.set(photo);
    const result = await this.navigation.openDialog(
      'CropPhotoModal',
      { photo, aspectRatio: ASPECT_RATIO },
      { backdropDismiss: false },
    );
    if (result?.cropped) this.base64Cover.set(result.croppedImage);
  }

  private async drawingPhotoCover(shown: string): Promise<void> {
    const photo =
      this.base64Cover() ??
      (await this.notice.whileLoading(() => this.helpers.convertImgToBase64URL(shown)).catch(() => null));
    const result =
      photo && (await this.navigation.openDialog('DrawingPhotoModal', { photo }, { backdropDismiss: false }));
    if (result) this.base64Cover.set(result.drawing);
  }
}
