import { inject } from '@angular/core';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { FailureService } from './failure.service';

/** The `onFailure` of a load without which a dialog is of no use, made while the dialog is: it tells and closes. */
export function closeOnFailure(): (error: unknown) => Promise<void> {
  const dialog = inject(DialogRef);
  const failure = inject(FailureService);
  const notice = inject(NoticeService);
  return (error) =>
    failure.report(error, () => {
      void dialog.close();
      notice.showError();
    });
}
