import { computed, signal } from '@angular/core';
import type { AuthoredResource } from '@/interfaces/manuals/manual-resource';
import type { ResourceDetail } from '@/interfaces/manuals/resource-detail';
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
  /** The instructions, with plain line breaks or with "<br>". */
  readonly orientation = signal('');
  readonly upload = signal<'sending' | 'resending' | 'failed' | 'stored'>('sending');

  readonly loading = computed(() => this.upload() === 'sending' || this.upload() === 'resending');
  readonly error = computed(() => this.upload() === 'failed');
  /** From a failure until a resend has succeeded. */
  readonly needsAttention = computed(() => this.error() || this.upload() === 'resending');

  constructor({ id, image, orientation = '' }: Photo) {
    this.url.set(image);
    this.orientation.set(withLineBreaks(orientation));
    if (id !== undefined) this.storedAs(id);
  }

  storedAs(id: number): void {
    this.id.set(id);
    this.upload.set('stored');
  }
}

export class DetailPhotoEntry extends PhotoEntry {}

/** A task: a reference photo or a text card. */
export class SpacePhotoEntry extends PhotoEntry {
  /** The text of a text card, and the settings of its box as JSON. */
  readonly summaryText = signal<string | null>(null);
  readonly metadata = signal<string | null>(null);
  readonly details = signal<readonly DetailPhotoEntry[]>([]);

  /** One whose text was never written, or was erased, still has its layout. */
  readonly isTextCard = computed(() => !!(this.summaryText() || this.metadata()));

  constructor(task: Photo & Partial<AuthoredResource>, details: readonly ResourceDetail[] = []) {
    super(task);
    this.summaryText.set(task.summaryText ?? null);
    this.metadata.set(task.metadata ?? null);
    this.details.set(details.map((detail) => new DetailPhotoEntry(detail)));
  }
}
