import { computed, inject, signal } from '@angular/core';
import { SessionService } from '@/providers/session/session.service';
import { EvaluationStepsService } from '@/util/evaluation/evaluation-steps.service';
import type { SharedEvidence } from '@/util/evaluation/shared-evidence';
import { isTooManyStars, voteAfter } from '@/util/evaluation/verdict';
import { Lifetime } from '@/util/lifetime/lifetime';
import { StoreExecution } from '@/util/manuals/execution/store-execution';

/** Milliseconds that the bar takes to go, as in `star-bar.scss`. */
const CLOSING = 500;

/** The bar in which an evaluator gives a photo its stars; the page has one at most. A field of the page. */
export class EvidenceStars {
  private readonly execution = inject(StoreExecution);
  private readonly session = inject(SessionService);
  private readonly steps = inject(EvaluationStepsService);
  private readonly lifetime = new Lifetime();
  private readonly removeBar = this.lifetime.debounce(CLOSING, () => this.showStarsVote.set(null));

  /** The id of the answer whose bar is shown. */
  readonly showStarsVote = signal<number | null>(null);
  /** The same, but null already while the bar closes. */
  readonly showStarsVoteAnimate = signal<number | null>(null);

  /** The stars of an approved store can always be changed. */
  readonly areOffered = computed(() => {
    const { session, execution } = this;
    if (!session.hasPermission('evaluate_manual') || !session.hasPermission('five-stars')) return false;
    return execution.statusCode() === 'AP' || (execution.isUnderReview() && !execution.blockAvaliation());
  });

  /** Opens the bar, also while it closes, or closes the one that is open. */
  showStarsVoteAction({ id }: SharedEvidence): void {
    if (this.showStarsVoteAnimate() !== null) return this.closeBar();
    this.removeBar.cancel();
    this.showStarsVote.set(id);
    this.showStarsVoteAnimate.set(id);
  }

  async votePunctuation(evidence: SharedEvidence, stars: number): Promise<void> {
    // A second press would take the stars away again.
    if (this.showStarsVoteAnimate() === null) return;
    this.closeBar();
    if (!isTooManyStars(stars, evidence.verdict()?.action)) {
      return this.steps.sendVote(evidence, voteAfter(stars, evidence.vote()));
    }
    const vote = await this.steps.showModalAlertReproveStar(evidence.vote());
    if (!this.lifetime.hasEnded) this.steps.sendVote(evidence, isTooManyStars(vote, 'RP') ? 0 : vote);
  }

  private closeBar(): void {
    this.showStarsVoteAnimate.set(null);
    this.removeBar();
  }
}
