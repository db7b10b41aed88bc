import { computed, inject } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { verdictOf } from '@/util/evaluation/verdict';
import { Action } from '@/util/failure/action';
import { StoreExecution } from '@/util/manuals/execution/store-execution';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

/** How an evaluator ends the review and gives the work back to the store, which ends the page. A field of that page. */
export class ReviewSending {
  private readonly execution = inject(StoreExecution);
  private readonly manuals = inject(ManualsService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly question = inject(QuestionService);
  private readonly session = inject(SessionService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly sending = new Action();

  readonly isOffered = computed(
    () =>
      this.session.hasPermission('evaluate_manual') &&
      this.execution.statusCode() === 'PA' &&
      !this.execution.blockAvaliation(),
  );

  async sendManualToStore(): Promise<void> {
    await this.sending.run(async () => {
      if (await this.isPhotoWaiting()) return this.askForReview();
      const question = {
        title: 'common.send_review_to_store',
        cancel: 'common.return',
        confirm: 'common.send',
      };
      if (!(await this.question.confirm(question))) return;
      if (!(await this.notice.whileLoading(() => this.send()))) return this.askForReview();
      this.tracking.action('Avaliador enviou manual');
      await this.page.close();
      this.notice.feedbackByKey('common.congratulations', 'common.review_sent', 'success');
    });
  }

  private askForReview(): void {
    this.notice.feedbackByKey('Ops!', 'common.finish_review');
  }

  /** Only the task on display is looked at; the server answers for the others. */
  private async isPhotoWaiting(): Promise<boolean> {
    const task = this.execution.task();
    const isWaiting = () => task?.newest()?.status.code === 'AA';
    if (!task || !isWaiting()) return false;
    // A colleague may have evaluated it meanwhile.
    await this.notice.whileLoading(() => this.execution.readTask(task));
    return isWaiting();
  }

  /** False when an answer still awaits its evaluation, which is then on display. */
  private async send(): Promise<boolean> {
    const { execution } = this;
    try {
      await this.manuals.sendManualToStore(execution.manual.id, execution.storeId);
      return true;
    } catch (error) {
      // It may have arrived all the same, or a colleague was faster.
      await execution.getManualStatus();
      if (!execution.isUnderReview()) return true;
      if (await this.showWaiting()) return false;
      throw error;
    }
  }

  private async showWaiting(): Promise<boolean> {
    const { execution } = this;
    for (const { id } of execution.spaces()) {
      const tasks = recordOf(await this.manuals.getResources(id));
      if (!tasks.some(({ evidences: [newest] }) => newest && !verdictOf(newest))) continue;
      execution.spaceSelectedId.set(id);
      if (await execution.getResources(id))
        execution.slideSelected.set(execution.resources().findIndex((task) => task.state() === 'waiting'));
      return true;
    }
    return false;
  }
}
