import { inject, Injectable, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { recordOf } from '@/http-service/record-of';
import { isRefusal } from '@/http-service/server-error';
import type { EvaluationRequest } from '@/interfaces/evaluation/evaluation-request';
import { sameId } from '@/interfaces/filter-id';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import type { Evidence } from '@/interfaces/manuals/evidence';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { SessionService } from '@/providers/session/session.service';
import { AlertService } from '@/util/alert/alert.service';
import { FailureService } from '@/util/failure/failure.service';
import { ManualUtils } from '@/util/manuals/manual-utils';
import { NoticeService } from '@/util/notice/notice.service';
import type { SharedEvidence } from './shared-evidence';
import { type Verdict, verdictWith } from './verdict';

interface EvaluationOptions {
  /** The stars that go with it; otherwise the answer keeps its own. */
  readonly vote?: number;
  /** Belongs to the work that the loading notice covers. */
  readonly show?: (evaluated: Evidence) => Promise<unknown>;
}

/** The steps of an evaluation that the evaluator's page and its dialog both take. */
@Injectable({ providedIn: 'root' })
export class EvaluationStepsService {
  private readonly alerts = inject(AlertService);
  private readonly evidences = inject(EvidencesService);
  private readonly failure = inject(FailureService);
  private readonly notice = inject(NoticeService);
  private readonly session = inject(SessionService);
  private readonly translate = inject(TranslateService);
  /** By answer, while its stars are on their way: ends with those that the server has. */
  private readonly votes = new Map<number, Promise<Evidence['vote']>>();

  /**
   * Evaluates an answer, in place of the evaluation that it has here. One that a colleague has given meanwhile is
   * replaced only after a question; nothing comes back when the user leaves that.
   */
  async evaluate(
    evidence: SharedEvidence,
    evaluation: EvaluationRequest,
    options: EvaluationOptions = {},
  ): Promise<Evidence | undefined> {
    const evaluated = await this.notice.whileLoading(async () => {
      const record = await this.replaceEvaluation(evidence, evaluation, options.vote);
      if (record) await options.show?.(record);
      return record;
    });
    if (evaluated) return evaluated;
    const isAgreed = await this.confirmChange(evidence, verdictWith(evaluation.action, evaluation.reasons));
    return isAgreed ? this.evaluate(evidence, evaluation, options) : undefined;
  }

  /** Asks whether an answer that is evaluated shall be so otherwise. */
  async confirmChange(evidence: SharedEvidence, next: Verdict): Promise<boolean> {
    const { translate } = this;
    const label = ({ action, reservation }: Verdict) =>
      ManualUtils.getStatusEvidence(action, reservation, translate);
    const change: string = translate.instant('common.change_rating_status');
    const { confirm } = await this.alerts.notify({
      type: TypeNotificationEnum.STATUSCHANGE,
      title: 'common.change_status',
      message: change.replace('{0}', label(evidence.verdict()!)).replace('{1}', label(next)),
      button: 'common.yes_change_status',
      data: {
        textBTN: translate.instant('common.cancel_return'),
        alertText: translate.instant('common.will_lose_comments_reasons'),
      },
    });
    return Boolean(confirm);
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
        const isShown = this.votes.get(id) === sending && evidence.vote() === vote;
        if (isShown) {
          evidence.replace({ ...evidence.record(), vote: accepted });
          await evidence.read().catch(() => undefined);
        }
        if (evidence.vote() !== vote) void this.failure.report(error);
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

  /** Shows what the server has of an answer by now. */
  async read(evidence: SharedEvidence): Promise<void> {
    // Stars that are still on their way would be missing.
    await this.votes.get(evidence.id);
    await evidence.read();
  }

  /** Takes back the evaluation that an answer has here. One that a colleague has given in its place stays, and shows. */
  async undo(evidence: SharedEvidence): Promise<void> {
    const verdict = evidence.verdict();
    await this.read(evidence);
    if (evidence.verdict() !== verdict) return;
    try {
      evidence.replace(recordOf(await this.evidences.undoToggleApproveEvidence(evidence.id)));
    } catch (error) {
      await this.read(evidence).catch(() => undefined);
      if (evidence.verdict()) throw error;
    }
  }

  /** Nothing comes back when the answer turns out to have another evaluation, which it then shows. */
  private async replaceEvaluation(
    evidence: SharedEvidence,
    evaluation: EvaluationRequest,
    vote = evidence.vote(),
  ): Promise<Evidence | undefined> {
    if (evidence.verdict()) {
      await this.undo(evidence);
      if (evidence.verdict()) return undefined;
      // The stars go with the former evaluation.
      this.sendVote(evidence, vote);
    }
    const hasNewStars = vote !== evidence.vote();
    const evaluated = await this.sendEvaluation(evidence, evaluation);
    // Sooner, they could go to an evaluation by a colleague that is unknown here.
    if (evaluated && hasNewStars) this.sendVote(evidence, vote);
    return evaluated;
  }

  private async sendEvaluation(
    evidence: SharedEvidence,
    { action, comment, reasons }: EvaluationRequest,
  ): Promise<Evidence | undefined> {
    const isVoting = this.votes.has(evidence.id);
    try {
      const evaluated = recordOf(
        await this.evidences.toggleApproveEvidence(evidence.id, action, comment, reasons),
      );
      // A colleague may have given stars that are unknown here, and that a later change would take away.
      if (!isVoting) evidence.replace({ ...evidence.record(), vote: evaluated.vote });
      return evaluated;
    } catch (error) {
      await this.read(evidence).catch(() => undefined);
      if (!evidence.verdict() || !evidence.isOpen()) throw error;
      const present = evidence.record();
      if (evidence.verdict() !== verdictWith(action, reasons)) return undefined;
      if (!comment && !reasons.length) return present;
      // Words that were refused are not those that are there.
      const { lastComment } = present;
      const isOwn = lastComment?.action === action && sameId(lastComment.userId, this.session.user()?.id);
      return isOwn && !isRefusal(error) ? present : undefined;
    }
  }
}
