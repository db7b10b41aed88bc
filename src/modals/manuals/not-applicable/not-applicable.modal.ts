/*
 * Loads the reasons why a task may not apply, lets the user pick one and closes with the answer.
 * An ordinary reason is sent at the first confirmation; one marked as "others" first leads to a
 * second view for a text. The flag showCommentText tells the two views apart, and save, closeModal
 * and canConfirm all depend on it. If the reasons cannot be loaded, the dialog closes with a
 * notice.
 */
import {
  afterNextRender,
  Component,
  computed,
  type ElementRef,
  inject,
  Injector,
  type OnInit,
  signal,
  viewChild,
} from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { EmojiPickerComponent } from '@/components/emoji-picker/emoji-picker.component';
import { recordOf } from '@/http-service/record-of';
import { CheckSquareIcon } from '@/icons/icons/check-square.icon';
import type { NotApplyReason } from '@/interfaces/evaluation/reasons';
import type { NotApplyAnswer } from '@/interfaces/manuals/evidence';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { FailureService } from '@/util/failure/failure.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { SpeechRecognitionService } from '@/util/speech/speech-recognition.service';

/** In characters; blanks around the text do not count towards the least. */
const TEXT = { least: 3, most: 200 };

/** How long the list and the emoji get to take their room (milliseconds). */
const SETTLING = 1000;

/** By name, and those that stand for any other reason last. */
function inOrder(one: NotApplyReason, other: NotApplyReason): number {
  // As numbers the flags give -1, 0 or 1: an ordinary reason against an "others" one gives 0 - 1,
  // so it comes first. Equal flags give 0, and the names decide.
  return Number(one.others) - Number(other.others) || one.name.localeCompare(other.name);
}

/** Asks a store why a task does not apply to it. The opener sends the answer. */
@Component({
  selector: 'modal-not-applicable',
  imports: [CheckSquareIcon, DialogFrame, EmojiPickerComponent, IonIcon, TranslatePipe],
  templateUrl: './not-applicable.modal.html',
  styleUrl: './not-applicable.modal.scss',
})
export class NotApplicableModal implements OnInit {
  readonly dialog = inject<DialogRef<NotApplyAnswer>>(DialogRef);
  private readonly evidences = inject(EvidencesService);
  private readonly failure = inject(FailureService);
  private readonly injector = inject(Injector);
  private readonly notice = inject(NoticeService);
  private readonly speech = inject(SpeechRecognitionService);
  protected readonly platform = inject(PlatformService);
  private readonly lifetime = new Lifetime();
  private readonly field = viewChild<ElementRef<HTMLTextAreaElement>>('field');
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');

  protected readonly longest = TEXT.most;
  protected readonly reasons = signal<readonly NotApplyReason[]>([]);
  protected readonly reasonSelected = signal<NotApplyReason | null>(null);
  protected readonly commentText = signal('');
  protected readonly showCommentText = signal(false);
  protected readonly showEmojiPicker = signal(false);
  /**
   * In the text view the trimmed length counts, so " ab " has 2 characters and is too short; in
   * the list any chosen reason is enough.
   */
  protected readonly canConfirm = computed(() =>
    this.showCommentText() ? this.commentText().trim().length >= TEXT.least : this.reasonSelected() !== null,
  );

  ngOnInit(): void {
    // Looks at the speech permission early, in the app alone. A failure is just logged, as the
    // dialog also works by typing.
    if (this.platform.isApp) void this.speech.hasPermission().catch(console.debug);
  }

  ionViewWillEnter(): void {
    // The loading state lasts as long as the promise of getReasons, its closing wait included. A
    // failure is reported with leave as the follow-up.
    this.notice
      .whileLoading(() => this.getReasons())
      .catch((error: unknown) => this.failure.report(error, () => this.leave()));
  }

  protected save(): void {
    const reason = this.reasonSelected();
    if (!reason) return;
    // The first confirmation of such a reason only opens the text view; the second finds it shown
    // and takes the other branch.
    if (reason.others && !this.showCommentText()) {
      this.showCommentText.set(true);
      // The field can be focused only once it has been rendered. The injector is passed because a
      // click handler runs outside an injection context, where afterNextRender would throw.
      afterNextRender(() => this.field()?.nativeElement.focus(), { injector: this.injector });
    } else {
      // The answer takes a list of ids as text, here with a single entry, and the comment goes as
      // typed, blanks included.
      void this.dialog.close({ reasons: [String(reason.id)], notice: this.commentText() });
    }
  }

  /** One step back. What was typed stays. */
  protected closeModal(): void {
    // From the list, one step back means leaving without an answer.
    if (!this.showCommentText()) return void this.dialog.close();
    this.showCommentText.set(false);
    // The list comes back with nothing chosen, so confirming needs a new choice.
    this.reasonSelected.set(null);
  }

  protected switchEmojiPicker(field: HTMLTextAreaElement): void {
    this.showEmojiPicker.update((shown) => !shown);
    // Opening the picker scrolls the text to its last line; closing it gives the focus back to the
    // field.
    if (this.showEmojiPicker()) field.scrollTop = field.scrollHeight;
    else field.focus();
    // Waits until the layout has settled, or it would scroll to where the end was before the
    // picker opened or closed.
    this.lifetime.after(SETTLING, () =>
      this.end()?.nativeElement.scrollIntoView({ behavior: 'smooth', block: 'nearest' }),
    );
  }

  /** An emoji for which there is no room is left out. */
  protected takeEmoji(picker: EmojiPickerComponent, text: string): void {
    // A text of exactly 200 characters is still taken. At 201 the picker is set back to the last
    // accepted text, so both hold the same again.
    if (text.length <= TEXT.most) this.commentText.set(text);
    else picker.value.set(this.commentText());
  }

  private leave(): void {
    void this.dialog.close();
    this.notice.feedbackByKey('common.oops', 'common.load_data_error', 'error');
  }

  private async getReasons(): Promise<void> {
    // Sorted as a copy, because sort works in place and would reorder the list that the service
    // returned.
    this.reasons.set([...recordOf(await this.evidences.getReasonsNotApply())].sort(inOrder));
    // Keeps the loading state up while the new list takes its room.
    await this.lifetime.wait(SETTLING);
  }
}
