/*
 * Offers a manual's attachments and hands the chosen one to a service, one for opening and one for
 * sharing. Both get the address and the id of the attachment, and neither action closes the
 * dialog, so several files can be handled in turn.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { ManualAttachment } from '@/interfaces/manuals/manual-attachment';
import { CountedPipe } from '@/pipes/counted.pipe';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { ShareService } from '@/util/file/share.service';
import { StoredFileService } from '@/util/file/stored-file.service';
import { HelpersService } from '@/util/helpers/helpers.service';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** The files that belong to a manual, to be saved or shared. */
@Component({
  selector: 'modal-attachments',
  imports: [CountedPipe, DialogFrame, IonIcon, TranslatePipe],
  templateUrl: './attachments.modal.html',
  styleUrl: './attachments.modal.scss',
})
export class AttachmentsModal {
  private readonly files = inject(StoredFileService);
  private readonly sharing = inject(ShareService);

  /**
   * Empty by default, so the dialog also works for an opener that passes no list.
   */
  readonly attachs = input<readonly ManualAttachment[]>([]);
  readonly dialog = inject<DialogRef>(DialogRef);
  protected readonly helpers = inject(HelpersService);

  protected downloadAndViewAttachment({ id, url }: ManualAttachment): void {
    // Not awaited: the click returns at once, and the dialog does not learn how the opening ended.
    void this.files.open(url, id);
  }

  protected shareAttachment({ id, url }: ManualAttachment): void {
    void this.sharing.shareFile(url, id);
  }
}
