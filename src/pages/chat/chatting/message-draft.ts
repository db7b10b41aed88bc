import { computed, inject, Injectable, Injector, runInInjectionContext, signal } from '@angular/core';
import type { PendingMedium } from '@/interfaces/chat/attach-upload';
import type { ChatMessageView } from '@/interfaces/chat/chat';
import type { ChatFooterCardInfo } from '@/interfaces/chat/chat-footer-card-info';
import { ChatsFilesService } from '@/providers/chat/chats-files.service';
import { UsersService } from '@/providers/chat/users.service';
import { photoMedium } from '@/util/chat/chat-utils';
import type { MessageContent } from '@/util/chat/message-sending';
import { Action } from '@/util/failure/action';
import { FileChoiceService } from '@/util/file/file-choice.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';

const extensionVideo = ['avi', 'mp4', 'mov', 'mpg', 'mpeg', 'wmv', 'm4v'];
const extensionAudio = ['aac', 'mp3', 'ogg', 'wma', 'aiff'];
const extensionImage = ['jpg', 'png', 'gif', 'jpeg'];
const ACCEPTED = [...extensionVideo, ...extensionAudio, ...extensionImage].map(
  (extension) => `.${extension}`,
);

const OWN = 'Você';

/** The message that is being written: its text, at most one medium, and the message that it answers. */
export class MessageDraft {
  private readonly chatsFiles = inject(ChatsFilesService);
  private readonly files = inject(FileChoiceService);
  private readonly photos = inject(PhotoChoiceService);
  private readonly myId = inject(UsersService).me()?.id;
  private readonly medium = signal<PendingMedium | null>(null);
  private replyTo: ChatMessageView | undefined;

  readonly commentText = signal('');
  /** Of the medium and the answered message, the one that was chosen last. */
  readonly footerCardInfo = signal<ChatFooterCardInfo | null>(null);
  /** It goes out once, also where the page is left and opened anew meanwhile. */
  readonly sending = new Action();
  readonly canSend = computed(
    () => !this.sending.running() && (!!this.commentText().trim() || !!this.medium()),
  );
  /** Audio goes without a text. */
  readonly isAudio = computed(() => this.medium()?.type === 'audio');

  /** What `toContent` has read last. */
  private sent = this.read();

  /** Within the press. */
  async takePhoto(): Promise<void> {
    const photo = await this.photos.fromCamera();
    if (photo) this.attach(photoMedium(photo));
  }

  /** Within the press. */
  async includeFile(): Promise<void> {
    const file = await this.files.chooser({ types: ACCEPTED });
    if (!file) return;
    const { fileData: data, fileName: name, extension } = file;
    this.attach({ type: typeOf(extension), data, extension, name });
  }

  answer(message: ChatMessageView): void {
    const { from, fromUser, body, type, attach, replyTo } = message;
    // Each answer would nest all before it, and the database takes 32 levels only.
    this.replyTo = { ...message, replyTo: replyTo && { ...replyTo, replyTo: undefined } };
    const title = from === this.myId ? OWN : (fromUser?.name ?? '');
    this.footerCardInfo.set({ title, description: body, type, attach });
  }

  /** Drops both the medium and the answered message. */
  closeCardFooter(): void {
    this.footerCardInfo.set(null);
    this.medium.set(null);
    this.replyTo = undefined;
  }

  /**
   * Once it has gone out. What was written since then stays: a long upload does not cover the screen to its end.
   */
  clear(): void {
    const { text, medium, replyTo, card } = this.sent;
    if (this.commentText() === text) this.commentText.set('');
    if (this.medium() === medium) this.medium.set(null);
    if (this.replyTo === replyTo) this.replyTo = undefined;
    if (this.footerCardInfo() === card) this.footerCardInfo.set(null);
    // A photo or film that has gone out leaves the memory.
    this.sent = this.read();
  }

  /** Uploads the medium, anew at each call. */
  async toContent(): Promise<MessageContent> {
    this.sent = this.read();
    const { text: body, medium, replyTo } = this.sent;
    if (!medium) return { body, replyTo, type: 'text' };
    return { body, replyTo, type: medium.type, attach: await this.chatsFiles.store(medium) };
  }

  private read() {
    return {
      text: this.commentText(),
      medium: this.medium(),
      replyTo: this.replyTo,
      card: this.footerCardInfo(),
    };
  }

  private attach(medium: PendingMedium): void {
    this.medium.set(medium);
    if (this.isAudio()) this.commentText.set('');
    this.footerCardInfo.set({ title: OWN, type: medium.type, attach: medium.data });
  }
}

/** Keeps the drafts while the application runs: a conversation is left for another, and what was begun in it stays. */
@Injectable({ providedIn: 'root' })
export class MessageDraftsService {
  private readonly injector = inject(Injector);
  private readonly users = inject(UsersService);
  private readonly drafts = new Map<string, MessageDraft>();

  of(chatPath: string): MessageDraft {
    const key = [this.users.me()?.id, chatPath].join();
    const draft = this.drafts.get(key) ?? runInInjectionContext(this.injector, () => new MessageDraft());
    this.drafts.set(key, draft);
    return draft;
  }
}

function typeOf(extension: string): PendingMedium['type'] {
  if (extensionVideo.includes(extension)) return 'video';
  return extensionAudio.includes(extension) ? 'audio' : 'image';
}
