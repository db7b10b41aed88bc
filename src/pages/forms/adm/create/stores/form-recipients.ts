import { inject, signal } from '@angular/core';
import { FormsEnum } from '@/Enums/forms.enum';
import { recordOf } from '@/http-service/record-of';
import type { FormDetail } from '@/interfaces/forms/checklist-form';
import { FormsCreateService } from '@/providers/forms/forms-create.service';
import { NoticeService } from '@/util/notice/notice.service';
import { RecipientChoice } from '@/util/stores/recipient-choice';
import type { SavedRecipients } from '@/util/stores/recipient-options';
import type { EditedForm } from '../edited-form';

/** The stores that answer the form, and whether they see it. */
export class FormRecipients {
  private readonly forms = inject(FormsCreateService);
  private readonly notice = inject(NoticeService);
  private saved: SavedRecipients | null = null;

  readonly choice = new RecipientChoice({
    readsSaved: 'together-as-list',
    saved: () => this.saved,
    onGroupFailure: () => this.tellLoadFailure(),
    // A new form asks again at the next entry into the step, without a word.
    onLoadFailure: () => this.saved && this.tellLoadFailure(),
  });
  /** Head office answers for the stores. */
  readonly blockShowStore = signal(false);
  /** As the server has it. */
  private isBlocked = false;

  constructor(private readonly form: EditedForm) {}

  fill({ stores, view_store }: FormDetail): Promise<void> {
    this.isBlocked = String(view_store) === '0';
    this.blockShowStore.set(this.isBlocked);
    this.saved = { stores: stores.map(({ storeId, storeName }) => ({ id: storeId, nm_store: storeName })) };
    return this.choice.getGroups();
  }

  hasStoresSelected(): boolean {
    return this.choice.countCheckedStores() > 0;
  }

  /** False when something keeps them from being saved, which is told. */
  check(): boolean {
    if (this.hasStoresSelected()) return true;
    if (this.saved && !this.choice.isLoaded()) this.tellLoadFailure();
    else {
      const missing = 'Favor selecionar pelo menos uma loja antes de continuar';
      this.notice.showFeedback('Aviso', missing, 'warning');
    }
    return false;
  }

  async saveStores({ saveButton }: { saveButton: boolean }): Promise<boolean> {
    if (!this.check()) return false;
    if ((saveButton || this.isUnsent()) && !(await this.form.change(() => this.send()))) return false;
    if (saveButton) this.notice.showFeedback('Sucesso!', 'Lojas adicionadas com sucesso', 'success');
    return true;
  }

  async send(): Promise<void> {
    const isBlocked = this.blockShowStore();
    const { storedId } = this.form;
    // Once a colleague has activated the form, a store that is missing here would lose its answers.
    const { status } = recordOf(await this.forms.get(storedId));
    if (status !== FormsEnum.ACTIVE) this.choice.confirm();
    if (!this.isUnsent()) return;
    await this.choice.send(({ stores }) => this.forms.saveStores(storedId, stores, isBlocked ? 0 : 1));
    this.isBlocked = isBlocked;
  }

  tellLoadFailure(): void {
    this.notice.showFeedback('Ops!', 'Erro ao carregar lojas, tente mais tarde!', 'error');
  }

  private isUnsent(): boolean {
    return this.choice.isUnsent() || this.blockShowStore() !== this.isBlocked;
  }
}
