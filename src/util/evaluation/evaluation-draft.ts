import { computed, inject, resource, type Signal, signal } from '@angular/core';
import { statusOf } from '@/http-service/server-error';
import type { EvaluationResult } from '@/interfaces/evaluation/evaluation-request';
import type { Evidence } from '@/interfaces/manuals/evidence';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { Action } from '@/util/failure/action';
import { FailureService } from '@/util/failure/failure.service';
import { HelpersService } from '@/util/helpers/helpers.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';
import { type Question, QuestionService } from '@/util/notice/question.service';

/** How long the keyboard or the emoji get to take their room (milliseconds). */
const SETTLING = 1000;

/** The drawing did not get through, and can go out once more. */
const NOT_STORED: Question = {
  title: 'common.oops',
  message: 'common.drawing_error',
  confirm: 'store.send_again',
};

/** The comment and the drawing of an evaluation, and how its dialog ends. A field of that dialog. */
export class EvaluationDraft {
  private readonly dialog = inject<DialogRef<EvaluationResult>>(DialogRef);
  private readonly evidences = inject(EvidencesService);
  private readonly failure = inject(FailureService);
  private readonly helpers = inject(HelpersService);
  private readonly navigation = inject(NavigationService);
  private readonly question = inject(QuestionService);
  private readonly sending = new Action();

  private readonly copy = resource({
    params: () => this.original() || undefined,
    loader: ({ params }) => this.helpers.convertImgToBase64URL(params),
  });
  private readonly drawing = signal<string | null>(null);
  /** There once the server has taken the evaluation. */
  private result?: EvaluationResult;

  readonly commentText = signal('');
  readonly showEmojiPicker = signal(false);
  readonly isDrawnOn = computed(() => this.drawing() !== null);
  readonly photo = computed(() => this.drawing() ?? this.original());
  /** What the next drawing begins with; null while the photo has not loaded. */
  readonly photoBase64 = computed(() => this.drawing() ?? (this.copy.hasValue() ? this.copy.value() : null));
  /** Until the drawing is stored too. */
  readonly isSending = this.sending.running;

  readonly contentScrollToBottom = new Lifetime().debounce(SETTLING, (end: HTMLElement) =>
    end.scrollIntoView({ behavior: 'smooth', block: 'nearest' }),
  );

  /** `original` is the address of the store's photo. */
  constructor(private readonly original: Signal<string>) {}

  async goToDrawingPhotoModal(): Promise<void> {
    const photo = this.photoBase64();
    if (!photo) return;
    const result = await this.navigation.openDialog(
      'DrawingPhotoModal',
      { photo },
      { backdropDismiss: false },
    );
    if (result?.isDrawing) this.drawing.set(result.drawing);
  }

  /** When `evaluate` fails, the dialog stays as it is for another try; without an evaluation it closes. */
  async send(evidenceId: number, evaluate: () => Promise<Evidence | undefined>): Promise<void> {
    await this.sending.run(async () => {
      const evidence = await evaluate();
      if (evidence) this.result = { evidence, newPhoto: null };
      const drawing = this.drawing();
      await (evidence && drawing ? this.changeEvidenceDrawing(evidenceId, evidence, drawing) : this.close());
    });
  }

  /** Also for a user who does not wait for the drawing to be stored: the opener learns of the evaluation. */
  async close(): Promise<void> {
    await this.dialog.close(this.result);
  }

  /** The evaluation stands, whatever comes of this. */
  private async changeEvidenceDrawing(
    evidenceId: number,
    evidence: Evidence,
    drawing: string,
  ): Promise<void> {
    try {
      const { media } = await this.evidences.changeEvidenceDrawing(evidenceId, drawing);
      await this.dialog.close({ evidence, newPhoto: media });
    } catch (error) {
      if (statusOf(error) === 401) return this.failure.endSession();
      if (await this.question.confirm(NOT_STORED))
        return this.changeEvidenceDrawing(evidenceId, evidence, drawing);
      await this.close();
    }
  }
}
