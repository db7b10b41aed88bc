import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import {
  ReasonFieldComponent,
  reasonText,
} from '@/components/evaluation/reason-field/reason-field.component';
import { CheckSquareIcon } from '@/icons/icons/check-square.icon';
import type { NotApplyReason } from '@/interfaces/evaluation/reasons';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';

interface Result {
  /** 1 after a save. */
  readonly notApplyCreated?: number;
  /** The user wants the reason deleted, which is for the opener to do. */
  readonly delete?: true;
}

/** Adds or changes a reason that a store can give why a task does not apply to it. */
@Component({
  selector: 'modal-new-not-apply',
  imports: [CheckSquareIcon, DialogFrame, IonIcon, ReasonFieldComponent, TranslatePipe],
  templateUrl: './new-not-apply.modal.html',
  styles: 'pm-dialog { --dialog-width: 478px; --dialog-heading-case: uppercase }',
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
  private readonly saving = new Action({ coversScreen: true, onFailure: () => this.notice.showError() });

  protected readonly isWeb = inject(PlatformService).isWeb;

  private readonly name = linkedSignal(() => this.notApply()?.name ?? '');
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

  protected async saveAndClose(submit: Event): Promise<void> {
    submit.preventDefault();
    const reason = this.notApply();
    const isSaved = await this.saving.run(() =>
      reason
        ? this.evidences.editReasonsNotApply(this.companyId(), reason.id, this.name())
        : this.evidences.addReasonsNotApply(this.companyId(), this.name()),
    );
    if (!isSaved) return;
    void this.dialog.close({ notApplyCreated: 1 });
    this.notice.showSuccess(
      reason ? 'common.reason_successfully_edited' : 'common.reason_registered_successfully',
    );
  }
}
