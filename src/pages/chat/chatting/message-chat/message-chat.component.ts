/*
 * Draws one chat message and reports what is pressed in it, without acting on the press itself.
 * The message input feeds the computed values that decide whether the text is cut, what the quote
 * reads and whether a picture is shown. A message of type 'announcement' carries only a document
 * id, so an effect loads the rest, and the cover and the press on it depend on that load. The
 * height is measured once, apart from the message, and ends up as a class on the host.
 */
import {
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { MessageExcerptComponent } from '@/components/chat/message-excerpt/message-excerpt.component';
import { BubbleComponent } from '@/components/conversation/bubble/bubble.component';
import { PressHoldDirective } from '@/directives/press-hold.directive';
import { ForwardFilledIcon } from '@/icons/icons/forward-filled.icon';
import { VideoIcon } from '@/icons/icons/video.icon';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { ChatMessageView } from '@/interfaces/chat/chat';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { UsersService } from '@/providers/chat/users.service';
import { type ImageOrientation, orientationOf, stillOf } from '@/util/chat/chat-utils';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { shortened } from '@/util/texts/shortened';
import { AudioMessageComponent } from './audio-message/audio-message.component';

/** Who may not open an announcement learns only its covers. */
export type SharedAnnouncement =
  Announcement | (Pick<Announcement, 'covers'> & { readonly hasPermission: false });

/**
 * A text is cut from one character over `above`, down to `to` characters and three dots. The gap
 * between the two spares a text that is barely too long from losing just a few letters: 300
 * characters become 290 with the dots.
 */
const LONG_BODY = { above: 299, to: 287 };
const LONG_QUOTE = { above: 99, to: 87 };
/** Pixels that a bubble with a name and one line of text stays within. */
const ONE_LINE = 56;

/** One message of a conversation. The page finds it by its class, "chat-" and the message's key. */
@Component({
  selector: 'pm-message-chat',
  imports: [
    AudioMessageComponent,
    AvatarComponent,
    BubbleComponent,
    ForwardFilledIcon,
    MessageExcerptComponent,
    PressHoldDirective,
    TranslatePipe,
    VideoIcon,
  ],
  templateUrl: './message-chat.component.html',
  styleUrl: './message-chat.component.scss',
  host: {
    '[class]': 'keyClass()',
    '[class.send]': 'send()',
    '[class.received]': '!send()',
    '[class.attach]': 'showsPicture()',
    '[class.two-lines-or-more]': 'twoLines()',
  },
})
export class MessageChatComponent {
  private readonly announcements = inject(AnnouncementsAdmService);
  private readonly lifetime = new Lifetime();

  readonly message = input.required<ChatMessageView>();
  /** Its sender. */
  readonly user = input<ChatMessageView['fromUser']>();
  /** It is the user's own. */
  readonly send = input(false);

  readonly openMediaClick = output<ChatMessageView>();
  readonly onHold = output<ChatMessageView>();
  /** The quoted message. */
  readonly onReplyClick = output<ChatMessageView>();
  readonly redirectAnnouncement = output<SharedAnnouncement>();

  /**
   * Read once, when the bubble is built. It does not follow a later change of user.
   */
  protected readonly myId = inject(UsersService).me()?.id;
  protected readonly showMore = signal(false);
  protected readonly twoLines = signal(false);
  protected readonly imageOrientation = signal<ImageOrientation>('landscape');
  protected readonly announcementData = new LatestLoad(() => this.fetchAnnouncement(), {
    onFailure: console.debug,
  });

  protected readonly keyClass = computed(() => `chat-${this.message().key}`);
  /**
   * A video counts as a picture here. An image whose address is missing does not, and the host
   * then goes without the class 'attach'.
   */
  protected readonly showsPicture = computed(
    () => !!this.message().attach && this.message().type !== 'audio',
  );
  /**
   * Setting showMore lifts the cut for good, as nothing in the class sets it back. The limit is
   * strict: 299 characters are not cut.
   */
  protected readonly isCut = computed(() => !this.showMore() && this.message().body.length > LONG_BODY.above);
  protected readonly textMessage = computed(() => {
    const { body } = this.message();
    return this.isCut() ? shortened(body, LONG_BODY) : body;
  });
  protected readonly textReplyTo = computed(() => shortened(this.message().replyTo?.body ?? '', LONG_QUOTE));
  /**
   * The placeholder covers three cases: the load is still under way, it brought no announcement,
   * or the announcement has no covers.
   */
  protected readonly cover = computed(
    () => this.announcementData.value()?.covers.at(0)?.url ?? 'assets/imgs/bg-no-image.svg',
  );
  protected readonly stillOf = stillOf;

  constructor() {
    // Measured when it first has a size: a message may arrive while its page is covered.
    const stop = this.lifetime.observeSize(inject(ElementRef).nativeElement, ({ height }) => {
      // Exactly 56 pixels still count as one line. The class keeps this first result, so a text
      // that is unfolded later does not change it.
      this.twoLines.set(height > ONE_LINE);
      // This needs the callback to run after observeSize has returned, since `stop` has no value
      // before that and reading it would throw.
      stop();
    });
    effect(() => {
      // The effect follows the message alone. Without untracked, signals that the reload reads
      // before its first await would become dependencies too, and a change in them would start the
      // load again.
      if (this.message().type === 'announcement') untracked(() => void this.announcementData.reload());
    });
  }

  protected openMedia(): void {
    this.openMediaClick.emit(this.message());
  }

  protected openAnnouncement(): void {
    // Before the load has brought a value there is nothing to hand over, and the press does
    // nothing.
    const announcement = this.announcementData.value();
    if (announcement) this.redirectAnnouncement.emit(announcement);
  }

  /**
   * The picture's proportions are known only once it has loaded. Until then 'landscape' holds.
   */
  protected onLoadImage(image: HTMLImageElement): void {
    this.imageOrientation.set(orientationOf(image));
  }

  /**
   * Gives the full announcement where the service returns its data, and otherwise the covers with
   * hasPermission false. Callers can therefore tell the two shapes apart by that field.
   */
  private async fetchAnnouncement(): Promise<SharedAnnouncement | undefined> {
    const { documentId } = this.message();
    if (!documentId) return undefined;
    const { data, hasPermission, covers = [] } = await this.announcements.getAnnouncement(documentId);
    // The spread comes last, so a hasPermission inside the data wins over the one beside it.
    return data ? { hasPermission, ...data } : { covers, hasPermission: false };
  }
}
