import { computed } from '@angular/core';
import type { Evidence } from '@/interfaces/manuals/evidence';
import type { StoreTask } from '@/util/manuals/execution/store-task';
import { isTooManyStars, verdictOf } from './verdict';

/** The newest answer of a task that has one, as the page and its dialog both see and change it. */
export class SharedEvidence {
  readonly record = computed(() => this.task.newest()!);
  readonly vote = computed(() => Number(this.record().vote) || 0);
  readonly verdict = computed(() => verdictOf(this.record()));
  /** Only a photo gets stars. */
  readonly isPhoto = computed(() => !this.record().notApplyReasons?.length);

  constructor(private readonly task: StoreTask) {}

  get id(): number {
    return this.record().id;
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
