/*
 * Creates and edits the tasks of a space by way of dialogs, and passes new ones to one shared
 * PhotoUploads. Camera, gallery and text card each end in a SpacePhotoEntry added to the upload
 * target that tasksOf builds for the space. That target ties an entry to the server calls: send
 * it, read the tasks again, then send their order. The class injects its services in field
 * initialisers, so it has to be constructed within an injection context.
 */
import { inject } from '@angular/core';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { SpacePhotoEntry } from '@/util/manuals/photo-entries';
import { PhotoUploads, type UploadTarget } from '@/util/manuals/photo-uploads';
import type { SpaceEntry } from '@/util/manuals/space-entry';
import { TaskSyncService } from '@/util/manuals/task-sync.service';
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
  private readonly sync = inject(TaskSyncService);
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

  /** The dialog sends the task's photos itself; what was written is sent here, once it has closed. */
  async openPhotoSpaceDetails(space: SpaceEntry, photo: SpacePhotoEntry): Promise<void> {
    // The error check stands first, so a failed entry gets its options even when its id is still
    // empty.
    if (photo.error()) return this.uploads.photoErrorOptions(this.tasksOf(space), photo);
    if (photo.id() === '') return;
    // Read once before the dialog opens, so that the decision after closing rests on the same
    // state that the dialog was given.
    const active = this.manual.isActive();
    const task = { indexPhoto: space.photos().indexOf(photo), photo, isTextResource: photo.isTextCard() };
    const result = await this.navigation.openDialog(
      'SpacePhotosModal',
      { ...this.placeOf(space), ...task, active },
      STAYS_OPEN,
    );
    // For an active manual nothing is written here, whatever the dialog returns.
    if (!result || active) return;
    const { drawing, summaryText = null, metadata = null } = result;
    // Comes before the isUnsent check below, so that the check sees the entry after its redrawing.
    // Without a new drawing that check still runs, as other changes may be waiting.
    if (drawing) photo.redraw(drawing, { summaryText, metadata });
    if (space.isUnsent()) await this.manual.change((manualId) => this.sync.settle({ manualId, space }));
  }

  async reorderSpacePhotos(space: SpaceEntry): Promise<void> {
    await this.navigation.openDialog('SpacePhotosReorderModal', this.placeOf(space), STAYS_OPEN);
  }

  private async takePhotoSpace(space: SpaceEntry): Promise<void> {
    const photo = await this.choice.fromCamera();
    // Without a photo the drawing dialog is skipped, and leaving that dialog without a result adds
    // no task.
    const result = photo && (await this.navigation.openDialog('DrawingPhotoModal', { photo }, STAYS_OPEN));
    if (result) await this.savePhotoSpace(space, { image: result.drawing });
  }

  private async pickPhotoSpace(space: SpaceEntry): Promise<void> {
    const photos = await this.choice.severalFromGallery({ anyFormat: true });
    // The uploads are started without waiting for one another; index is the photo's place in the
    // choice, counted from 0.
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
    // Without a drawing nothing is saved. The rest of the card is spread in, so its texts travel
    // with the image.
    if (card?.drawing) await this.savePhotoSpace(space, { image: card.drawing, ...card });
  }

  private async savePhotoSpace(
    space: SpaceEntry,
    task: ConstructorParameters<typeof SpacePhotoEntry>[0],
  ): Promise<void> {
    await this.notice.whileLoading(() => this.uploads.add(this.tasksOf(space), new SpacePhotoEntry(task)));
  }

  private tasksOf(space: SpaceEntry): UploadTarget<SpacePhotoEntry> {
    // The stored id is read once for each target, so sending, reading and ordering all address the
    // same manual.
    const place = { manualId: this.manual.storedId, space };
    return {
      entries: space.photos,
      send: (photo, task) =>
        this.manuals.addMainPhoto(place.manualId, space.id, { ...photo, ...task.words() }),
      read: () => this.sync.read(place),
      // What fails here is sent again before the publication.
      stored: () => void this.sync.sendOrder(place).catch(() => undefined),
    };
  }

  /**
   * The place that the dialogs expect: the whole list and the index in it. The index is found by
   * identity, so the space must be the very object in that list; a copy would give -1.
   */
  private placeOf(space: SpaceEntry) {
    const spaces = this.spaces.spacesManual();
    return { manualId: this.manual.storedId, spaces, indexSpace: spaces.indexOf(space) };
  }
}
