import { inject, Injectable } from '@angular/core';
import { askForFiles } from '@/util/device/file-field';
import { asDataUrl } from '@/util/file/data-url';
import { isOfType } from '@/util/file/file-choice.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService, type SheetOption, type SheetTexts } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';
import { CAMERA_QUALITY, CameraService, MOST_PICTURES } from './camera.service';
import { PhotoLibraryService } from './photo-library.service';
import { encodeAsJpeg, loadPicture } from './picture';
import { PNGConverterService } from './png-converter.service';
import { SOURCE_TEXTS, type SourceTexts } from './source-texts';

/** A phone's photos always come as JPEG, those of its gallery reduced; the first two options are about the desktop. */
export interface PhotoChoice {
  /** A file comes as it is, in place of reduced and with a PNG turned into JPEG. */
  readonly unchanged?: boolean;
  /** Any picture will do, in place of JPEG and PNG only. */
  readonly anyFormat?: boolean;
  /** A phone offers no gallery. */
  readonly cameraOnly?: boolean;
  /** Is told each file that a desktop's user has chosen. */
  readonly onFile?: (file: File) => void;
  /** Tells that a file is no picture of an accepted kind, in place of the general notice. */
  readonly tellRefusal?: () => void;
  /** For a screen that has words of its own. */
  readonly texts?: SourceTexts;
}

export interface PhotosChoice extends PhotoChoice {
  /** How many can be chosen from the gallery at once. */
  readonly most?: number;
}

/** Camera or gallery, as an entry of a sheet or of another list. */
export interface PhotoSource extends SheetOption<string | undefined> {
  readonly text: string;
}

/**
 * Gets photos, as data URLs, from camera, gallery or file, on each platform. There are none when the user has left
 * without one, or has been told why not. Every call must be made within the press.
 */
@Injectable({ providedIn: 'root' })
export class PhotoChoiceService {
  private readonly camera = inject(CameraService);
  private readonly converter = inject(PNGConverterService);
  private readonly library = inject(PhotoLibraryService);
  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);
  private readonly sheets = inject(OptionSheetService);

  /** Asks where from. */
  choose(choice: PhotoChoice = {}): Promise<string | undefined> {
    return this.sheets.choose(this.sources(choice), { cancel: choice.texts?.cancel });
  }

  async chooseSeveral(choice: PhotosChoice = {}, texts?: SheetTexts): Promise<string[]> {
    const [camera, gallery] = this.sources(choice);
    const chosen = await this.sheets.choose<string | string[] | undefined>(
      [camera, { ...gallery, handler: () => this.severalFromGallery(choice) }],
      texts,
    );
    return [chosen ?? []].flat();
  }

  /** The entries for a sheet that has others too, or that does something else after each. */
  sources(choice: PhotoChoice = {}): [camera: PhotoSource, gallery: PhotoSource] {
    const { isWeb } = this.platform;
    const { camera, gallery } = choice.texts ?? SOURCE_TEXTS;
    return [
      { text: camera, icon: 'camera-outline', when: !isWeb, handler: () => this.fromCamera() },
      {
        text: gallery,
        icon: 'images-outline',
        when: isWeb || !choice.cameraOnly,
        handler: () => this.fromGallery(choice),
      },
    ];
  }

  /** In the camera's own size. A desktop opens its file chooser. */
  async fromCamera(): Promise<string | undefined> {
    if (this.platform.isApp) return this.fromDevice(() => this.camera.openCamera());
    const files = await askForFiles({ types: ['image/*'], camera: true });
    const [photo] = await this.read(files, async (file) =>
      encodeAsJpeg(await loadPicture(await asDataUrl(file)), undefined, CAMERA_QUALITY / 100),
    );
    return photo;
  }

  async fromGallery(choice: PhotoChoice = {}): Promise<string | undefined> {
    if (this.platform.isApp) return this.fromDevice(() => this.camera.openGallery());
    const [photo] = await this.fromFiles({ ...choice, most: 1 });
    return photo;
  }

  /** In the order of the choice. */
  async severalFromGallery(choice: PhotosChoice = {}): Promise<string[]> {
    if (!this.platform.isApp) return this.fromFiles(choice);
    return (await this.fromDevice(() => this.camera.openGalleryMultiple(choice.most))) ?? [];
  }

  /** The phone's camera and gallery reject when they are left or not allowed, which the user knows. */
  private fromDevice<Photos>(open: () => Promise<Photos>): Promise<Photos | undefined> {
    return this.notice.whileLoading(open).catch(() => undefined);
  }

  private async fromFiles({
    unchanged,
    anyFormat,
    onFile,
    tellRefusal,
    most = MOST_PICTURES,
  }: PhotosChoice): Promise<string[]> {
    const { isWeb } = this.platform;
    const types = anyFormat || !isWeb ? ['image/*'] : ['image/png', 'image/jpeg'];
    const files = await askForFiles({ types, multiple: most > 1 });
    if (files.length > most) {
      this.notice.feedbackByKey('common.oops', 'common.too_many_files', 'error');
      return [];
    }
    const prepare = async (file: File) => {
      if (!isOfType(file, types)) throw new Error(`${file.name} is of another type`);
      if (isWeb) onFile?.(file);
      const photo = await asDataUrl(file);
      if (isWeb && unchanged) return loadPicture(photo).then(() => photo);
      const reduced = await this.library.reduceQuality(photo);
      const keepsFormat = reduced.startsWith('data:image/jpeg') || (isWeb && file.type !== 'image/png');
      return keepsFormat ? reduced : this.converter.convert(reduced);
    };
    return this.read(files, prepare, tellRefusal);
  }

  /** What is no picture is left out, and told once. */
  private async read(
    files: readonly File[],
    prepare: (file: File) => Promise<string>,
    tellRefusal = () => this.notice.feedbackByKey('common.oops', 'common.file_not_supported', 'error'),
  ): Promise<string[]> {
    const photos: string[] = [];
    if (!files.length) return photos;
    await this.notice.whileLoading(async () => {
      // One after the other: a phone has no room for all of them decoded.
      for (const file of files) await prepare(file).then((photo) => photos.push(photo), console.debug);
    });
    if (photos.length < files.length) tellRefusal();
    return photos;
  }
}
