/*
 * Decides whether the newest evaluation of a task may be taken back, and does so once the user
 * picks the option in a sheet. The undo goes out first, and then the shared execution reads the
 * statuses of the task's space anew.
 */
import { inject } from '@angular/core';
import { RolesEnum } from '@/Enums/roles.enum';
import { SessionService } from '@/providers/session/session.service';
import { vibrate } from '@/util/device/vibration';
import { EvaluationStepsService } from '@/util/evaluation/evaluation-steps.service';
import { SharedEvidence } from '@/util/evaluation/shared-evidence';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { StoreExecution } from './store-execution';
import type { StoreTask } from './store-task';

/** The answer shows this long (milliseconds) behind the loading notice. */
const PAUSE = 1000;

/** The menu with which an evaluator takes back the evaluation of a task's newest answer. A field of the page. */
export class EvaluationUndo {
  private readonly execution = inject(StoreExecution);
  private readonly session = inject(SessionService);
  private readonly sheets = inject(OptionSheetService);
  private readonly steps = inject(EvaluationStepsService);
  private readonly lifetime = new Lifetime();
  private readonly undoing = new Action({ coversScreen: true });

  isOffered(task: StoreTask): boolean {
    const { session, execution } = this;
    if (!task.isEvaluated() || !session.hasPermission('evaluate_manual') || execution.blockAvaliation())
      return false;
    const isAdm = session.hasRole(RolesEnum.ADM, RolesEnum.SUPERADM);
    // Under review, at 'AA' or 'PA', the role APROVADOR is enough; at 'AT' isAdm must hold, and at
    // other codes nothing is offered.
    if (execution.isUnderReview()) return isAdm || session.hasRole(RolesEnum.APROVADOR);
    return isAdm && execution.statusCode() === 'AT';
  }

  async confirm(task: StoreTask): Promise<void> {
    // Without an answer there is no evaluation to take back, so neither buzz nor sheet follows.
    if (!task.newest()) return;
    vibrate();
    const evidence = new SharedEvidence(task, this.execution);
    // A verdict other than 'RP', or none, gives the approval text.
    const undo = {
      text: evidence.verdict()?.action === 'RP' ? 'common.undo_rejection' : 'common.undo_approval',
      icon: 'arrow-undo-outline',
      destructive: true,
      handler: () =>
        this.undoing.run(async () => {
          await this.steps.undo(evidence);
          // Reached after a successful undo. It isn't awaited, so the statuses are read during the
          // pause.
          this.execution.refreshStatuses(task.spaceId);
          await this.lifetime.wait(PAUSE);
        }),
    };
    await this.sheets.choose([undo], { cancel: 'common.return' });
  }
}
