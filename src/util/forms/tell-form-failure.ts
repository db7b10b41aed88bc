import { statusOf } from '@/http-service/server-error';
import { reasonOf } from '@/util/failure/reason-of';
import type { NoticeService } from '@/util/notice/notice.service';

/** The notice of a failed request about a store's sheets: the server's own words where it refuses. */
export function tellFormFailure(notice: NoticeService, error: unknown): void {
  if (statusOf(error) === 406) {
    const reason = reasonOf(error, 'Checklist não pode ser respondido neste momento!');
    notice.showFeedback('Ops!', reason, 'warning');
  } else {
    notice.showError();
  }
}
