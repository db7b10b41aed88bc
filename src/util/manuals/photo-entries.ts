import { computed, signal } from '@angular/core';
import type { AuthoredResource } from '@/interfaces/manuals/manual-resource';
import { EditedRecord } from '@/util/edited-record/edited-record';
import { withLineBreaks } from '@/util/markup/line-breaks';

interface Photo {
  /** Without one the photo is on its way to the server. */
  readonly id?: number;
  readonly image: string;
  readonly orientation?: string | null;
}

/** A photo of the manual that is being written. The wizard and its dialogs hold the same object. */
export abstract class PhotoEntry {
  /** Empty until the server has stored it. */
  readonly id = signal<number | ''>('');
  /** An address, or the data URL that was uploaded. */
  readonly url = signal('');
  /** The instructions, with plain line breaks. */
  readonly orientation = signal('');
  readonly upload = signal<'sending' | 'resending' | 'failed' | 'stored'>('sending');

  readonly loading = computed(() => this.upload() === 'sending' || this.upload() === 'resending');
  readonly error = computed(() => this.upload() === 'failed');
  /** From a failure until a resend has succeeded. */
  readonly needsAttention = computed(() => this.error() || this.upload() === 'resending');

  /** What can be changed of it here. */
  readonly record = new EditedRecord();
  /** The server has the photo, but not what was last written on it. */
  readonly isUnsent = computed(() => this.id() !== '' && this.record.isUnsent());

  /** The picture that was uploaded from here, and where the server has it. */
  private readonly uploaded?: string;
  private address?: string;

  constructor({ id, image, orientation = '' }: Photo) {
    this.url.set(image);
    this.orientation.set(withLineBreaks(orientation));
    this.record.add(this.url, this.orientation);
    if (id === undefined) this.uploaded = image;
    else this.storedAs(id);
  }

  /** Shows what the server has, except where something was changed here. */
  follow({ orientation = '' }: Photo): this {
    this.record.follow([this.orientation, withLineBreaks(orientation)]);
    return this;
  }

  storedAs(id: number): void {
    this.id.set(id);
    this.upload.set('stored');
  }

  /** What was uploaded from here is not fetched, unless the server has another picture by now. */
  protected pictureAt(address: string): string {
    this.address ??= address;
    return (address === this.address && this.uploaded) || address;
  }
}

export class DetailPhotoEntry extends PhotoEntry {
  override follow(detail: Photo): this {
    this.record.follow([this.url, this.pictureAt(detail.image)]);
    return super.follow(detail);
  }
}

/** A task: a reference photo or a text card. */
export class SpacePhotoEntry extends PhotoEntry {
  /** The text of a text card, and the settings of its box as JSON. */
  readonly summaryText = signal<string | null>(null);
  readonly metadata = signal<string | null>(null);
  readonly details = signal<readonly DetailPhotoEntry[]>([]);

  /** One whose text was never written, or was erased, still has its layout. */
  readonly isTextCard = computed(() => !!(this.summaryText() || this.metadata()));

  constructor(task: Photo & Partial<AuthoredResource>) {
    super(task);
    this.summaryText.set(task.summaryText ?? null);
    this.metadata.set(task.metadata ?? null);
    this.record.add(this.summaryText, this.metadata);
  }

  override follow(task: Photo & Partial<AuthoredResource>): this {
    // The picture of a text card shows its text.
    this.record.follow(
      [this.url, this.pictureAt(task.image)],
      [this.summaryText, task.summaryText ?? null],
      [this.metadata, task.metadata ?? null],
    );
    return super.follow(task);
  }

  /** A text card as it was written here, with the picture of it as a data URL. */
  redraw(image: string, { summaryText, metadata }: Pick<AuthoredResource, 'summaryText' | 'metadata'>): void {
    this.url.set(image);
    this.summaryText.set(summaryText);
    this.metadata.set(metadata);
  }

  /** As they are sent: a photo has no text. */
  words() {
    return {
      orientation: this.orientation(),
      summaryText: this.summaryText() ?? undefined,
      metadata: this.metadata() ?? undefined,
    };
  }
}
