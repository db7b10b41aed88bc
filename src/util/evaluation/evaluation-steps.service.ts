import { inject, Injectable, signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import type { Evidence } from '@/interfaces/manuals/evidence';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { SessionService } from '@/providers/session/session.service';
import { AlertService } from '@/util/alert/alert.service';
import { FailureService } from '@/util/failure/failure.service';
import type { SharedEvidence } from './shared-evidence';

/** The steps of an evaluation that the evaluator's page and its dialog both take. */
@Injectable({ providedIn: 'root' })
export class EvaluationStepsService {
  private readonly alerts = inject(AlertService);
  private readonly evidences = inject(EvidencesService);
  private readonly failure = inject(FailureService);
  private readonly session = inject(SessionService);
  /** By answer, while its stars are on their way: ends with those that the server has. */
  private readonly votes = new Map<number, Promise<Evidence['vote']>>();

  /** Makes room for a new evaluation, where there is one already. The stars go with that, and are sent again. */
  async removeEvaluation(evidence: SharedEvidence, vote = evidence.vote()): Promise<void> {
    if (!evidence.verdict()) return;
    evidence.replace(recordOf(await this.evidences.undoToggleApproveEvidence(evidence.id)));
    this.sendVote(evidence, vote);
  }

  /** Shows at once, but sends one vote after the other. The last gives way to those before it if it is refused. */
  sendVote(evidence: SharedEvidence, vote: number): void {
    // Not everybody who evaluates may give stars, nor give back those that an undo has taken.
    if (!this.session.hasPermission('five-stars')) return;
    const { id, vote: former } = evidence.record();
    evidence.replace({ ...evidence.record(), vote });
    const send = async (accepted: Evidence['vote']): Promise<Evidence['vote']> => {
      try {
        await this.evidences.vote(id, vote);
        return vote;
      } catch (error) {
        const isShown = this.votes.get(id) === sending && evidence.id === id && evidence.vote() === vote;
        if (isShown) evidence.replace({ ...evidence.record(), vote: accepted });
        void this.failure.report(error);
        return accepted;
      } finally {
        if (this.votes.get(id) === sending) this.votes.delete(id);
      }
    };
    const sending = this.votes.get(id)?.then(send) ?? send(former);
    this.votes.set(id, sending);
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
