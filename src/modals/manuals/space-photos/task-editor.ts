/*
 * Carries out what the task dialog offers for the main photo and the detail photos. Replacing or
 * redrawing one follows a single path: get a picture, pass it through the drawing dialog, then
 * send it through `TaskSyncService`. New detail photos skip the drawing and go to `PhotoUploads`,
 * which reports through the callbacks built in `detailsOf`. A step that the user leaves ends the
 * method before any request is made.
 */
import { inject, Injectable } from '@angular/core';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { FailureService } from '@/util/failure/failure.service';
import { HelpersService } from '@/util/helpers/helpers.service';
import { DetailPhotoEntry, type PhotoEntry, type SpacePhotoEntry } from '@/util/manuals/photo-entries';
import { PhotoUploads, UNNAMED_FILE, type UploadTarget } from '@/util/manuals/photo-uploads';
import { idOf, type TaskPlace, TaskSyncService } from '@/util/manuals/task-sync.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { QuestionService } from '@/util/notice/question.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { wait } from '@/util/wait/wait';

/** A task that the server has, and where it lies. */
export interface StoredTask extends TaskPlace {
  /**
   * Read from `entry.id()` when the task is built. `SpacePhotosModal` builds no task while that id
   * is missing or 0.
   */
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
  private readonly sync = inject(TaskSyncService);
  /**
   * Shared by adding and by `photoErrorOptions`, so both work on the same uploads object for as
   * long as this editor lives.
   */
  private readonly uploads = new PhotoUploads({ title: 'Ops!', failed: 'common.error_message_try_again' });

  async changeMainPhoto(task: StoredTask): Promise<void> {
    if (!(await this.questions.confirm({ title: 'common.change_main_photo', ...YES_OR_NO }))) return;
    let file: File | undefined;
    // `file` is set only if the choice calls `onFile`; otherwise the photo is sent as an unnamed
    // file.
    const photo = await this.choice.choose({ onFile: (chosen) => (file = chosen) });
    if (photo) await this.drawingMainPhoto(task, photo, file);
  }

  async editMainPhoto(task: StoredTask): Promise<void> {
    // No file is passed on, so a redrawn photo is sent with the values of `UNNAMED_FILE`.
    await this.drawingMainPhoto(task, await this.dataUrlOf(task.entry));
  }

  /** False when the user has thought better of it. */
  async deleteMainPhoto(task: StoredTask): Promise<boolean> {
    const question = { title: 'common.remove_main_photo', message: 'common.remove_main_photo_warning' };
    if (!(await this.questions.confirm({ ...question, ...YES_OR_NO, destructive: true }))) return false;
    // The request comes first: if it throws, the task stays in the space and the caller gets no
    // answer, so its dialog stays open.
    await this.notice.whileLoading(() => this.sync.change(task, () => this.manuals.removeMainPhoto(task.id)));
    // Compared by identity, so `task.entry` must be the very object that lies in `space.photos`.
    task.space.photos.update((photos) => photos.filter((one) => one !== task.entry));
    return true;
  }

  async insertPhotoDetailsOptions(task: StoredTask): Promise<void> {
    // Each upload is started and not awaited, so several photos do not wait for one another here.
    // `index` is null for a single camera photo; from the gallery `forEach` supplies it, so three
    // photos get 0, 1 and 2.
    const add = (image: string, index: number | null) =>
      void this.uploads.add(this.detailsOf(task), new DetailPhotoEntry({ image }), index);
    const [camera, gallery] = this.choice.sources();
    await this.sheets.choose([
      {
        ...camera,
        // An empty result from the camera adds nothing.
        handler: () => this.choice.fromCamera().then((photo) => void (photo && add(photo, null))),
      },
      { ...gallery, handler: () => this.choice.severalFromGallery().then((photos) => photos.forEach(add)) },
    ]);
  }

  photoErrorOptions(task: StoredTask, detail: DetailPhotoEntry): Promise<void> {
    return this.uploads.photoErrorOptions(this.detailsOf(task), detail);
  }

  /**
   * Unlike the main photo, a detail is replaced without a question first.
   */
  async changeDetailOptions(task: StoredTask, detail: DetailPhotoEntry): Promise<void> {
    const photo = await this.choice.choose();
    if (photo) await this.drawingPhotoDetailSpace(task, detail, photo);
  }

  async editDetailSpace(task: StoredTask, detail: DetailPhotoEntry): Promise<void> {
    await this.drawingPhotoDetailSpace(task, detail, await this.dataUrlOf(detail));
  }

  async deletePhotoDetail(task: StoredTask, detail: DetailPhotoEntry): Promise<void> {
    if (!(await this.questions.confirm({ title: 'common.remove_photo', ...YES_OR_NO, destructive: true })))
      return;
    // As with the main photo, the entry loses the detail only after the server call has succeeded.
    // `SpacePhotosModal` looks for its chosen detail in this list, so it falls back to the main
    // photo once the detail is gone.
    await this.sync.change(task, () => this.manuals.removeDetailPhoto(idOf(detail)));
    task.entry.details.update((details) => details.filter((one) => one !== detail));
  }

  private async drawingMainPhoto(task: StoredTask, photo: string, file?: File): Promise<void> {
    const resource = await this.drawOn(photo);
    if (!resource) return;
    // The extension is the part of the MIME type after the slash: `image/png` gives `png`.
    const name = file
      ? { resourceExtension: file.type.split('/')[1], resourceName: file.name, resourceSize: file.size }
      : UNNAMED_FILE;
    await this.notice.whileLoading(() =>
      this.sync.change(task, () => this.sync.sendTask(task, task.entry, { resource, ...name })),
    );
  }

  private async drawingPhotoDetailSpace(
    task: StoredTask,
    detail: DetailPhotoEntry,
    photo: string,
  ): Promise<void> {
    const resource = await this.drawOn(photo);
    if (!resource) return;
    const picture = { resource, ...UNNAMED_FILE };
    await this.notice.whileLoading(async () => {
      await this.sync.change(task, () => this.sync.sendDetail(task, task.entry, detail, picture));
      // Inside the loading callback, so the notice outlasts the request. A failed request throws
      // before this and does not linger.
      await wait(LINGERING);
    });
  }

  /**
   * Ties the general upload helper to one task. `entries` is the signal of the entry itself, not a
   * copy of its list, so what the uploads change there shows in the dialog.
   */
  private detailsOf(task: StoredTask): UploadTarget<DetailPhotoEntry> {
    return {
      entries: task.entry.details,
      send: (photo) => this.manuals.addDetailPhoto(task.manualId, task.space.id, task.id, photo),
      read: () => this.sync.readDetails(task.entry),
      // The dialog may have closed during the upload, when its opener had no id under which to save the caption.
      stored: (detail) => {
        // Nobody awaits this request, so its failure is reported here; thrown, it would be an
        // unhandled rejection.
        if (detail.isUnsent())
          this.sync.sendDetail(task, task.entry, detail).catch((error) => this.failure.report(error));
      },
    };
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
    // A picture that is already a data URL is used as it is, with no request and no loading
    // notice.
    if (url().startsWith('data:image/')) return url();
    return this.notice.whileLoading(() => this.helpers.convertImgToBase64URL(url()));
  }
}
