/*
 * Takes an evaluator's verdict on an answer from the press to the updated status. A verdict that
 * differs from the present one is first confirmed against what the server has; then a plain
 * approval is sent directly, while other verdicts go through the dialog with reasons. On both ways
 * the evidence takes the new evaluation and the execution refreshes its statuses after it. The
 * lists of reasons should be loaded through getReasons beforehand, because they decide which way
 * an approval takes. The fields call inject, so an instance can be created only in an injection
 * context.
 */
import { computed, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { recordOf } from '@/http-service/record-of';
import type { EvaluationAction, EvaluationReason } from '@/interfaces/evaluation/reasons';
import type { Evidence } from '@/interfaces/manuals/evidence';
import { EvaluationReasonService } from '@/providers/evaluation/evaluation-reason.service';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { vibrate } from '@/util/device/vibration';
import { EvaluationStepsService } from '@/util/evaluation/evaluation-steps.service';
import type { SharedEvidence } from '@/util/evaluation/shared-evidence';
import { type Verdict, VERDICTS } from '@/util/evaluation/verdict';
import { Action } from '@/util/failure/action';
import { storedAddress } from '@/util/file/file-names';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { StoreExecution } from '@/util/manuals/execution/store-execution';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';

/** An approval shows this long (milliseconds) behind the loading notice. */
const PAUSE = 1000;

/** How an evaluator approves or rejects a task's newest answer, or thinks better of it. A field of the page. */
export class EvidenceEvaluation {
  private readonly catalogue = inject(EvaluationReasonService);
  private readonly execution = inject(StoreExecution);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly session = inject(SessionService);
  private readonly steps = inject(EvaluationStepsService);
  private readonly storage = inject(StorageService);
  private readonly translate = inject(TranslateService);
  private readonly lifetime = new Lifetime();
  private readonly evaluating = new Action();

  /**
   * Each action has its own load, so a failure of one list leaves the other usable.
   */
  private readonly approvalReasons = this.reasonsFor('AP');
  private readonly rejectionReasons = this.reasonsFor('RP');

  /**
   * The page asks this too when it decides whether leaving needs a question.
   */
  readonly isOffered = computed(
    () =>
      this.session.hasPermission('evaluate_manual') &&
      this.execution.isUnderReview() &&
      !this.execution.blockAvaliation(),
  );

  getReasons(): void {
    void this.approvalReasons.reload();
    void this.rejectionReasons.reload();
  }

  /** The verdict that the answer has already does nothing. */
  async toggleEvaluateEvidence(evidence: SharedEvidence, verdict: Verdict): Promise<void> {
    if (evidence.verdict() === verdict) return;
    await this.evaluating.run(async () => {
      // A first verdict goes straight on. Only an answer that has one already, say a rejection
      // that is to become an approval, passes through confirmChange.
      if (!evidence.verdict() || (await this.confirmChange(evidence, verdict)))
        await this.callFunctionEvaluateEvidence(evidence, verdict);
    });
  }

  /** Without reasons for a reservation there is one kind of approval, and the dialog gives it. */
  private async callFunctionEvaluateEvidence(evidence: SharedEvidence, verdict: Verdict): Promise<void> {
    // Rejection and reservation always open the dialog. A plain approval does so only when no
    // approval reasons are held, which includes a list not loaded yet: with 2 reasons it asks for
    // confirmation, with 0 it opens the dialog.
    if (verdict !== VERDICTS.approved || !this.approvalReasons.value()?.length) {
      await this.openModalApproveWithReasons(verdict.action, evidence);
    } else if (await this.confirmApproval()) {
      await this.sendToApproval(evidence);
    }
  }

  /** The question names the evaluation that the server has: a colleague may have changed it, or taken it back. */
  private async confirmChange(evidence: SharedEvidence, verdict: Verdict): Promise<boolean> {
    await this.notice.whileLoading(() => this.steps.read(evidence));
    // Reading takes time, in which the answer may have closed or the page may have gone. Either
    // way the change is dropped without a question.
    if (!evidence.isOpen() || this.lifetime.hasEnded) return false;
    const present = evidence.verdict();
    // Two cases need no question. If the evaluation was taken back, the result is true and the
    // verdict is given like a first one; if the server already has the wanted verdict, it is false
    // and nothing is left to do.
    if (!present || present === verdict) return !present;
    return (await this.steps.confirmChange(evidence, verdict)) && !this.lifetime.hasEnded;
  }

  private async confirmApproval(): Promise<boolean> {
    if (await this.storage.getDoNotShowApprovalConfirmation()) return true;
    const { translate } = this;
    // The box starts ticked and this variable follows it: one press makes it false, a second one
    // true again. The dialog's answer is read only for the button.
    let doNotShow = true;
    const answer = await this.notice.ask({
      title: translate.instant('common.confirm_approval'),
      enableBackdropDismiss: false,
      inputs: [
        {
          name: 'doNotShow',
          type: 'checkbox',
          label: translate.instant('common.not_show_again'),
          checked: doNotShow,
          handler: () => (doNotShow = !doNotShow),
        },
      ],
      buttons: [
        { text: translate.instant('common.cancel'), value: 'back', role: 'cancel' },
        { text: translate.instant('common.confirm'), value: 'confirm' },
      ],
    });
    // Anything but the confirm button counts as a no, and then the tick is not stored either.
    if (answer?.button.value !== 'confirm') return false;
    if (doNotShow) await this.storage.setDoNotShowApprovalConfirmation();
    return true;
  }

  private async sendToApproval(evidence: SharedEvidence): Promise<void> {
    // The evidence takes the evaluation before the statuses are refreshed, so the refresh already
    // finds it. The returned wait is what makes the pause.
    const show = (evaluated: Evidence) => {
      evidence.takeEvaluation(evaluated);
      this.execution.refreshStatuses();
      return this.lifetime.wait(PAUSE);
    };
    await this.steps.evaluate(evidence, { action: 'AP', comment: null, reasons: [] }, { show });
  }

  private async openModalApproveWithReasons(
    action: EvaluationAction,
    evidence: SharedEvidence,
  ): Promise<void> {
    vibrate();
    const result = await this.navigation.openDialog(
      'ApproveWithReasonsModal',
      {
        action,
        evidence,
        evidenceId: evidence.id,
        photo: evidence.record().image,
        reasons: (action === 'AP' ? this.approvalReasons : this.rejectionReasons).value() ?? [],
        hasPermissionFiveStars: this.session.hasPermission('five-stars') && evidence.isPhoto(),
      },
      { backdropDismiss: false },
    );
    // Closed without a result, the dialog has changed nothing here.
    if (!result) return;
    // The address of a new photo goes before the image in the result, which is used when there is
    // no new photo or no address for it.
    const image = storedAddress(result.newPhoto?.path) ?? result.evidence.image;
    evidence.takeEvaluation({ ...result.evidence, image });
    this.execution.refreshStatuses();
  }

  /** A list that cannot be read stays as it was, and the session too. */
  private reasonsFor(action: EvaluationAction): LatestLoad<readonly EvaluationReason[]> {
    return new LatestLoad(() => this.catalogue.getEvaluationReasons(action).then(recordOf), {
      // Once the lifetime has ended, the first operand is true and no notice appears over whatever
      // page comes next.
      onFailure: () => this.lifetime.hasEnded || this.notice.showError(),
    });
  }
}
