import { inject } from '@angular/core';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';

/** What a home does with a failed load; called while the home is created. */
export function reportsAs(text: string): (error: unknown) => Promise<void> {
  const failure = inject(FailureService);
  const notice = inject(NoticeService);
  return (error) => failure.report(error, () => notice.feedbackByKey('common.oops', text));
}
