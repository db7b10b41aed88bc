import { computed, inject, signal } from '@angular/core';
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

  private readonly storesListInForm = computed(() => this.choice.ids().stores);
  readonly hasStoresSelected = computed(() => this.storesListInForm().length > 0);

  constructor(private readonly form: EditedForm) {}

  /** A form keeps no groups: each group that one of its stores is in counts as chosen. */
  fill({ stores, view_store }: FormDetail): Promise<void> {
    this.blockShowStore.set(String(view_store) === '0');
    this.saved = {
      groups: [...new Set(stores.flatMap(({ groupIds }) => groupIds))].map((id) => ({ id })),
      stores: stores.map(({ storeId }) => ({ id: storeId })),
    };
    return this.choice.getGroups();
  }

  async saveStores({ saveButton }: { saveButton: boolean }): Promise<boolean> {
    if (!this.hasStoresSelected()) {
      this.notice.showFeedback('Aviso', 'Favor selecionar pelo menos uma loja antes de continuar', 'warning');
      return false;
    }
    const isSaved = await this.form.change((formId) =>
      this.forms.saveStores(formId, this.storesListInForm(), this.blockShowStore() ? 0 : 1),
    );
    if (isSaved && saveButton)
      this.notice.showFeedback('Sucesso!', 'Lojas adicionadas com sucesso', 'success');
    return isSaved;
  }

  tellLoadFailure(): void {
    this.notice.showFeedback('Ops!', 'Erro ao carregar lojas, tente mais tarde!', 'error');
  }
}
