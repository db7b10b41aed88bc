import { inject, Injectable } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { ResourceDetailChange } from '@/interfaces/manuals/resource-detail';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { FailureService } from '@/util/failure/failure.service';
import { HelpersService } from '@/util/helpers/helpers.service';
import { DetailPhotoEntry, type PhotoEntry, type SpacePhotoEntry } from '@/util/manuals/photo-entries';
import { PhotoUploads, UNNAMED_FILE, type UploadTarget } from '@/util/manuals/photo-uploads';
import type { SpaceEntry } from '@/util/manuals/space-entry';
import { withBreakTags, withLineBreaks } from '@/util/markup/line-breaks';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { QuestionService } from '@/util/notice/question.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { wait } from '@/util/wait/wait';

/** A task that the server has, and where it lies. */
export interface StoredTask {
  readonly manualId: number;
  readonly space: SpaceEntry;
  readonly id: number;
  readonly entry: SpacePhotoEntry;
}

const YES_OR_NO = { confirm: 'common.yes', cancel: 'common.no' };
/** How long the loading notice stays after a detail photo was replaced (milliseconds). */
const LINGERING = 1000;

/** Changes the photos of a task, on the server and then in its entry. What fails is thrown, but for uploads. */
@Injectable()
export class TaskEditor {
  private readonly choice = inject(PhotoChoiceService);
  private readonly failure = inject(FailureService);
  private readonly helpers = inject(HelpersService);
  private readonly manuals = inject(ManualsCreateService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly sheets = inject(OptionSheetService);
  private readonly uploads = new PhotoUploads({ title: 'Ops!', failed: 'common.error_message_try_again' });

  async changeMainPhoto(task: StoredTask): Promise<void> {
    if (!(await this.questions.confirm({ title: 'common.change_main_photo', ...YES_OR_NO }))) return;
    let file: File | undefined;
    const photo = await this.choice.choose({ onFile: (chosen) => (file = chosen) });
    if (photo) await this.drawingMainPhoto(task, photo, file);
  }

  async editMainPhoto(task: StoredTask): Promise<void> {
    await this.drawingMainPhoto(task, await this.dataUrlOf(task.entry));
  }

  /** False when the user has thought better of it. */
  async deleteMainPhoto({ space, id, entry }: StoredTask): Promise<boolean> {
    const question = { title: 'common.remove_main_photo', message: 'common.remove_main_photo_warning' };
    if (!(await this.questions.confirm({ ...question, ...YES_OR_NO, destructive: true }))) return false;
    await this.notice.whileLoading(() => this.manuals.removeMainPhoto(id));
    space.photos.update((photos) => photos.filter((one) => one !== entry));
    return true;
  }

  async insertPhotoDetailsOptions(task: StoredTask): Promise<void> {
    const add = (image: string, index: number | null) =>
      void this.uploads.add(this.detailsOf(task), new DetailPhotoEntry({ image }), index);
    const [camera, gallery] = this.choice.sources();
    await this.sheets.choose([
      {
        ...camera,
        handler: () => this.choice.fromCamera().then((photo) => void (photo && add(photo, null))),
      },
      { ...gallery, handler: () => this.choice.severalFromGallery().then((photos) => photos.forEach(add)) },
    ]);
  }

  photoErrorOptions(task: StoredTask, detail: DetailPhotoEntry): Promise<void> {
    return this.uploads.photoErrorOptions(this.detailsOf(task), detail);
  }

  async changeDetailOptions(task: StoredTask, detail: DetailPhotoEntry): Promise<void> {
    const photo = await this.choice.choose();
    if (photo) await this.drawingPhotoDetailSpace(task, detail, photo);
  }

  async editDetailSpace(task: StoredTask, detail: DetailPhotoEntry): Promise<void> {
    await this.drawingPhotoDetailSpace(task, detail, await this.dataUrlOf(detail));
  }

  async deletePhotoDetail({ entry }: StoredTask, detail: DetailPhotoEntry): Promise<void> {
    if (!(await this.questions.confirm({ title: 'common.remove_photo', ...YES_OR_NO, destructive: true })))
      return;
    await this.manuals.removeDetailPhoto(idOf(detail));
    entry.details.update((details) => details.filter((one) => one !== detail));
  }

  private async drawingMainPhoto(
    { manualId, space, id, entry }: StoredTask,
    photo: string,
    file?: File,
  ): Promise<void> {
    const resource = await this.drawOn(photo);
    if (!resource) return;
    const named = file
      ? { resourceExtension: file.type.split('/')[1], resourceName: file.name, resourceSize: file.size }
      : UNNAMED_FILE;
    const change = { id, orientation: withLineBreaks(entry.orientation()), resource, ...named };
    const answer = await this.notice.whileLoading(() =>
      this.manuals.updateMainPhoto(manualId, space.id, change),
    );
    entry.url.set(recordOf(answer).image);
  }

  private async drawingPhotoDetailSpace(
    task: StoredTask,
    detail: DetailPhotoEntry,
    photo: string,
  ): Promise<void> {
    const resource = await this.drawOn(photo);
    if (!resource) return;
    await this.notice.whileLoading(async () => {
      const answer = await this.updateDetail(task, detail, { orientation: '', resource, ...UNNAMED_FILE });
      detail.url.set(recordOf(answer).image);
      await wait(LINGERING);
    });
  }

  private detailsOf(task: StoredTask): UploadTarget<DetailPhotoEntry> {
    return {
      entries: task.entry.details,
      send: (photo) => this.manuals.addDetailPhoto(task.manualId, task.space.id, task.id, photo),
      read: async () =>
        recordOf(await this.manuals.getDetailsPhotosInManual(task.id)).map(
          (one) => new DetailPhotoEntry(one),
        ),
      // The dialog may have closed during the upload, when its opener had no id under which to save the caption.
      stored: (detail) => {
        const orientation = withBreakTags(detail.orientation());
        if (orientation)
          this.updateDetail(task, detail, { orientation }).catch((error) => this.failure.report(error));
      },
    };
  }

  private updateDetail(
    { manualId, space, id }: StoredTask,
    detail: DetailPhotoEntry,
    change: Omit<ResourceDetailChange, 'id'>,
  ) {
    return this.manuals.updateDetailPhoto(manualId, space.id, id, idOf(detail), {
      id: idOf(detail),
      ...change,
    });
  }

  /** Nothing when the drawing dialog was left. */
  private async drawOn(photo: string): Promise<string | undefined> {
    const result = await this.navigation.openDialog(
      'DrawingPhotoModal',
      { photo },
      { backdropDismiss: false },
    );
    return result?.drawing;
  }

  /** A stored photo is fetched anew, and the dialog must not be left while that lasts. */
  private async dataUrlOf({ url }: PhotoEntry): Promise<string> {
    if (url().startsWith('data:image/')) return url();
    return this.notice.whileLoading(() => this.helpers.convertImgToBase64URL(url()));
  }
}

function idOf({ id }: PhotoEntry): number {
  const stored = id();
  if (stored === '') throw new Error('The photo is not stored yet');
  return stored;
}
