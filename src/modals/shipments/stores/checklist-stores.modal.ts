/*
 * Lets the user change which stores receive an existing shipment. The inputs give the first
 * choice, `RecipientChoice` holds the marks while the dialog is open, and saving sends its outcome
 * to the server under the shipment's id. After a successful save the dialog closes with the chosen
 * ids, so that the opener can take them over. A failure shows a notice and leaves the dialog open.
 */
import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { RecipientsComponent } from '@/components/stores/recipients/recipients.component';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistRecipients, ShipmentStoreEntry } from '@/interfaces/shipments/checklist';
import type { StoreGroup } from '@/interfaces/stores/store-group';
import { ChecklistStoreService } from '@/providers/shipments/checklist-store.service';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { savedRecipients } from '@/util/shipments/saved-recipients';
import { RecipientChoice } from '@/util/stores/recipient-choice';
import type { SavedRecipients } from '@/util/stores/recipient-options';

/** Chooses the stores of a shipment outside its wizard, and saves them. */
@Component({
  selector: 'modal-checklists-stores',
  imports: [DialogFrame, RecipientsComponent, TranslatePipe],
  templateUrl: './checklist-stores.modal.html',
  styles: 'pm-dialog { --dialog-width: 760px; --dialog-padding: var(--pm-space-4) }',
})
export class ChecklistStoresModal implements OnInit {
  readonly checklistId = input.required<number>();
  /** Those that the shipment has now, as its stores. */
  readonly groups = input<readonly StoreGroup[]>();
  readonly stores = input.required<readonly ShipmentStoreEntry[]>();
  /**
   * Closes with the recipients' ids after a save.
   */
  readonly dialog = inject<DialogRef<ChecklistRecipients>>(DialogRef);

  private readonly server = inject(ChecklistStoreService);
  private readonly shipments = inject(ChecklistService);
  private readonly notice = inject(NoticeService);
  private readonly saving = new Action({
    coversScreen: true,
    onFailure: () => this.tellFailure('Não foi possível atualizar a lista de lojas do envio.'),
  });

  protected readonly recipients: RecipientChoice = new RecipientChoice({
    // Passed as a function, so that each reading decides anew between the inputs and the server;
    // see `readSaved`.
    saved: () => this.readSaved(),
    readsSaved: 'separately',
    keepsFailedGroup: true,
    onGroupFailure: () => this.tellFailure('Erro ao carregar os dados, tente novamente mais tarde!'),
    // This dialog shows no notice of its own for such a failure.
    onLoadFailure: () => undefined,
  });
  /**
   * Counts marked stores: a choice that comes to no store at all is not valid.
   */
  protected readonly itsValid = computed(() => this.recipients.markedStores().length > 0);

  ngOnInit(): void {
    void this.recipients.getGroups();
  }

  protected async save(): Promise<void> {
    // Wrapped in a function and not called here, because `insist` is given the save to run. The id
    // is read when the outcome is sent.
    const save = () => this.recipients.save((outcome) => this.server.save(this.checklistId(), outcome));
    const isSaved = await this.saving.run(() => this.recipients.insist(save));
    // The notice of the failure has come from `saving`; the marks stay for another try.
    if (!isSaved) return;
    // The ids are read after the save, so the opener receives the choice as it stands then.
    void this.dialog.close(this.recipients.ids());
    this.notice.showFeedback('Sucesso', 'A lista de lojas do envio foram atualizadas.', 'success');
  }

  private async readSaved(): Promise<SavedRecipients> {
    // Once the choice has been loaded, the opener's lists may be out of date, so the shipment is
    // read again from the server.
    if (this.recipients.isLoaded())
      return savedRecipients(recordOf(await this.shipments.get(this.checklistId())));
    // The first reading needs no request, as the opener has passed the stores. Missing groups
    // count as none.
    return savedRecipients({ groups: this.groups() ?? [], stores: this.stores() });
  }

  private tellFailure(text: string): void {
    this.notice.showFeedback('Ops!', text, 'error');
  }
}
