import { Component, computed, inject, input } from '@angular/core';
import type { CommentThread, ThreadEntry } from '@/components/conversation/comments-dialog/comment-thread';
import { CommentsDialogComponent } from '@/components/conversation/comments-dialog/comments-dialog.component';
import type { ApiResponse } from '@/http-service/http.service';
import { recordOf } from '@/http-service/record-of';
import { ServerError } from '@/http-service/server-error';
import type { EvidenceComment } from '@/interfaces/evaluation/evidence-comment';
import type { Manual } from '@/interfaces/manuals/manual';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import { CommentsService } from '@/providers/evaluation/comments.service';
import { AlertService } from '@/util/alert/alert.service';
import { NoticeService } from '@/util/notice/notice.service';

/** In the server's refusal of a thread whose answer no longer exists. */
const DELETED = 'Comentário excluído';

/** What head office and a store say to each other about one answer, or about one task of that store. */
@Component({
  selector: 'modal-comments',
  imports: [CommentsDialogComponent],
  template: '<pm-comments-dialog [thread]="thread()" />',
})
export class CommentsModal {
  /** "evidence" goes with `evidenceId`, "resource" with `resourceId` and `storeId`. */
  readonly getType = input.required<'evidence' | 'resource'>();
  readonly evidenceId = input<number | null>();
  readonly resourceId = input<number | null>();
  readonly storeId = input<number | null>();
  /** The one on the opener's screen; nothing of it is shown. */
  readonly manual = input<Manual>();

  private readonly alerts = inject(AlertService);
  private readonly notice = inject(NoticeService);
  private readonly service = inject(CommentsService);

  /** None where the opener has named none. */
  protected readonly thread = computed((): CommentThread | undefined => {
    const [evidence, resource, store] = [this.evidenceId(), this.resourceId(), this.storeId()];
    if (this.getType() === 'evidence' && evidence) {
      return {
        list: () => this.service.getCommentsEvidence(evidence).then(entriesOf),
        send: (text, photo) => this.service.sendCommentEvidence(evidence, text, photo).then(sentEntry),
        tellListFailure: (error) => this.tellEvidenceFailure(error),
      };
    }
    if (this.getType() === 'resource' && resource && store) {
      return {
        list: () => this.service.getCommentsResource(resource, store).then(entriesOf),
        send: (text, photo) => this.service.sendCommentResource(resource, store, text, photo).then(sentEntry),
      };
    }
    return undefined;
  });

  private tellEvidenceFailure(error: unknown): void {
    if (error instanceof ServerError && error.message.includes(DELETED)) {
      const message = { plain: error.message };
      void this.alerts.notify({ type: TypeNotificationEnum.ALERT, title: 'Ops!', message });
    } else {
      this.notice.showError();
    }
  }
}

function entriesOf(answer: ApiResponse<readonly EvidenceComment[]>): ThreadEntry[] {
  return recordOf(answer).filter(hasContent).map(toEntry);
}

function sentEntry(answer: ApiResponse<EvidenceComment>): ThreadEntry {
  return toEntry(recordOf(answer));
}

/** An evaluation without words is an entry too, with nothing to show. */
function hasContent({ commentType, comment, media }: EvidenceComment): boolean {
  if (commentType === 'text') return comment != null;
  return commentType === 'image' && media?.image != null;
}

function toEntry(record: EvidenceComment): ThreadEntry {
  return {
    authorId: record.userId,
    author: record.userName,
    avatar: record.avatar,
    date: record.dateComment,
    text: record.commentType === 'text' ? record.comment : null,
    isMarkup: true,
    media: record.commentType === 'image' ? record.media : null,
    mark: markOf(record),
  };
}

/** Of a comment that came with an evaluation. */
function markOf({ action, reasons }: EvidenceComment): ThreadEntry['mark'] {
  if (action === 'RP') return { text: 'common.rejected_sing', tone: 'attention' };
  if (action !== 'AP') return undefined;
  return reasons?.length
    ? { text: 'common.approved_with_reservation_sing', tone: 'warning' }
    : { text: 'common.approved_sing', tone: 'success' };
}
