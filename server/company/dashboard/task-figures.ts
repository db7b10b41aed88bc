import { shareOf } from '../../percent.ts';
import type { Execution } from '../manuals/execution.ts';
import type { GivenReason, Tally } from '../manuals/tally.ts';

const COUNTS = [
  'total',
  'approved',
  'withReservation',
  'rejected',
  'waiting',
  'notApplicable',
  'undone',
  'sentBack',
  'rejections',
  'rated',
  'stars',
] as const;

/** The tasks of any number of spaces in any number of stores. */
export class TaskFigures {
  total = 0;
  /** By its newest answer each task is one of these six. A photo that has not been sent yet leaves it undone. */
  approved = 0;
  withReservation = 0;
  rejected = 0;
  waiting = 0;
  notApplicable = 0;
  undone = 0;

  /** Those that were rejected at least once, and how often all of them were. */
  sentBack = 0;
  rejections = 0;
  /** The photos that have stars, and the sum of those. */
  rated = 0;
  stars = 0;
  private readonly given: (readonly GivenReason[])[] = [];

  add({ isDone }: Execution, tally: Tally): void {
    const { withReservation, waitingNotApplicable, approvedNotApplicable } = tally;
    const photos = tally.waiting - waitingNotApplicable;
    this.total += tally.tasks;
    this.approved += tally.approved - withReservation - approvedNotApplicable;
    this.withReservation += withReservation;
    this.rejected += tally.rejected;
    this.waiting += isDone ? photos : 0;
    this.notApplicable += waitingNotApplicable + approvedNotApplicable;
    this.undone += tally.unanswered + (isDone ? 0 : photos);
    this.sentBack += tally.sentBack;
    this.rejections += tally.rejections;
    this.rated += tally.rated;
    this.stars += tally.stars;
    if (tally.reasons.length) this.given.push(tally.reasons);
  }

  addAll(other: TaskFigures): void {
    for (const count of COUNTS) this[count] += other[count];
    this.given.push(...other.given);
  }

  /** Each once for every task that carries it. */
  get reasons(): GivenReason[] {
    return this.given.flat();
  }

  /** Photos that were sent, and have not come back. */
  get done(): number {
    return this.approved + this.withReservation + this.waiting;
  }

  /** Those that are done and approved, in percent. */
  get quality(): number {
    return this.share(this.approved + this.withReservation);
  }

  /** Those that had to be done again, in percent. */
  get rework(): number {
    return this.share(this.sentBack);
  }

  /** How often each had to be done again, on average. */
  get averageRework(): number {
    return this.total && Math.round((100 * this.rejections) / this.total) / 100;
  }

  /** The average of those that have any; 0 without. */
  get averageStars(): number {
    return this.rated && Math.round((100 * this.stars) / this.rated) / 100;
  }

  share(count: number): number {
    return shareOf(count, this.total);
  }
}
