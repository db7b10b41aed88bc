import type { ManualStoreStatusCode } from '../../../src/interfaces/manuals/status-codes.ts';
import type { NotificationContent } from '../../../src/interfaces/notifications/user-notification.ts';
import type { StoredUser } from '../account/users.ts';
import { notify } from '../notifications/notifications.ts';
import type { Store } from '../stores/stores.ts';
import type { Manual } from './manual.ts';
import type { ManualSpace } from './outline.ts';
import type { Tally } from './tally.ts';
import { Work } from './work.ts';

/** "PA" holds from the moment at which every answer is judged until the review is sent back, an undo notwithstanding. */
export type StoreStatus = Exclude<ManualStoreStatusCode, 'AT'>;

/** What a sample store did before the server started. */
export interface Past extends Pick<
  Execution,
  'status' | 'returns' | 'changedAt' | 'sentAt' | 'reviewedAt' | 'returnedAt'
> {
  /** Fills in its answers, the same ones each time. */
  tell(work: Work, execution: Execution): void;
}

/** What one store does with one manual. `answering.ts` has the store's moves, `evaluating.ts` head office's. */
export class Execution {
  readonly id: number;
  readonly manual: Manual;
  readonly store: Store;
  status: StoreStatus;
  /** How often head office has sent it back for rework. */
  returns: number;
  /** In milliseconds: the last change of status, the first sending, the end of its review and the last return. */
  changedAt: number;
  sentAt: number | null;
  reviewedAt: number | null;
  returnedAt: number | null;
  private readonly tellPast?: Past['tell'];
  private kept?: Work;
  private counted?: Tally;
  private countedBySpace?: ReadonlyMap<ManualSpace, Tally>;

  constructor(id: number, manual: Manual, store: Store, past?: Past) {
    this.id = id;
    this.manual = manual;
    this.store = store;
    this.status = past?.status ?? 'NI';
    this.returns = past?.returns ?? 0;
    this.changedAt = past?.changedAt ?? Date.now();
    this.sentAt = past?.sentAt ?? null;
    this.reviewedAt = past?.reviewedAt ?? null;
    this.returnedAt = past?.returnedAt ?? null;
    this.tellPast = past?.tell;
  }

  /** For whoever shows or changes one store's work. Figures over many stores come from `tally` and `glance`. */
  get work(): Work {
    return this.keepWork();
  }

  get tally(): Tally {
    return (this.counted ??= this.glance().tally());
  }

  /** Of each space that the store executes. */
  get tallies(): ReadonlyMap<ManualSpace, Tally> {
    return (this.countedBySpace ??= this.glance().tallies());
  }

  /** It was there before the server started. */
  get isSample(): boolean {
    return this.tellPast !== undefined;
  }

  /** Only such a one can hold anything that somebody has not read. */
  get isTouched(): boolean {
    return this.kept !== undefined;
  }

  get isUnderReview(): boolean {
    return this.status === 'AA' || this.status === 'PA';
  }

  /** The store has done its part: sent its work, and not got it back. */
  get isDone(): boolean {
    return this.isUnderReview || this.status === 'AP';
  }

  /** Each sending has been returned, or is the one that was approved or is under review. */
  get sendings(): number {
    return this.returns + (this.isDone ? 1 : 0);
  }

  /** The work for reading only. A sample's is not kept: the chain has hundreds of thousands of photos. */
  glance(): Work {
    if (this.kept) return this.kept;
    const work = new Work(this);
    this.tellPast?.(work, this);
    return work;
  }

  keepWork(): Work {
    return (this.kept ??= this.glance());
  }

  /** Lets tally and status follow a change of the work or of the manual. */
  settle(): void {
    this.counted = undefined;
    this.countedBySpace = undefined;
    if (this.isUnderReview) {
      if (!this.tally.waiting) this.moveTo('PA');
    } else if (this.status !== 'AP') {
      this.moveTo(this.openStatus());
    }
  }

  moveTo(status: StoreStatus): void {
    // A sample's past is told from its status, so it must be written down before that changes.
    this.keepWork();
    if (status !== this.status) this.changedAt = Date.now();
    this.status = status;
  }

  /** Tells users something about this execution. */
  notify(users: readonly StoredUser[], type: string, content?: Partial<NotificationContent>): void {
    const { network, id, settings } = this.manual;
    notify(network, users, type, {
      manual_id: id,
      manual_name: settings.name,
      store_id: this.store.id,
      ...content,
    });
  }

  /** While it is the store's turn. */
  private openStatus(): StoreStatus {
    const { tasks, unanswered, rejected, answers } = this.tally;
    const hasChosen = this.work.choices.every(({ chosen }) => chosen);
    if (tasks && !unanswered && !rejected && hasChosen) return 'PE';
    if (this.returns) return 'RP';
    if (answers) return 'EM';
    return this.status === 'NI' ? 'NI' : 'VS';
  }
}
