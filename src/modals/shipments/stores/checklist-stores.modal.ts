import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { RecipientsComponent } from '@/components/stores/recipients/recipients.component';
import type { ChecklistRecipients, ShipmentStoreEntry } from '@/interfaces/shipments/checklist';
import type { StoreGroup } from '@/interfaces/stores/store-group';
import { ChecklistStoreService } from '@/providers/shipments/checklist-store.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { savedRecipients } from '@/util/shipments/saved-recipients';
import { RecipientChoice } from '@/util/stores/recipient-choice';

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
  readonly dialog = inject<DialogRef<ChecklistRecipients>>(DialogRef);

  private readonly server = inject(ChecklistStoreService);
  private readonly notice = inject(NoticeService);
  private readonly saving = new Action({
    coversScreen: true,
    onFailure: () => this.tellFailure('Não foi possível atualizar a lista de lojas do envio.'),
  });

  protected readonly recipients = new RecipientChoice({
    saved: () => savedRecipients({ groups: this.groups() ?? [], stores: this.stores() }),
    readsSaved: 'one-by-one',
    keepsFailedGroup: true,
    onGroupFailure: () => this.tellFailure('Erro ao carregar os dados, tente novamente mais tarde!'),
    onLoadFailure: () => undefined,
  });
  protected readonly itsValid = computed(() => this.recipients.markedStores().length > 0);

  ngOnInit(): void {
    void this.recipients.getGroups();
  }

  protected async save(): Promise<void> {
    const body = this.recipients.ids();
    if (!(await this.saving.run(() => this.server.save(this.checklistId(), body)))) return;
    void this.dialog.close(body);
    this.notice.showFeedback('Sucesso', 'A lista de lojas do envio foram atualizadas.', 'success');
  }

  private tellFailure(text: string): void {
    this.notice.showFeedback('Ops!', text, 'error');
  }
}
