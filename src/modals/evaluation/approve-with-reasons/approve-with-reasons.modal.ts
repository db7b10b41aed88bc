/*
 * Collects a verdict on one answer: the chosen reasons, a comment, a drawing and a vote in stars.
 * The action and the list of reasons decide between three forms: rejection, plain approval and
 * approval with reservations. Reasons and typed words unlock the send button, except for a plain
 * approval, which can go out at once. Sending runs through the draft, which calls the evaluating
 * step, and the dialog is closed once the shared evidence is no longer open. A vote too high for
 * the action leads to a question, and can end the dialog without an evaluation.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ComposerComponent } from '@/components/conversation/composer/composer.component';
import { EvaluatedPhotoComponent } from '@/components/evaluation/evaluated-photo/evaluated-photo.component';
import { NotApplicableAnswerComponent } from '@/components/manuals/not-applicable-answer/not-applicable-answer.component';
import { StarChoiceComponent } from '@/components/star-choice/star-choice.component';
import { CheckSquareIcon } from '@/icons/icons/check-square.icon';
import { CheckIcon } from '@/icons/icons/check.icon';
import { CloseBtnIcon } from '@/icons/icons/close-btn.icon';
import { CloseSquareIcon } from '@/icons/icons/close-square.icon';
import { CommentIcon } from '@/icons/icons/comment.icon';
import { StarUnfilledIcon } from '@/icons/icons/star-unfilled.icon';
import type { EvaluationResult } from '@/interfaces/evaluation/evaluation-request';
import {
  type EvaluationAction,
  type EvaluationReason,
  REJECTION_WEIGHT,
} from '@/interfaces/evaluation/reasons';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { EvaluationDraft } from '@/util/evaluation/evaluation-draft';
import { EvaluationStepsService } from '@/util/evaluation/evaluation-steps.service';
import type { SharedEvidence } from '@/util/evaluation/shared-evidence';
import { isTooManyStars, voteAfter } from '@/util/evaluation/verdict';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';

/** An approval keeps at least one percent: only a rejection takes all. */
const LOWEST_TOTAL = -99;

/** Approves an answer, plainly or with reasons that lower its score, or rejects it; with stars, words and a drawing. */
@Component({
  selector: 'modal-approve-with-reasons',
  imports: [
    CheckIcon,
    CheckSquareIcon,
    CloseBtnIcon,
    CloseSquareIcon,
    CommentIcon,
    ComposerComponent,
    DialogFrame,
    EvaluatedPhotoComponent,
    NgTemplateOutlet,
    NotApplicableAnswerComponent,
    StarChoiceComponent,
    StarUnfilledIcon,
    TranslatePipe,
  ],
  templateUrl: './approve-with-reasons.modal.html',
  styleUrl: './approve-with-reasons.modal.scss',
})
export class ApproveWithReasonsModal implements OnInit {
  readonly action = input.required<EvaluationAction>();
  /** It follows what is sent on the way, an undo and the stars, also where the evaluation then fails. */
  readonly evidence = input.required<SharedEvidence>();
  readonly evidenceId = input.required<number>();
  readonly photo = input.required<string>();
  /** Those of the action. An approval without any is a plain one. */
  readonly reasons = input.required<readonly EvaluationReason[]>();
  readonly hasPermissionFiveStars = input.required<boolean>();

  readonly dialog = inject<DialogRef<EvaluationResult>>(DialogRef);
  private readonly notice = inject(NoticeService);
  private readonly steps = inject(EvaluationStepsService);
  protected readonly isWeb = inject(PlatformService).isWeb;
  /**
   * Gets the `photo` signal itself, not its value: a required input cannot be read yet while the
   * fields are being initialised.
   */
  protected readonly draft = new EvaluationDraft(this.photo);

  protected readonly vote = signal(0);
  /** In the order of the list. */
  protected readonly selected = signal<readonly EvaluationReason[]>([]);
  /**
   * Stored and not computed, so whatever changes the comment or the selection has to call
   * `onInputCommentOrSelectReason`. It starts as true because nothing has been typed or selected
   * yet.
   */
  private readonly disableActionButton = signal(true);

  protected readonly isRejection = computed(() => this.action() === 'RP');
  private readonly isPlainApproval = computed(() => !this.isRejection() && !this.reasons().length);
  protected readonly canSend = computed(() => this.isPlainApproval() || !this.disableActionButton());
  /**
   * The weights are negative: reasons of -10 and -25 give -35, and no reasons give 0. A rejection
   * has its fixed weight whatever is selected.
   */
  protected readonly accWeight = computed(() =>
    this.isRejection()
      ? REJECTION_WEIGHT
      : this.selected().reduce((sum, reason) => sum + this.weightOf(reason), 0),
  );
  protected readonly texts = computed(() => {
    if (this.isRejection()) return { title: 'common.reject', send: 'common.reject' };
    if (this.isPlainApproval()) return { title: 'common.approve', send: 'common.approve' };
    return {
      title: 'common.approve_with_reservations',
      send: this.isWeb ? 'common.approve_with_reservation' : 'common.approve',
    };
  });

  ngOnInit(): void {
    // The dialog works on its own copy of the vote, so changing the stars here does not by itself
    // touch the shared evidence. The input is first available in this hook, not in the
    // constructor.
    this.vote.set(this.evidence().vote());
  }

  /**
   * Relies on the vote that `ngOnInit` has copied. An answer may arrive with more stars than this
   * action allows, and then the question comes before the user has touched anything.
   */
  ionViewDidEnter(): void {
    if (this.hasPermissionFiveStars() && this.isTooMany(this.vote()))
      void this.showModalAlertReproveStarInfo();
  }

  /**
   * Each weight is rounded before it is added, so the total is the sum of the rounded numbers.
   * `Math.round` takes halves upwards: -12.5 becomes -12.
   */
  protected weightOf({ weight }: EvaluationReason): number {
    return Math.round(weight);
  }

  /**
   * Selects a reason or, if it is selected already, takes it out. The comparison is by object
   * identity, which holds because the selection is made up of the very objects in `reasons`.
   */
  protected selectReason(reason: EvaluationReason): void {
    const selected = this.selected();
    if (selected.includes(reason)) {
      this.selected.set(selected.filter((other) => other !== reason));
    } else if (!this.isRejection() && this.accWeight() + this.weightOf(reason) < LOWEST_TOTAL) {
      // The selection stays as it was. With -80 selected, a reason of -19 makes -99 and is
      // accepted, while one of -20 would make -100 and is refused. Rejections skip this check, as
      // their weight does not add up.
      this.notice.feedbackByKey('Aviso', 'common.maximum_score_exceeded');
    } else {
      // Filters the whole list instead of appending, which keeps the order: with A, B and C listed
      // and C selected, picking A gives A, C.
      this.selected.set(this.reasons().filter((other) => other === reason || selected.includes(other)));
    }
    this.onInputCommentOrSelectReason();
  }

  /** An emoji from the picker does not come here, and so is no reason by itself. */
  protected onInputCommentOrSelectReason(): void {
    this.disableActionButton.set(!this.draft.commentText() && !this.selected().length);
  }

  /**
   * Stars that are too many are not stored. The question then starts from the vote as it was
   * before the tap.
   */
  protected votePunctuation(stars: number): void {
    if (this.isTooMany(stars)) void this.showModalAlertReproveStarInfo();
    else this.vote.update((vote) => voteAfter(stars, vote));
  }

  protected async send(): Promise<void> {
    // Action, comment and reason ids are fixed before the sending starts, whereas the vote is read
    // when the draft calls the step below.
    const evaluation = {
      action: this.action(),
      comment: this.draft.commentText(),
      reasons: this.selected().map(({ id }) => id),
    };
    await this.draft.send(this.evidenceId(), () =>
      this.steps.evaluate(this.evidence(), evaluation, { vote: this.vote() }),
    );
    // There is nothing left to evaluate, as the page shows by now.
    if (!this.evidence().isOpen()) await this.closeModal();
  }

  protected closeModal(): Promise<void> {
    return this.draft.close();
  }

  private isTooMany(stars: number): boolean {
    return isTooManyStars(stars, this.action());
  }

  /** Whoever insists on the stars does not reject. */
  private async showModalAlertReproveStarInfo(): Promise<void> {
    // The answer to the question becomes the vote and is then checked again. If it is still too
    // high for the action, the dialog closes with nothing sent from here.
    this.vote.set(await this.steps.showModalAlertReproveStar(this.vote()));
    if (this.isTooMany(this.vote())) await this.closeModal();
  }
}
