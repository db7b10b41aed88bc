import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** The order of an announcement's results on a phone. */
@Component({
  selector: 'modal-announcements-sort',
  imports: [DialogFrame, TranslatePipe],
  templateUrl: './announcements-sort.modal.html',
})
export class AnnouncementsSortModal {
  /** The order in force. */
  readonly sortBy = input<string | null>();

  readonly dialog = inject<DialogRef<{ readonly sortBy: 'status' | 'name' | null }>>(DialogRef);
}
