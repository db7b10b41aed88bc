/*
 * Edits the text and the percentage of one evaluation reason, new or existing, and writes them to
 * the server. Both inputs live in one writable signal, `typed`, on which the form and its rules
 * are built; `weight` is the number read from the percentage text. Saving goes through `saving`
 * and `writing`, which receive the write together with a check of whether it is already stored. An
 * edit first reads the list again, to bring the fields up to date before they are sent. The result
 * tells the opener whether something was saved or a deletion is wanted.
 */
import { Component, computed, inject, input, linkedSignal, type OnInit } from '@angular/core';
import { disabled, form, FormField, maxLength, validate } from '@angular/forms/signals';
import { TranslatePipe } from '@ngx-translate/core';
import { ClueBoxModalComponent } from '@/components/clue-box-modal/clue-box-modal.component';
import { ReasonDialogComponent } from '@/components/evaluation/reason-dialog/reason-dialog.component';
import {
  ReasonFieldComponent,
  reasonText,
} from '@/components/evaluation/reason-field/reason-field.component';
import { PercentageMaskDirective } from '@/directives/percentage-mask.directive';
import { recordOf } from '@/http-service/record-of';
import {
  type EvaluationAction,
  type EvaluationReason,
  REJECTION_WEIGHT,
} from '@/interfaces/evaluation/reasons';
import { EvaluationReasonService } from '@/providers/evaluation/evaluation-reason.service';
import { EditedRecord } from '@/util/edited-record/edited-record';
import { Action } from '@/util/failure/action';
import { SingleWrite } from '@/util/failure/single-write';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';

/**
 * Each way out of this dialog sets one of the two: leaving gives a `reasonsCreated` of 0, saving
 * gives 1, and a wish to delete sets `delete` alone.
 */
interface Result {
  /** 1 after a save. */
  readonly reasonsCreated?: number;
  /** The user wants the reason deleted, which is for the opener to do. */
  readonly delete?: true;
}

const TEXTS = {
  AP: {
    title: 'common.reasons_for_approval_with_reservation',
    textBoxClue: 'common.percentage_deducted_from_evaluation',
  },
  RP: { title: 'common.disapproval_reasons', textBoxClue: 'common.not_possible_change_percente_disapproval' },
};

/** Adds or changes a reason for approving with reservation, or for rejecting. */
@Component({
  selector: 'modal-new-evaluation-reason',
  imports: [
    ClueBoxModalComponent,
    FormField,
    PercentageMaskDirective,
    ReasonDialogComponent,
    ReasonFieldComponent,
    TranslatePipe,
  ],
  templateUrl: './new-evaluation-reason.modal.html',
  styleUrl: './new-evaluation-reason.modal.scss',
})
export class NewEvaluationReasonModal implements OnInit {
  readonly type = input.required<EvaluationAction>();
  /** The one to change. */
  readonly reason = input<EvaluationReason>();
  /** All of the same type: no two have the same text. */
  readonly reasons = input.required<readonly EvaluationReason[]>();
  readonly dialog = inject<DialogRef<Result>>(DialogRef);

  private readonly evaluationReasons = inject(EvaluationReasonService);
  private readonly notice = inject(NoticeService);
  private readonly edited = new EditedRecord();
  private readonly writing = new SingleWrite();
  private readonly saving = new Action({ coversScreen: true, onFailure: () => this.notice.showError() });

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly texts = computed(() => TEXTS[this.type()]);

  /**
   * Filled from the inputs and then overwritten by the form. If `type` or `reason` changes, it is
   * computed anew and what was typed is lost. A stored weight of -10 becomes "-10%", a new
   * approval reason starts with an empty percentage, and a rejection gets the fixed weight.
   */
  private readonly typed = linkedSignal(() => {
    const weight = this.type() === 'RP' ? REJECTION_WEIGHT : this.reason()?.weight;
    return { description: this.reason()?.description ?? '', inputWeight: weight == null ? '' : `${weight}%` };
  });
  /**
   * `parseInt` stops at the percent sign, so "-15%" gives -15. An empty field or a lone minus
   * gives NaN.
   */
  protected readonly weight = computed(() => parseInt(this.typed().inputWeight, 10));
  protected readonly fields = form(this.typed, ({ description, inputWeight }) => {
    // The reason being changed is left out by its id, as otherwise its own unchanged text would
    // count as a duplicate. For a new reason there is no id to match, and all the others stay in
    // the comparison.
    reasonText(description, () =>
      this.reasons()
        .filter(({ id }) => id !== this.reason()?.id)
        .map((other) => other.description),
    );
    // A disabled field is not validated. That matters here, since the fixed weight of a rejection
    // would fail the check below, whose lower bound is exclusive.
    disabled(inputWeight, { when: () => this.type() === 'RP' });
    // Four characters: the minus, two digits and the percent sign.
    maxLength(inputWeight, '-99%'.length);
    // Both bounds are exclusive, so 0 is refused, and so is the full weight of a rejection. NaN
    // fails both comparisons, which makes an empty percentage invalid too.
    validate(inputWeight, () =>
      this.weight() < 0 && this.weight() > REJECTION_WEIGHT ? null : { kind: 'weight' },
    );
  });
  protected readonly itsValid = computed(() => this.fields().valid());

  ngOnInit(): void {
    // Registers the value signals of the two fields, the same ones that `edit` later pairs with
    // the stored values. It waits for this hook because the form's values come from inputs.
    this.edited.add(this.fields.description().value, this.fields.inputWeight().value);
  }

  protected closeModal(): void {
    void this.dialog.close({ reasonsCreated: 0 });
  }

  protected deleteReasonModal(): void {
    void this.dialog.close({ delete: true });
  }

  protected async saveAndClose(): Promise<void> {
    const reason = this.reason();
    // Reads the fields when it is called and not beforehand, because `edit` may have brought them
    // up to date after the save began. The type is compared as well, since `readAll` does not ask
    // for one type.
    const isStored = async () => {
      const [type, { description }, weight] = [this.type(), this.typed(), this.weight()];
      return (await this.readAll()).some(
        (other) => other.type === type && other.description === description && other.weight === weight,
      );
    };
    const isSaved = await this.saving.run(() =>
      this.writing.send(() => (reason ? this.edit(reason) : this.create()), isStored),
    );
    // After a failure the dialog stays open with the fields as they are, so the user can try
    // again.
    if (!isSaved) return;
    void this.dialog.close({ reasonsCreated: 1 });
    this.notice.showSuccess(
      reason ? 'common.reason_successfully_edited' : 'common.reason_registered_successfully',
    );
  }

  private create(): Promise<unknown> {
    return this.evaluationReasons.createEvaluationReason(
      this.type(),
      this.typed().description,
      this.weight(),
    );
  }

  /** The text and the discount go out together, and a colleague may have changed the other one. */
  private async edit({ id }: EvaluationReason): Promise<void> {
    // Read just before the write, so that the comparison is with the present state of the server.
    // If the reason is no longer listed, the fields go out as they stand.
    const stored = (await this.readAll()).find((reason) => reason.id === id);
    if (stored) {
      this.edited.follow([this.fields.description().value, stored.description]);
      // The percent sign is added to match the field's own text: a stored -20 is handed over as
      // "-20%".
      this.edited.follow([this.fields.inputWeight().value, `${stored.weight}%`]);
    }
    // Text and weight are read only now, after `follow` has had both fields. Reading them earlier
    // would send values from before the update.
    await this.evaluationReasons.editEvaluationReason(id, this.typed().description, this.weight());
  }

  private async readAll(): Promise<readonly EvaluationReason[]> {
    return recordOf(await this.evaluationReasons.getEvaluationReasonsAdmin());
  }
}
