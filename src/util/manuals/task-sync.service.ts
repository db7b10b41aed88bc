import { inject, Injectable, type WritableSignal } from '@angular/core';
import type { ApiResponse } from '@/http-service/http.service';
import { recordOf } from '@/http-service/record-of';
import type { AuthoredResource, ResourceChange } from '@/interfaces/manuals/manual-resource';
import type { ResourceDetail, ResourceDetailChange } from '@/interfaces/manuals/resource-detail';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { asDataUrl } from '@/util/file/data-url';
import { FileService } from '@/util/file/file.service';
import { withBreakTags } from '@/util/markup/line-breaks';
import { followStored } from './follow-stored';
import { DetailPhotoEntry, type PhotoEntry, SpacePhotoEntry } from './photo-entries';
import type { SpaceEntry } from './space-entry';

/** Where a task lies. */
export interface TaskPlace {
  readonly manualId: number;
  readonly space: SpaceEntry;
}

/** Keeps the tasks that the page shows and those that the server has together. */
@Injectable({ providedIn: 'root' })
export class TaskSyncService {
  private readonly files = inject(FileService);
  private readonly manuals = inject(ManualsCreateService);
  /** The server may have their tasks in another order. */
  private readonly withUnsentOrder = new WeakSet<SpaceEntry>();
  /** How many changes the server has confirmed. */
  private changes = 0;

  /** Shows what the server has. Uploads and words that it lacks stay. */
  async read({ manualId, space }: TaskPlace): Promise<void> {
    const { photos, hasTasksRead } = space;
    const hasUnsentOrder = this.withUnsentOrder.has(space) || photos().some(({ id }) => id() === '');
    try {
      const news = await followStored(photos, () => this.getTasks({ manualId, space }), {
        idOf: (task) => task.id(),
        take: (task, shown) => shown?.follow(task) ?? new SpacePhotoEntry(task),
        // The page's order counts where it has shown all, and the server lacks it.
        inOrder: !hasTasksRead() || !hasUnsentOrder,
      });
      await this.recognise(news, photos);
      await Promise.all(photos().map((task) => this.readDetails(task)));
      hasTasksRead.set(true);
    } catch (error) {
      hasTasksRead.set(false);
      throw error;
    }
  }

  async readDetails(task: SpacePhotoEntry): Promise<void> {
    if (task.id() === '') return;
    const news = await followStored(task.details, () => this.getDetails(task), {
      idOf: (detail) => detail.id(),
      take: (detail, shown) => shown?.follow(detail) ?? new DetailPhotoEntry(detail),
    });
    await this.recognise(news, task.details);
  }

  /** Makes a change of the tasks. They show as the server has them where it fails: only its answer may be lost. */
  async change(place: TaskPlace, work: () => Promise<unknown>): Promise<void> {
    try {
      await work();
    } catch (error) {
      await this.read(place).catch(() => undefined);
      throw error;
    }
  }

  /** Puts the tasks in another order, which shows at once. After a failure it is the server's, or else the former one. */
  async reorder({ manualId, space }: TaskPlace, order: readonly SpacePhotoEntry[]): Promise<void> {
    const before = space.photos();
    space.photos.set(order);
    try {
      const ids = order.map(({ id }) => id());
      await this.manuals.reorderPhotosSpace(manualId, space.id, ids);
    } catch (error) {
      // An upload that was refused meanwhile has left the list.
      space.photos.update((now) => before.filter((photo) => now.includes(photo)));
      space.hasTasksRead.set(false);
      await this.read({ manualId, space }).catch(() => undefined);
      throw error;
    }
  }

  /** Sends what is written on the page and the server lacks, and the page's order. */
  async settle(place: TaskPlace): Promise<void> {
    await this.change(place, async () => {
      if (this.withUnsentOrder.has(place.space)) await this.sendOrder(place);
      const sending = place.space.photos().flatMap((task) => {
        const captions = task.details().filter((detail) => detail.isUnsent());
        const sent = captions.map((detail) => this.sendDetail(place, task, detail));
        return task.isUnsent() ? [this.sendTask(place, task), ...sent] : sent;
      });
      await Promise.all(sending);
    });
  }

  /** With `picture` the task gets another photo. What colleagues have written meanwhile stays. */
  async sendTask(
    place: TaskPlace,
    task: SpacePhotoEntry,
    picture: Partial<ResourceChange> = {},
  ): Promise<void> {
    const { manualId, space } = place;
    followOwn(task, await this.getTasks(place));
    const change = {
      id: idOf(task),
      // Only a text card that was written on here has a picture which the server lacks.
      resource: task.record.isChanged(task.url) ? task.url() : '',
      ...task.words(),
      orientation: withBreakTags(task.orientation()),
      ...picture,
    };
    const answer = await task.record.send(() => this.manuals.updateMainPhoto(manualId, space.id, change));
    this.changes++;
    task.follow({ ...change, ...recordOf(answer) });
  }

  /** The same for a detail photo and its caption. */
  async sendDetail(
    { manualId, space }: TaskPlace,
    task: SpacePhotoEntry,
    detail: DetailPhotoEntry,
    picture?: Partial<ResourceDetailChange>,
  ): Promise<void> {
    followOwn(detail, await this.getDetails(task));
    const change = { id: idOf(detail), orientation: withBreakTags(detail.orientation()), ...picture };
    const put = () => this.manuals.updateDetailPhoto(manualId, space.id, idOf(task), change.id, change);
    if (!picture) await detail.record.send(put);
    // Beside a new picture the server may pass over the caption, which then counts as unsent.
    else detail.record.follow([detail.url, recordOf(await put()).image]);
    this.changes++;
  }

  /** Photos are stored as they arrive, so the order of the page follows the last of them. */
  async sendOrder({ manualId, space }: TaskPlace): Promise<void> {
    this.withUnsentOrder.add(space);
    if (space.photos().some((photo) => photo.loading())) return;
    const tasks = await this.getTasks({ manualId, space });
    const shown = space.photos().map(({ id }) => id());
    const stored = tasks.map(({ id }) => id).filter((id) => shown.includes(id));
    const order = shown.filter((id) => id !== '' && stored.includes(id));
    if (order.some((id, place) => id !== stored[place]))
      await this.manuals.reorderPhotosSpace(manualId, space.id, order);
    this.withUnsentOrder.delete(space);
  }

  /** A failed upload that is the same picture only got no answer. What else has arrived is a colleague's. */
  private async recognise<Entry extends PhotoEntry>(
    arrived: readonly Entry[],
    entries: WritableSignal<readonly Entry[]>,
  ): Promise<void> {
    for (const photo of arrived) {
      if (!entries().some((one) => one.error())) return;
      const file = await this.files.downloadWeb(photo.url()).catch(() => undefined);
      const [, picture] = file ? (await asDataUrl(file)).split(',') : [];
      const own = entries().find((one) => one.error() && one.url().split(',')[1] === picture);
      if (!own) continue;
      entries.update((all) => all.filter((one) => one !== photo));
      own.storedAs(idOf(photo));
    }
  }

  private async getTasks({ manualId, space }: TaskPlace): Promise<readonly AuthoredResource[]> {
    const tasks = await this.ask(() => this.manuals.getPhotosInManual(manualId, space.id));
    return tasks.toSorted((a, b) => a.order - b.order);
  }

  private getDetails(task: SpacePhotoEntry): Promise<readonly ResourceDetail[]> {
    return this.ask(() => this.manuals.getDetailsPhotosInManual(idOf(task)));
  }

  /** An answer that a change has overtaken would bring back the words from before it. */
  private async ask<T>(question: () => Promise<ApiResponse<T>>): Promise<T> {
    const { changes } = this;
    const answer = recordOf(await question());
    return changes === this.changes ? answer : this.ask(question);
  }
}

/** Before a save. What else the server has may be an upload whose answer is still on its way. */
function followOwn(photo: PhotoEntry, records: readonly (ResourceDetail | AuthoredResource)[]): void {
  const stored = records.find(({ id }) => id === photo.id());
  if (stored) photo.follow(stored);
}

export function idOf({ id }: PhotoEntry): number {
  const stored = id();
  if (stored === '') throw new Error('The photo is not stored yet');
  return stored;
}
