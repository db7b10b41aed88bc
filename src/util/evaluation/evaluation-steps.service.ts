import { inject, Injectable, signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { AlertService } from '@/util/alert/alert.service';
import { FailureService } from '@/util/failure/failure.service';
import type { SharedEvidence } from './shared-evidence';

/** The steps of an evaluation that the evaluator's page and its dialog both take. */
@Injectable({ providedIn: 'root' })
export class EvaluationStepsService {
  private readonly alerts = inject(AlertService);
  private readonly evidences = inject(EvidencesService);
  private readonly failure = inject(FailureService);

  /** Makes room for a new evaluation, where there is one already. An undo may take the stars, so they are sent again. */
  async removeEvaluation(evidence: SharedEvidence, vote = evidence.vote()): Promise<void> {
    if (!evidence.verdict()) return;
    evidence.replace(recordOf(await this.evidences.undoToggleApproveEvidence(evidence.id)));
    this.sendVote(evidence, vote);
  }

  /** Shows at once, and nothing waits for the server. Stars that it does not take are taken back. */
  sendVote(evidence: SharedEvidence, vote: number): void {
    const { id, vote: former } = evidence.record();
    evidence.replace({ ...evidence.record(), vote });
    this.evidences.vote(id, vote).catch((error) => {
      const isShown = evidence.id === id && evidence.vote() === vote;
      if (isShown) evidence.replace({ ...evidence.record(), vote: former });
      return this.failure.report(error);
    });
  }

  /**
   * Tells how many stars a rejected photo may have, and offers those. Gives the stars pressed, the `present` ones
   * when it was confirmed without a press, and 0 when it was not confirmed.
   */
  async showModalAlertReproveStar(present: number): Promise<number> {
    const vote = signal(present);
    const { confirm } = await this.alerts.notify({
      type: TypeNotificationEnum.ALERTSTARS,
      title: 'common.alert_uppercase',
      message: 'common.reprove_max_3_stars',
      button: 'common.continue_uppercase',
      data: { evidence: { vote } },
    });
    return confirm ? vote() : 0;
  }
}
