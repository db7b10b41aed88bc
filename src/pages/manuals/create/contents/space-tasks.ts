import { inject } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { NewResource } from '@/interfaces/manuals/manual-resource';
import type { SpacePhotosResult } from '@/modals/manuals/space-photos/space-photos.modal';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { SpacePhotoEntry } from '@/util/manuals/photo-entries';
import { PhotoUploads, UNNAMED_FILE, type UploadTarget } from '@/util/manuals/photo-uploads';
import type { SpaceEntry } from '@/util/manuals/space-entry';
import { withBreakTags } from '@/util/markup/line-breaks';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import type { EditedManual } from '../edited-manual';
import type { ManualSpaces } from './manual-spaces';

const STAYS_OPEN = { backdropDismiss: false };

/** The tasks of the spaces: reference photos and text cards, each sent as soon as it is there. */
export class SpaceTasks {
  private readonly choice = inject(PhotoChoiceService);
  private readonly manuals = inject(ManualsCreateService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly sheets = inject(OptionSheetService);
  private readonly uploads = new PhotoUploads({ title: 'common.oops', failed: 'common.error_message' });

  constructor(
    private readonly manual: EditedManual,
    private readonly spaces: ManualSpaces,
  ) {}

  async insertPhotoSpaceOptions(space: SpaceEntry): Promise<void> {
    const [camera, gallery] = this.choice.sources();
    await this.sheets.choose([
      { ...camera, handler: () => this.takePhotoSpace(space) },
      { ...gallery, handler: () => this.pickPhotoSpace(space) },
      { text: 'common.task_without_photo', icon: 'create-outline', handler: () => this.addTextSpace(space) },
    ]);
  }

  /** The dialog sends the task's photos itself; its texts are saved here, once it has closed. */
  async openPhotoSpaceDetails(space: SpaceEntry, photo: SpacePhotoEntry): Promise<void> {
    if (photo.error()) return this.uploads.photoErrorOptions(this.tasksOf(space), photo);
    const id = photo.id();
    if (id === '') return;
    const active = this.manual.isActive();
    const task = { indexPhoto: space.photos().indexOf(photo), photo, isTextResource: photo.isTextCard() };
    const result = await this.navigation.openDialog(
      'SpacePhotosModal',
      { ...this.placeOf(space), ...task, active },
      STAYS_OPEN,
    );
    if (!result || active) return;
    await this.manual.change(() =>
      Promise.all([this.saveTask(space, id, photo, result), ...this.saveCaptions(space, id, photo)]),
    );
  }

  async reorderSpacePhotos(space: SpaceEntry): Promise<void> {
    await this.navigation.openDialog('SpacePhotosReorderModal', this.placeOf(space), STAYS_OPEN);
  }

  private async takePhotoSpace(space: SpaceEntry): Promise<void> {
    const photo = await this.choice.fromCamera();
    const result = photo && (await this.navigation.openDialog('DrawingPhotoModal', { photo }, STAYS_OPEN));
    if (result) await this.savePhotoSpace(space, { resource: result.drawing, orientation: '' });
  }

  private async pickPhotoSpace(space: SpaceEntry): Promise<void> {
    const photos = await this.choice.severalFromGallery({ anyFormat: true });
    for (const [index, image] of photos.entries()) {
      void this.uploads.add(this.tasksOf(space), new SpacePhotoEntry({ image }), index);
    }
  }

  private async addTextSpace(space: SpaceEntry): Promise<void> {
    const card = await this.navigation.openDialog(
      'SpacePhotosModal',
      { ...this.placeOf(space), isTextResource: true },
      STAYS_OPEN,
    );
    if (!card?.drawing) return;
    const { drawing: resource, orientation = '', summaryText, metadata } = card;
    await this.savePhotoSpace(space, { resource, orientation, summaryText, metadata });
  }

  /** Unlike a photo of the gallery it shows only when the server has it, and is not kept for another try. */
  private async savePhotoSpace(
    space: SpaceEntry,
    task: Pick<NewResource, 'resource' | 'orientation' | 'summaryText' | 'metadata'>,
  ): Promise<void> {
    await this.manual.change(
      async (manualId) => {
        const body = { id: '', ...UNNAMED_FILE, ...task } as const;
        try {
          const { id, image } = recordOf(await this.manuals.addMainPhoto(manualId, space.id, body));
          space.photos.update((all) => [...all, new SpacePhotoEntry({ ...task, id, image })]);
          // One that had failed may be there, too.
          await this.spaces.readMissingTasks().catch(() => undefined);
        } catch (error) {
          const sameKind = this.tasksOf(space, { areCards: !!task.metadata });
          const arrived = await this.uploads.findArrived(sameKind).catch(() => null);
          // It may have arrived, and must not go out unseen.
          if (!arrived) space.hasTasksRead.set(false);
          if (!arrived?.length) throw error;
          space.photos.update((all) => [...all, ...arrived]);
        }
      },
      (error) => {
        if (statusOf(error) !== 400) this.notice.showError();
        else this.notice.feedbackByKey('common.oops', 'common.file_not_supported', 'error');
      },
    );
  }

  private async saveTask(
    space: SpaceEntry,
    id: number,
    entry: SpacePhotoEntry,
    { drawing: resource = '', summaryText, metadata }: SpacePhotosResult,
  ): Promise<void> {
    const change = { id, resource, summaryText, metadata, orientation: withBreakTags(entry.orientation()) };
    const stored = recordOf(await this.manuals.updateMainPhoto(this.manual.storedId, space.id, change));
    entry.url.set(stored.image);
    entry.orientation.set(stored.orientation ?? '');
    entry.summaryText.set(summaryText ?? null);
    entry.metadata.set(metadata ?? null);
  }

  /** A detail photo that is still on its way sends its caption when it has arrived. */
  private saveCaptions(space: SpaceEntry, taskId: number, { details }: SpacePhotoEntry): Promise<unknown>[] {
    return details().flatMap((detail) => {
      const id = detail.id();
      if (id === '') return [];
      const caption = { id, orientation: withBreakTags(detail.orientation()) };
      return this.manuals.updateDetailPhoto(this.manual.storedId, space.id, taskId, id, caption);
    });
  }

  /** Its photos or its text cards: what has arrived without an answer is never taken for one of the other kind. */
  private tasksOf(space: SpaceEntry, { areCards = false } = {}): UploadTarget<SpacePhotoEntry> {
    return {
      entries: space.photos,
      send: (photo) => this.manuals.addMainPhoto(this.manual.storedId, space.id, photo),
      read: async () => {
        await this.spaces.readMissingTasks();
        const tasks = await this.spaces.getTasks(space);
        return tasks
          .map((task) => new SpacePhotoEntry(task))
          .filter((task) => task.isTextCard() === areCards);
      },
      // What fails here is sent again before the publication.
      stored: () => void this.spaces.sendOrder(space).catch(() => undefined),
    };
  }

  private placeOf(space: SpaceEntry) {
    const spaces = this.spaces.spacesManual();
    return { manualId: this.manual.storedId, spaces, indexSpace: spaces.indexOf(space) };
  }
}
