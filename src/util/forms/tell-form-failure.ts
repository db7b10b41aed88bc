import { ServerError } from '@/http-service/server-error';
import type { NoticeService } from '@/util/notice/notice.service';

/** The notice of a failed request about a store's sheets: the server's own words where it refuses. */
export function tellFormFailure(notice: NoticeService, error: unknown): void {
  if (error instanceof ServerError && error.status === 406) {
    notice.showFeedback(
      'Ops!',
      error.message || 'Checklist não pode ser respondido neste momento!',
      'warning',
    );
  } else {
    notice.showError();
  }
}
