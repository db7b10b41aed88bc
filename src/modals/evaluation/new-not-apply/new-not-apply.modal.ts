/*
 * Edits the text of one reason for a task not applying, and adds or changes it in the company's
 * catalogue. The name typed is held in a signal under a form that checks it against the other
 * reasons. Saving hands the write, together with a check on the server's list, to `writing`,
 * inside the `saving` action. When that succeeds the dialog closes and a success notice follows;
 * leaving and deleting only close it, with a result for the opener to act on.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { TranslatePipe } from '@ngx-translate/core';
import { ReasonDialogComponent } from '@/components/evaluation/reason-dialog/reason-dialog.component';
import {
  ReasonFieldComponent,
  reasonText,
} from '@/components/evaluation/reason-field/reason-field.component';
import type { NotApplyReason } from '@/interfaces/evaluation/reasons';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { Action } from '@/util/failure/action';
import { SingleWrite } from '@/util/failure/single-write';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';

/**
 * Leaving gives a `notApplyCreated` of 0, which sets it apart from a save; a wish to delete sets
 * `delete` alone.
 */
interface Result {
  /** 1 after a save. */
  readonly notApplyCreated?: number;
  /** The user wants the reason deleted, which is for the opener to do. */
  readonly delete?: true;
}

/** Adds or changes a reason that a store can give why a task does not apply to it. */
@Component({
  selector: 'modal-new-not-apply',
  imports: [ReasonDialogComponent, ReasonFieldComponent, TranslatePipe],
  template: `
    <pm-reason-dialog
      [heading]="'common.not_applicable' | translate"
      [isStored]="!!notApply()"
      [isValid]="itsValid()"
      (onSave)="saveAndClose()"
      (onDelete)="deleteModal()"
      (onClose)="closeModal()"
    >
      <pm-reason-field [field]="field" />
    </pm-reason-dialog>
  `,
})
export class NewNotApplyModal {
  readonly companyId = input.required<number>();
  /** The one to change. */
  readonly notApply = input<NotApplyReason>();
  /** The whole catalogue: no two have the same text. */
  readonly notApplyReasons = input.required<readonly NotApplyReason[]>();
  readonly dialog = inject<DialogRef<Result>>(DialogRef);

  private readonly evidences = inject(EvidencesService);
  private readonly notice = inject(NoticeService);
  private readonly writing = new SingleWrite();
  private readonly saving = new Action({ coversScreen: true, onFailure: () => this.notice.showError() });

  /**
   * Starts with the present name, or empty for a new reason. It is writable for the form, but
   * another `notApply` from the opener replaces what was typed.
   */
  private readonly name = linkedSignal(() => this.notApply()?.name ?? '');
  /**
   * The reason being changed is left out by its id, so that keeping its name is no duplicate. When
   * adding, `notApply` is undefined and the whole catalogue is compared.
   */
  protected readonly field = form(this.name, (name) =>
    reasonText(name, () =>
      this.notApplyReasons()
        .filter(({ id }) => id !== this.notApply()?.id)
        .map((other) => other.name),
    ),
  );
  protected readonly itsValid = computed(() => this.field().valid());

  protected closeModal(): void {
    void this.dialog.close({ notApplyCreated: 0 });
  }

  protected deleteModal(): void {
    void this.dialog.close({ delete: true });
  }

  protected async saveAndClose(): Promise<void> {
    const reason = this.notApply();
    // Taken once, so that the write and the check in `isStored` deal with the same company and the
    // same text, even if the field changes in the meantime.
    const [companyId, name] = [this.companyId(), this.name()];
    const save = () =>
      reason
        ? this.evidences.editReasonsNotApply(companyId, reason.id, name)
        : this.evidences.addReasonsNotApply(companyId, name);
    // Judges by the name alone, as a new reason has no id yet: after adding "Closed", it is true
    // as soon as the company's list holds an entry with exactly that name.
    const isStored = async () => {
      const { data } = await this.evidences.getReasonsNotApplyByCompany(companyId);
      return data.some((other) => other.name === name);
    };
    const isSaved = await this.saving.run(() => this.writing.send(save, isStored));
    // After a failure nothing is closed, and the text stays in the field for another attempt.
    if (!isSaved) return;
    void this.dialog.close({ notApplyCreated: 1 });
    this.notice.showSuccess(
      reason ? 'common.reason_successfully_edited' : 'common.reason_registered_successfully',
    );
  }
}
