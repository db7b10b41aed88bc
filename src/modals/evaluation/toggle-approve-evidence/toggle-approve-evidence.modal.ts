/*
 * Approves or rejects one photo, with an optional comment and drawing kept in a draft. The action
 * selects the texts and goes to the server with the comment. Sending passes through the draft,
 * which gets the evaluating request as a function to call. Leaving takes a confirmed question
 * first, and the device's back button is given a handler that does nothing.
 */
import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ComposerComponent } from '@/components/conversation/composer/composer.component';
import { EvaluatedPhotoComponent } from '@/components/evaluation/evaluated-photo/evaluated-photo.component';
import { recordOf } from '@/http-service/record-of';
import type { EvaluationResult } from '@/interfaces/evaluation/evaluation-request';
import type { EvaluationAction } from '@/interfaces/evaluation/reasons';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { EvaluationDraft } from '@/util/evaluation/evaluation-draft';
import { onBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { PlatformService } from '@/util/platform/platform.service';
import { SpeechRecognitionService } from '@/util/speech/speech-recognition.service';

/**
 * Keyed by the action. `texts` tests for these keys before it reads them, so an action added to
 * the type needs an entry here to have any texts.
 */
const TEXTS = {
  AP: {
    title: 'common.approve_photo',
    hint: 'common.approval_feedback',
    exit: 'common.exit_without_approve',
  },
  RP: { title: 'common.reject_photo', hint: 'common.rejection_feedback', exit: 'common.exit_without_reject' },
} as const;

/** Approves or rejects a photo with a comment and a drawing, without reasons or stars. */
@Component({
  selector: 'modal-toggle-approve-evidence',
  imports: [ComposerComponent, DialogFrame, EvaluatedPhotoComponent, TranslatePipe],
  templateUrl: './toggle-approve-evidence.modal.html',
  styleUrl: './toggle-approve-evidence.modal.scss',
})
export class ToggleApproveEvidenceModal implements OnInit {
  readonly action = input.required<EvaluationAction>();
  readonly evidenceId = input.required<number>();
  readonly photo = input.required<string>();

  readonly dialog = inject<DialogRef<EvaluationResult>>(DialogRef);
  private readonly evidences = inject(EvidencesService);
  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);
  private readonly question = inject(QuestionService);
  private readonly speech = inject(SpeechRecognitionService);
  /**
   * Takes the `photo` signal and not its value, since a required input has none yet during
   * construction.
   */
  protected readonly draft = new EvaluationDraft(this.photo);

  /** None for an action that is neither, which can only be left. */
  protected readonly texts = computed(() => (this.action() in TEXTS ? TEXTS[this.action()] : undefined));

  constructor() {
    // Only the cross leaves, after its question.
    onBackButton(() => undefined);
  }

  ngOnInit(): void {
    // Only the app asks about speech permission. The answer is not used here, and a failure is
    // merely logged, so it cannot keep the dialog from opening.
    if (this.platform.isApp) this.speech.hasPermission().catch(console.debug);
  }

  protected send(): Promise<void> {
    // A function and not a started request: the comment is read, and the request made, when
    // `whileLoading` calls it.
    const evaluate = () =>
      this.evidences.toggleApproveEvidence(this.evidenceId(), this.action(), this.draft.commentText());
    // The loading notice spans the request, and `recordOf` then unwraps the answer, so that the
    // draft receives the evaluation result itself. A failed request skips the unwrapping and
    // reaches the draft as a rejected promise.
    return this.draft.send(this.evidenceId(), () => this.notice.whileLoading(evaluate).then(recordOf));
  }

  protected async closeModal(): Promise<void> {
    const title = this.texts()?.exit ?? '';
    // Declining the question leaves the dialog open with its draft untouched. After a confirmation
    // the draft does the closing, not `dialog` directly.
    if (await this.question.confirm({ title, cancel: 'common.return', confirm: 'common.exit' })) {
      await this.draft.close();
    }
  }
}
