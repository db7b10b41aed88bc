import { inject } from '@angular/core';
import { watchShown } from '@/util/lifetime/while-shown';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';

/**
 * The `onFailure` of a load without which a page is of no use, made while the page is: it shows the error notice, or
 * what `tell` shows in its place, and closes the page, unless the user has gone on meanwhile. Of several loads that
 * share it, only the first to fail is heard.
 */
export function tellAndLeave(tell?: (error: unknown) => void): (error: unknown) => void {
  const notice = inject(NoticeService);
  const page = inject(PageRef);
  const isShown = watchShown();
  let isLeaving = false;
  return (error) => {
    if (isLeaving) return;
    if (tell) tell(error);
    else notice.showError();
    if (!isShown()) return;
    isLeaving = true;
    void page.close().finally(() => (isLeaving = false));
  };
}
