import { computed, inject, signal } from '@angular/core';
import { HelpersService } from '@/util/helpers/helpers.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';
import { type PhotoChoice, PhotoChoiceService } from './photo-choice.service';

const ASPECT_RATIO = 16 / 9;

const SHEET_TEXTS = {
  camera: 'common.take_photo',
  gallery: 'common.select_from_gallery',
  edit: 'common.edit_photo',
  change: 'common.change_photo',
  cancel: 'common.cancel',
};

interface CoverOptions extends Pick<PhotoChoice, 'tellRefusal'> {
  /** For a wizard that has words of its own. */
  readonly texts?: typeof SHEET_TEXTS;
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
  readonly stored = signal<string | null>(null);
  /** A data URL; without one the stored cover stays. */
  readonly base64Cover = signal<string | null>(null);
  readonly base64CoverDisplay = computed(() => this.base64Cover() ?? this.stored());

  constructor(private readonly options: CoverOptions = {}) {}

  async insertCoverOptions(): Promise<void> {
    const shown = this.base64CoverDisplay();
    if (!shown) return this.cropPhotoCover(await this.askForPhoto());
    const { edit, change, cancel } = this.options.texts ?? SHEET_TEXTS;
    const swap = () => (this.isWeb ? this.choice.fromGallery(this.options) : this.askForPhoto());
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

  private askForPhoto(): Promise<string | undefined> {
    const texts = this.options.texts ?? SHEET_TEXTS;
    const [camera, gallery] = this.choice.sources(this.options);
    const sources = [
      { ...camera, text: texts.camera },
      { ...gallery, text: texts.gallery },
    ];
    return this.sheets.choose(sources, { cancel: texts.cancel });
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
