/*
 * Shows a thread of comments and adds new ones, while the `CommentThread` it is given does the
 * reading and writing. Opening lists the comments into one signal, a send appends to it what the
 * thread returns, and a success of either scrolls the log to its end. A photo takes the same path
 * as a text once it is chosen and confirmed. Listing and sending run in separate actions, and the
 * waits hang on one `Lifetime`.
 */
import { Component, type ElementRef, inject, input, type OnInit, signal, viewChild } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { sameId } from '@/interfaces/filter-id';
import { SessionService } from '@/providers/session/session.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { SingleWrite } from '@/util/failure/single-write';
import { Lifetime } from '@/util/lifetime/lifetime';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { QuestionService } from '@/util/notice/question.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { SpeechRecognitionService } from '@/util/speech/speech-recognition.service';
import { CommentComponent } from '../comment/comment.component';
import { ComposerComponent } from '../composer/composer.component';
import { type CommentThread, THREAD_TEXTS, type ThreadEntry, type ThreadTexts } from './comment-thread';

/** How long new entries, the keyboard or the emoji get to take their room (milliseconds). */
const SETTLING = 1000;

/**
 * The whole of a dialog in which a thread is read and written. It closes when the thread cannot be read, unless the
 * user is writing.
 */
@Component({
  selector: 'pm-comments-dialog',
  imports: [
    CommentComponent,
    CommonEmptyListingComponent,
    ComposerComponent,
    DialogFrame,
    IonIcon,
    TranslatePipe,
  ],
  templateUrl: './comments-dialog.component.html',
  styleUrl: './comments-dialog.component.scss',
})
export class CommentsDialogComponent implements OnInit {
  /** Without one there is nothing to read or write. */
  readonly thread = input<CommentThread>();
  readonly texts = input<ThreadTexts>(THREAD_TEXTS);

  private readonly dialog = inject(DialogRef);
  private readonly notice = inject(NoticeService);
  private readonly photos = inject(PhotoChoiceService);
  private readonly platform = inject(PlatformService);
  private readonly question = inject(QuestionService);
  private readonly session = inject(SessionService);
  private readonly sheets = inject(OptionSheetService);
  private readonly speech = inject(SpeechRecognitionService);
  private readonly lifetime = new Lifetime();
  private readonly listing = new Action({ coversScreen: true });
  private readonly posting = new SingleWrite();
  /** A stored photo cannot be compared with one that is to be sent, so the last that was tried is. */
  private triedPhoto: string | null = null;
  private readonly log = viewChild.required<ElementRef<HTMLElement>>('log');

  protected readonly sending = new Action({ coversScreen: true });
  protected readonly comments = signal<readonly ThreadEntry[]>([]);
  protected readonly commentsInRequest = this.listing.running;
  protected readonly commentText = signal('');
  protected readonly showEmojiPicker = signal(false);
  /**
   * Each call starts the wait anew, so a run of calls ends in one scroll, a second after the last.
   */
  protected readonly scrollSoon = this.lifetime.debounce(SETTLING, () => this.scrollToEnd());

  ngOnInit(): void {
    void this.refresh();
    // Not awaited: the listing goes on beside it, and a failure is only logged.
    if (this.platform.isApp) this.speech.hasPermission().catch(console.debug);
  }

  /**
   * Ids may be numbers or strings, hence `sameId` and not a strict comparison.
   */
  protected isOwn({ authorId }: ThreadEntry): boolean {
    return sameId(authorId, this.session.user()?.id);
  }

  /**
   * Replaces all the comments with a new listing. A failure goes to `giveUp`, and the log scrolls
   * only after a success.
   */
  protected async refresh(): Promise<void> {
    const thread = this.thread();
    if (!thread) return;
    const list = async () => {
      this.comments.set(await thread.list());
      // Inside the action, so `commentsInRequest` stays true until the new entries have settled.
      await this.lifetime.wait(SETTLING);
    };
    const isListed = await this.listing.run(list, (error) => void this.giveUp(thread, error));
    if (isListed) this.scrollToEnd();
  }

  /** A text that could not be sent stays for another try. */
  protected async sendComment(thread: CommentThread, photo: string | null = null): Promise<void> {
    // Read once, before anything is awaited: the field can change during the upload, and the
    // checks below need the text that was sent.
    const text = this.commentText();
    const post = async () => {
      await this.posting.send(
        async () => {
          // Noted before the upload, so that it is still known when the upload fails and
          // `isPosted` has to compare.
          this.triedPhoto = photo;
          const sent = await thread.send(text, photo);
          // Adds to what the signal holds now, since `isPosted` may have replaced the list in the
          // meantime.
          this.comments.update((comments) => [...comments, sent]);
        },
        () => this.isPosted(thread, text, photo),
      );
      await this.lifetime.wait(SETTLING);
      // A long upload does not cover the screen to its end: what was written meanwhile is the next comment.
      if (this.commentText() !== text) return;
      this.commentText.set('');
      this.showEmojiPicker.set(false);
    };
    if (await this.sending.run(post)) this.scrollToEnd();
  }

  /**
   * The photo goes out together with whatever text the field holds by then. Nothing is sent
   * without a photo or without the user's consent.
   */
  protected async addMedia(thread: CommentThread): Promise<void> {
    if (this.sending.running()) return;
    this.scrollToEnd();
    const photo = await this.choosePhoto();
    // The dialog may have ended while the photo was being chosen; then no question is asked.
    if (photo && !this.lifetime.hasEnded && (await this.confirmPhoto(photo))) {
      await this.sendComment(thread, photo);
    }
  }

  protected closeModal(): void {
    void this.dialog.close();
  }

  /** Lists the thread anew, and looks for the comment among the user's own that have come since. */
  private async isPosted(thread: CommentThread, text: string, photo: string | null): Promise<boolean> {
    const own = () => this.comments().filter((entry) => this.isOwn(entry));
    // Must be counted before the list is replaced. The slice takes new comments to stand at the
    // end: with 2 known and 3 listed, only the third is compared.
    const known = own().length;
    this.comments.set(await thread.list());
    const added = own().slice(known);
    // With a photo, an added entry counts if it has media and the photo is the last one tried; its
    // text is not compared. Without one, the text must be equal.
    return added.some((entry) => (photo ? !!entry.media && photo === this.triedPhoto : entry.text === text));
  }

  private choosePhoto(): Promise<string | undefined> {
    const { takePhoto, pickPhoto, cancel } = this.texts();
    // Taken by position, the camera first and the gallery second; below, only their labels are
    // replaced by the thread's texts.
    const [camera, gallery] = this.photos.sources({ unchanged: true, anyFormat: true });
    const sources = [
      { ...camera, text: takePhoto },
      { ...gallery, text: pickPhoto },
    ];
    return this.sheets.choose(sources, { cancel });
  }

  private confirmPhoto(picture: string): Promise<boolean> {
    const texts = this.texts();
    return this.question.confirm({
      title: texts.confirmPhoto,
      message: texts.confirmPhotoMessage,
      picture,
      confirm: texts.sendPhoto,
      cancel: texts.dropPhoto,
    });
  }

  /**
   * An empty field lets the dialog close first, so the failure is told after it is gone. A draft
   * keeps it open. The thread's own notice, if it has one, replaces the general one.
   */
  private async giveUp(thread: CommentThread, error: unknown): Promise<void> {
    if (!this.commentText()) await this.dialog.close();
    if (thread.tellListFailure) thread.tellListFailure(error);
    else this.notice.showError();
  }

  private scrollToEnd(): void {
    const log = this.log().nativeElement;
    // The full height lies beyond the last scroll position, and the browser stops at the end.
    log.scrollTo({ top: log.scrollHeight });
  }
}
