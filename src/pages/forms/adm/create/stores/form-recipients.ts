/*
 * Keeps the picked stores and the switch that hides the form from them in step with the stored
 * form, and sends both in one request. Reading goes through savedIn, which takes stores and switch
 * from the same answer, whether load or refresh asked for it. Saving goes through check and
 * isUnsent to send, so an unchanged form costs no request, and a change to either half sends both.
 */
import { inject, signal } from '@angular/core';
import { FormsEnum } from '@/Enums/forms.enum';
import type { FormDetail } from '@/interfaces/forms/checklist-form';
import { FormsCreateService } from '@/providers/forms/forms-create.service';
import { EditedRecord } from '@/util/edited-record/edited-record';
import { NoticeService } from '@/util/notice/notice.service';
import { RecipientChoice } from '@/util/stores/recipient-choice';
import type { SavedRecipients } from '@/util/stores/recipient-options';
import type { EditedForm, ReadForm } from '../edited-form';

/** The stores that answer the form, and whether they see it. */
export class FormRecipients {
  private readonly forms = inject(FormsCreateService);
  private readonly notice = inject(NoticeService);
  /** For the first load, with which the page reads the form, too. */
  private readOpened?: ReadForm;

  readonly choice = new RecipientChoice({
    readsSaved: 'together-as-list',
    // During load the page's own reading of the form is used; at other times, with readOpened
    // unset, the form is read anew.
    saved: () => this.savedIn(this.readOpened?.() ?? this.form.read()),
    onGroupFailure: () => this.tellLoadFailure(),
    // A new form asks again at the next entry into the step, without a word.
    onLoadFailure: () => this.form.isEditMode() && this.tellLoadFailure(),
  });
  /** Head office answers for the stores. */
  readonly blockShowStore = signal(false);
  private readonly record = new EditedRecord(this.blockShowStore);

  constructor(private readonly form: EditedForm) {}

  async load(read: ReadForm): Promise<void> {
    this.readOpened = read;
    await this.choice.getGroups();
    // Dropped once the groups are done, so that a later call of saved gets a fresh reading and not
    // the one from opening.
    this.readOpened = undefined;
  }

  /** The step is being shown. */
  refresh(read: ReadForm): Promise<void> {
    return this.choice.refresh(() => this.savedIn(read()));
  }

  hasStoresSelected(): boolean {
    return this.choice.countCheckedStores() > 0;
  }

  /** False when something keeps them from being saved, which is told. */
  check(): boolean {
    if (this.hasStoresSelected()) return true;
    // An empty choice in edit mode may just mean that the stored stores have not come; asking the
    // user to pick one would mislead then.
    if (this.form.isEditMode() && !this.choice.isLoaded()) this.tellLoadFailure();
    else {
      const missing = 'Favor selecionar pelo menos uma loja antes de continuar';
      this.notice.showFeedback('Aviso', missing, 'warning');
    }
    return false;
  }

  async saveStores({ saveButton }: { saveButton: boolean }): Promise<boolean> {
    if (!this.check()) return false;
    // The check for changes runs at each call of save, not once beforehand. With nothing to send
    // it yields true, which counts as saved.
    const save = async () => !this.isUnsent() || this.form.change(() => this.send());
    if (!saveButton) return save();
    const isSaved = await this.choice.insist(save);
    if (isSaved) this.notice.showFeedback('Sucesso!', 'Lojas adicionadas com sucesso', 'success');
    return isSaved;
  }

  async send(): Promise<void> {
    await this.choice.follow();
    // Asked again after the wait, because the choice may have changed while follow ran.
    if (!this.isUnsent()) return;
    // The two sends are nested around one request, so the switch and the stores share its outcome.
    // A switch that is on goes out as 0, one that is off as 1.
    await this.record.send(() =>
      this.choice.send(({ stores }) =>
        this.forms.saveStores(this.form.storedId, stores, this.blockShowStore() ? 0 : 1),
      ),
    );
  }

  tellLoadFailure(): void {
    this.notice.showFeedback('Ops!', 'Erro ao carregar lojas, tente mais tarde!', 'error');
  }

  private isUnsent(): boolean {
    return this.choice.isUnsent() || this.record.isUnsent();
  }

  private async savedIn(form: Promise<FormDetail>): Promise<SavedRecipients> {
    const { status, stores, view_store } = await form;
    // Compared as text, so that the number 0 and the text '0' both turn the switch on. This
    // mirrors the 0 that send passes.
    this.record.follow([this.blockShowStore, String(view_store) === '0']);
    return {
      stage: status === FormsEnum.ACTIVE ? 'running' : 'draft',
      stores: stores.map(({ storeId, storeName }) => ({ id: storeId, nm_store: storeName })),
    };
  }
}
