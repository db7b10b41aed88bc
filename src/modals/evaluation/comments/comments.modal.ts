import {
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  type OnInit,
  signal,
  viewChild,
} from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CommentComponent } from '@/components/conversation/comment/comment.component';
import { ComposerComponent } from '@/components/conversation/composer/composer.component';
import type { ApiResponse } from '@/http-service/http.service';
import { recordOf } from '@/http-service/record-of';
import { ServerError } from '@/http-service/server-error';
import type { EvidenceComment } from '@/interfaces/evaluation/evidence-comment';
import { sameId } from '@/interfaces/filter-id';
import type { Manual } from '@/interfaces/manuals/manual';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import { SessionService } from '@/providers/session/session.service';
import { CommentsService } from '@/providers/evaluation/comments.service';
import { AlertService } from '@/util/alert/alert.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { SpeechRecognitionService } from '@/util/speech/speech-recognition.service';

interface Thread {
  list(): Promise<ApiResponse<readonly EvidenceComment[]>>;
  send(text: string, photo: string | null): Promise<ApiResponse<EvidenceComment>>;
}

/** How long new entries, the keyboard or the emoji get to take their room (milliseconds). */
const SETTLING = 1000;

/** In the server's refusal of a thread whose answer no longer exists. */
const DELETED = 'Comentário excluído';

/** What head office and a store say to each other about one answer, or about one task of that store. */
@Component({
  selector: 'modal-comments',
  imports: [
    CommentComponent,
    CommonEmptyListingComponent,
    ComposerComponent,
    DialogFrame,
    IonIcon,
    TranslatePipe,
  ],
  templateUrl: './comments.modal.html',
  styleUrl: './comments.modal.scss',
})
export class CommentsModal implements OnInit {
  /** "evidence" goes with `evidenceId`, "resource" with `resourceId` and `storeId`. */
  readonly getType = input.required<'evidence' | 'resource'>();
  readonly evidenceId = input<number | null>();
  readonly resourceId = input<number | null>();
  readonly storeId = input<number | null>();
  /** The one on the opener's screen; nothing of it is shown. */
  readonly manual = input<Manual>();

  readonly dialog = inject(DialogRef);
  private readonly alerts = inject(AlertService);
  private readonly notice = inject(NoticeService);
  private readonly photos = inject(PhotoChoiceService);
  private readonly platform = inject(PlatformService);
  private readonly question = inject(QuestionService);
  private readonly service = inject(CommentsService);
  private readonly session = inject(SessionService);
  private readonly speech = inject(SpeechRecognitionService);
  private readonly lifetime = new Lifetime();
  private readonly listing = new Action({ coversScreen: true });
  private readonly sending = new Action({ coversScreen: true });
  private readonly log = viewChild.required<ElementRef<HTMLElement>>('log');

  protected readonly comments = signal<readonly EvidenceComment[]>([]);
  protected readonly commentsInRequest = this.listing.running;
  protected readonly commentText = signal('');
  protected readonly showEmojiPicker = signal(false);
  protected readonly scrollSoon = this.lifetime.debounce(SETTLING, () => this.scrollToEnd());

  /** None where the opener has named none. */
  protected readonly thread = computed((): Thread | undefined => {
    const [evidence, resource, store] = [this.evidenceId(), this.resourceId(), this.storeId()];
    if (this.getType() === 'evidence' && evidence) {
      return {
        list: () => this.service.getCommentsEvidence(evidence),
        send: (text, photo) => this.service.sendCommentEvidence(evidence, text, photo),
      };
    }
    if (this.getType() === 'resource' && resource && store) {
      return {
        list: () => this.service.getCommentsResource(resource, store),
        send: (text, photo) => this.service.sendCommentResource(resource, store, text, photo),
      };
    }
    return undefined;
  });

  ngOnInit(): void {
    void this.refresh();
    if (this.platform.isApp) this.speech.hasPermission().catch(console.debug);
  }

  protected isOwn({ userId }: EvidenceComment): boolean {
    return sameId(userId, this.session.user()?.id);
  }

  protected async refresh(): Promise<void> {
    const thread = this.thread();
    if (!thread) return;
    const list = async () => {
      this.comments.set(recordOf(await thread.list()).filter(hasContent));
      await this.lifetime.wait(SETTLING);
    };
    const isListed = await this.listing.run(list, (error) => void this.giveUp(error));
    if (isListed) this.scrollToEnd();
  }

  /** A text that could not be sent stays for another try. */
  protected async send(thread: Thread, photo: string | null = null): Promise<void> {
    const post = async () => {
      const sent = recordOf(await thread.send(this.commentText(), photo));
      this.comments.update((comments) => [...comments, sent]);
      await this.lifetime.wait(SETTLING);
      this.commentText.set('');
      this.showEmojiPicker.set(false);
    };
    if (await this.sending.run(post)) this.scrollToEnd();
  }

  protected async addMedia(thread: Thread): Promise<void> {
    this.scrollToEnd();
    const photo = await this.photos.choose({ unchanged: true, anyFormat: true });
    if (photo && !this.lifetime.hasEnded && (await this.confirmPhoto(photo))) await this.send(thread, photo);
  }

  protected closeModal(): void {
    void this.dialog.close();
  }

  private confirmPhoto(picture: string): Promise<boolean> {
    return this.question.confirm({
      title: 'common.confirm_selection',
      message: 'common.confirm_selection_message',
      picture,
      confirm: 'common.send',
      cancel: 'common.return',
    });
  }

  private async giveUp(error: unknown): Promise<void> {
    await this.dialog.close();
    if (this.getType() === 'evidence' && error instanceof ServerError && error.message.includes(DELETED)) {
      const message = { plain: error.message };
      await this.alerts.notify({ type: TypeNotificationEnum.ALERT, title: 'Ops!', message });
    } else {
      this.notice.showError();
    }
  }

  private scrollToEnd(): void {
    const log = this.log().nativeElement;
    log.scrollTo({ top: log.scrollHeight });
  }
}

/** An evaluation without words is an entry too, with nothing to show. */
function hasContent({ commentType, comment, media }: EvidenceComment): boolean {
  if (commentType === 'text') return comment != null;
  return commentType === 'image' && media?.image != null;
}
