import { inject, type WritableSignal } from '@angular/core';
import type { ApiResponse } from '@/http-service/http.service';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { UnnamedFile } from '@/interfaces/manuals/manual-resource';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import type { PhotoEntry } from './photo-entries';

export const UNNAMED_FILE: UnnamedFile = { resourceExtension: '', resourceName: '', resourceSize: '' };

/** What a new task and a new detail photo are sent as. */
export interface NewPhoto extends UnnamedFile {
  readonly id: '';
  readonly orientation: '';
  readonly resource: string;
  readonly index?: number | null;
}

/** Where photos go: the tasks of a space, or the detail photos of a task. */
export interface UploadTarget<Entry extends PhotoEntry> {
  readonly entries: WritableSignal<readonly Entry[]>;
  send(photo: NewPhoto, entry: Entry): Promise<ApiResponse<{ readonly id: number }>>;
  /** Shows those that the server has. */
  read(): Promise<void>;
  stored(entry: Entry): void;
}

/** Uploads that show in their list at once, and stay there for another try when they fail. */
export class PhotoUploads {
  private readonly failure = inject(FailureService);
  private readonly notice = inject(NoticeService);
  private readonly sheets = inject(OptionSheetService);

  /** The title and the text of the notice of a failure, as keys. */
  constructor(private readonly texts: { readonly title: string; readonly failed: string }) {}

  /** `index` is the photo's place among those that were chosen together. */
  async add<Entry extends PhotoEntry>(
    target: UploadTarget<Entry>,
    entry: Entry,
    index?: number | null,
  ): Promise<void> {
    target.entries.update((entries) => [...entries, entry]);
    try {
      await this.send(target, entry, { index });
    } catch (error) {
      const isUnsupported = statusOf(error) === 400;
      if (isUnsupported) this.removePhotoError(target, entry);
      const text = isUnsupported ? 'common.file_not_supported' : this.texts.failed;
      await this.failure.report(error, () => this.notice.feedbackByKey(this.texts.title, text, 'error'));
    }
  }

  /** Asks what is to become of a failed one, unless something has arrived that the user has not seen. */
  async photoErrorOptions<Entry extends PhotoEntry>(
    target: UploadTarget<Entry>,
    entry: Entry,
  ): Promise<void> {
    const looking = this.notice.whileLoading(() => this.showArrived(target));
    // Where nothing can be read, the space may be gone, and its photo must be able to go, too.
    if (await looking.catch(() => false)) return;
    await this.sheets.choose([
      {
        text: 'common.resend_photo',
        icon: 'refresh-outline',
        handler: () => this.resendPhotoError(target, entry),
      },
      {
        text: 'common.delete_photo',
        icon: 'trash-outline',
        destructive: true,
        handler: () => this.removePhotoError(target, entry),
      },
    ]);
  }

  /** True when the server has any that the user has not seen. They show now. */
  private async showArrived<Entry extends PhotoEntry>({
    entries,
    read,
    stored,
  }: UploadTarget<Entry>): Promise<boolean> {
    const seen = entries().map(({ id }) => id());
    await read();
    const arrived = entries().filter(({ id }) => !seen.includes(id()));
    arrived.forEach(stored);
    return arrived.length > 0;
  }

  private async resendPhotoError<Entry extends PhotoEntry>(
    target: UploadTarget<Entry>,
    entry: Entry,
  ): Promise<void> {
    if (!entry.error()) return;
    entry.upload.set('resending');
    // The photo itself shows that it has failed again.
    await this.send(target, entry).catch((error) => this.failure.report(error, () => undefined));
  }

  private removePhotoError<Entry extends PhotoEntry>({ entries }: UploadTarget<Entry>, entry: Entry): void {
    entries.update((all) => all.filter((one) => one !== entry));
  }

  private async send<Entry extends PhotoEntry>(
    target: UploadTarget<Entry>,
    entry: Entry,
    place: Pick<NewPhoto, 'index'> = {},
  ): Promise<void> {
    try {
      const photo = { id: '', orientation: '', resource: entry.url(), ...UNNAMED_FILE, ...place } as const;
      const { id } = recordOf(await target.send(photo, entry));
      entry.storedAs(id);
      // It may have been shown before its answer came.
      target.entries.update((all) => all.filter((one) => one === entry || one.id() !== id));
      target.stored(entry);
    } catch (error) {
      entry.upload.set('failed');
      // Those that are still on their way could not be told from it.
      if (!target.entries().some((one) => one.loading()))
        await this.showArrived(target).catch(() => undefined);
      if (entry.error()) throw error;
    }
  }
}
