import { computed, type Signal } from '@angular/core';
import type { Evidence } from '@/interfaces/manuals/evidence';
import type { StoreExecution } from '@/util/manuals/execution/store-execution';
import type { StoreTask } from '@/util/manuals/execution/store-task';
import { isTooManyStars, verdictOf } from './verdict';

/** The answer of a task that was its newest when this was made, as the page and its dialog both see and change it. */
export class SharedEvidence {
  readonly id: number;
  readonly record: Signal<Evidence>;
  /** The review goes on, and the store has sent no other answer since. */
  readonly isOpen = computed(() => this.execution.isUnderReview() && this.task.newest()?.id === this.id);
  readonly vote = computed(() => Number(this.record().vote) || 0);
  readonly verdict = computed(() => verdictOf(this.record()));
  /** Only a photo gets stars. */
  readonly isPhoto = computed(() => !this.record().notApplyReasons?.length);

  constructor(
    private readonly task: StoreTask,
    private readonly execution: Pick<StoreExecution, 'isUnderReview' | 'readTask'>,
  ) {
    const newest = task.newest()!;
    this.id = newest.id;
    this.record = computed(() => task.evidences().find(({ id }) => id === newest.id) ?? newest);
  }

  /** Shows what the server has by now. */
  read(): Promise<void> {
    return this.execution.readTask(this.task);
  }

  replace(evidence: Evidence): void {
    this.task.replace(evidence);
  }

  /** Nothing waits for a vote, so the answer to an evaluation may have the former stars: those given here hold. */
  takeEvaluation(evaluated: Evidence): void {
    const vote = this.vote();
    this.replace(isTooManyStars(vote, verdictOf(evaluated)?.action) ? evaluated : { ...evaluated, vote });
  }
}
