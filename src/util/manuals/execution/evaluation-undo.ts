import { inject } from '@angular/core';
import { RolesEnum } from '@/Enums/roles.enum';
import { recordOf } from '@/http-service/record-of';
import type { Evidence } from '@/interfaces/manuals/evidence';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { SessionService } from '@/providers/session/session.service';
import { vibrate } from '@/util/device/vibration';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { StoreExecution } from './store-execution';
import type { StoreTask } from './store-task';

/** The answer shows this long (milliseconds) behind the loading notice. */
const PAUSE = 1000;

/** The menu with which an evaluator takes back the evaluation of a task's newest answer. A field of the page. */
export class EvaluationUndo {
  private readonly evidences = inject(EvidencesService);
  private readonly execution = inject(StoreExecution);
  private readonly session = inject(SessionService);
  private readonly sheets = inject(OptionSheetService);
  private readonly lifetime = new Lifetime();
  private readonly undoing = new Action({ coversScreen: true });

  isOffered(task: StoreTask): boolean {
    const { session, execution } = this;
    if (!task.isEvaluated() || !session.hasPermission('evaluate_manual') || execution.blockAvaliation())
      return false;
    const isAdm = session.hasRole(RolesEnum.ADM, RolesEnum.SUPERADM);
    if (execution.isUnderReview()) return isAdm || session.hasRole(RolesEnum.APROVADOR);
    return isAdm && execution.statusCode() === 'AT';
  }

  async confirm(task: StoreTask): Promise<void> {
    const answer = task.newest();
    if (!answer) return;
    vibrate();
    const undo = {
      text: answer.status.code === 'RP' ? 'common.undo_rejection' : 'common.undo_approval',
      icon: 'arrow-undo-outline',
      destructive: true,
      handler: () => this.undoing.run(() => this.undo(task, answer)),
    };
    await this.sheets.choose([undo], { cancel: 'common.return' });
  }

  private async undo(task: StoreTask, answer: Evidence): Promise<void> {
    await this.execution.readTask(task);
    // A colleague may have evaluated it otherwise meanwhile, as the page now shows.
    if (task.newest()?.status.code !== answer.status.code) return;
    await this.execution.write(
      task,
      async () => task.replace(recordOf(await this.evidences.undoToggleApproveEvidence(answer.id))),
      () => !task.isEvaluated(),
    );
    await this.lifetime.wait(PAUSE);
  }
}
