import type { ManualStatusCode } from '../../../src/interfaces/manuals/status-codes.ts';
import type { StoredUser } from '../account/users.ts';
import { now } from '../dates.ts';
import type { Network } from '../network.ts';
import type { Group } from '../stores/groups.ts';
import type { Store } from '../stores/stores.ts';
import type { Supply } from '../supply.ts';
import type { Execution } from './execution.ts';
import { Outline } from './outline.ts';

/** What the wizard saves in one piece. */
export interface Settings {
  readonly name: string;
  readonly start: string;
  readonly end: string;
  /** When the stores must be done; not after `end`. */
  readonly storeEnd: string;
  readonly cover: string | null;
  /** Markup. */
  readonly orientation: string;
  /** How often a store may send its work; null for as often as it likes. */
  readonly sendLimit: number | null;
  readonly blocksAfterEnd: boolean;
  /** Only the wizard shows it: the stores' pages offer that answer in every manual, so it is taken in all. */
  readonly allowsNotApplicable: boolean;
  readonly cameraOnly: boolean;
  /** One of `RECURRENCES`. */
  readonly recurrenceId: number | null;
  /** When the first edition of a recurring manual started; a later one has it. */
  readonly seriesStart?: string;
  readonly groups: readonly Group[];
  readonly stores: readonly Store[];
}

export interface Attachment {
  readonly id: number;
  readonly name: string;
  readonly url: string;
  readonly bytes: number;
}

/** A manual as the server keeps it. `Manuals` creates, revises and publishes it. */
export class Manual {
  readonly id: number;
  readonly network: Network;
  readonly author: StoredUser;
  settings: Settings;
  createdAt = now();
  /** A scheduled one is the next edition of a recurring manual; it is published when its start comes. */
  stage: 'draft' | 'scheduled' | 'published' = 'draft';
  nextEdition: Manual | null = null;
  attachments: readonly Attachment[] = [];
  /** The ids of the segments with which it is tagged. */
  readonly segments = new Set<number>();
  /** Changed through `edit` only. */
  readonly outline: Outline;
  /** What each recipient does with it, by the store's id; made at publication. */
  readonly executions = new Map<number, Execution>();
  private readonly nextId: Supply['nextId'];

  constructor(network: Network, author: StoredUser, settings: Settings, nextId: Supply['nextId']) {
    this.id = nextId();
    this.network = network;
    this.author = author;
    this.settings = settings;
    this.outline = new Outline(nextId);
    this.nextId = nextId;
  }

  get status(): ManualStatusCode {
    if (this.stage !== 'published') return this.stage === 'draft' ? 'RS' : 'PP';
    return this.settings.end < now() ? 'FZ' : 'AT';
  }

  /** It has ended and takes no more answers, sendings or evaluations. */
  get isBlocked(): boolean {
    return this.settings.blocksAfterEnd && this.status === 'FZ';
  }

  /** Changes spaces, tasks or dynamic executions. What the stores have done stays, and their statuses follow. */
  edit<Result>(change: (outline: Outline) => Result): Result {
    const executions = [...this.executions.values()];
    // A sample's past is told from the outline, so it must be written down before that changes.
    for (const execution of executions) execution.keepWork();
    const result = change(this.outline);
    for (const execution of executions) execution.settle();
    return result;
  }

  attach({ name, url, bytes }: Omit<Attachment, 'id'>): Attachment {
    const attachment = { id: this.nextId(), name, url, bytes };
    this.attachments = [...this.attachments, attachment];
    return attachment;
  }

  detach(attachment: Attachment): void {
    this.attachments = this.attachments.filter((one) => one !== attachment);
  }
}
