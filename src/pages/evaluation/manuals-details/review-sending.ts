import { computed, inject } from '@angular/core';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { Action } from '@/util/failure/action';
import { StoreExecution } from '@/util/manuals/execution/store-execution';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

/** How an evaluator ends the review and gives the work back to the store, which ends the page. A field of that page. */
export class ReviewSending {
  private readonly destinations = inject(DestinationsService);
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

  /** Only the task on display is looked at; the server answers for the others. */
  async sendManualToStore(): Promise<void> {
    if (this.execution.task()?.newest()?.status.code === 'AA') {
      return this.notice.feedbackByKey('Ops!', 'common.finish_review');
    }
    await this.sending.run(
      () => this.confirmAndSend(),
      (error) => void this.execution.leaveWithError(error, () => this.destinations.goBackToHomePage()),
    );
  }

  private async confirmAndSend(): Promise<void> {
    const { manual, storeId } = this.execution;
    const question = {
      title: 'common.send_review_to_store',
      cancel: 'common.return',
      confirm: 'common.send',
    };
    if (!(await this.question.confirm(question))) return;
    await this.notice.whileLoading(() => this.manuals.sendManualToStore(manual.id, storeId));
    this.tracking.action('Avaliador enviou manual');
    await this.page.close();
    this.notice.feedbackByKey('common.congratulations', 'common.review_sent', 'success');
  }
}
