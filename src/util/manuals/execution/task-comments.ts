import { inject } from '@angular/core';
import type { ApiResponse } from '@/http-service/http.service';
import { recordOf } from '@/http-service/record-of';
import type { CommentSummary } from '@/interfaces/evaluation/evidence-comment';
import { CommentsService } from '@/providers/evaluation/comments.service';
import { Action } from '@/util/failure/action';
import { FailureService } from '@/util/failure/failure.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { StoreExecution } from './store-execution';

interface NamedThreads {
  readonly resourceId?: number | null;
  readonly evidenceId?: number | null;
}

/** Opens the thread of a task or of an answer, and afterwards counts what is still unread. A field of the page. */
export class TaskComments {
  private readonly comments = inject(CommentsService);
  private readonly execution = inject(StoreExecution);
  private readonly failure = inject(FailureService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly lifetime = new Lifetime();
  /** A second tap opens nothing, so nothing is counted after it. */
  private readonly opening = new Action();

  /** Those that a notification names. They need not belong to the space on display. */
  async openNamed({ resourceId, evidenceId }: NamedThreads): Promise<void> {
    if (resourceId) await this.openTask(resourceId);
    if (evidenceId && !this.lifetime.hasEnded) await this.openAnswer(evidenceId);
  }

  async openTask(resourceId: number): Promise<void> {
    const { manual, storeId, resources } = this.execution;
    const open = () =>
      this.navigation.openDialog('CommentsModal', { getType: 'resource', resourceId, storeId, manual });
    if (!(await this.opening.run(open))) return;
    const task = resources().find(({ resource }) => resource.id === resourceId);
    const summary =
      task && (await this.read(() => this.comments.getQuantityCommentsResource(resourceId, storeId)));
    if (!summary) return;
    task.followOwnThread(summary);
    this.execution.recountComments();
  }

  async openAnswer(evidenceId: number): Promise<void> {
    const { manual, resources } = this.execution;
    const open = () =>
      this.navigation.openDialog('CommentsModal', { getType: 'evidence', evidenceId, manual });
    if (!(await this.opening.run(open))) return;
    const task = resources().find(({ evidences }) => evidences().some(({ id }) => id === evidenceId));
    const summary = task && (await this.read(() => this.comments.getQuantityCommentsEvidence(evidenceId)));
    if (!summary) return;
    task.followThread(evidenceId, summary);
    this.execution.recountComments();
  }

  /** A count that cannot be read stays as it was, without a word. */
  private async read(ask: () => Promise<ApiResponse<CommentSummary>>): Promise<CommentSummary | undefined> {
    if (this.lifetime.hasEnded) return undefined;
    try {
      return recordOf(await this.notice.whileLoading(ask));
    } catch (error) {
      await this.failure.report(error, () => undefined);
      return undefined;
    }
  }
}
