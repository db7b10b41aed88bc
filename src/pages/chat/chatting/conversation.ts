import { inject, signal } from '@angular/core';
import type { ChatInfo, ChatMessageView } from '@/interfaces/chat/chat';
import { ChatsService } from '@/providers/chat/chats.service';
import { UsersService } from '@/providers/chat/users.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';

type Block = readonly ChatMessageView[];

const PAGE_SIZE = 20;

/** What a page knows of one conversation: its history as far as it was read, and all that comes. */
export class Conversation {
  private readonly chatsService = inject(ChatsService);
  private readonly user = inject(UsersService).me();
  private readonly lifetime = new Lifetime();
  private readonly keys = new Set<string>();
  /** Pages are read one after the other, each before the oldest message that is known by then. */
  private reading: Promise<unknown> = Promise.resolve();
  private isListening = false;

  readonly chatData = signal<ChatInfo | undefined>(undefined);
  /** The messages, the oldest first, in runs of at most a page. None is empty, and a full one never changes. */
  readonly blocks = signal<readonly Block[]>([]);
  readonly hasOldChat = signal(false);
  /** Who the conversation is with, and the first time its newest messages. */
  readonly visit = new LatestLoad(() => this.read());

  /** `onNewest` runs when the end of the conversation has come or grown. */
  constructor(
    private readonly chatPath: () => string,
    private readonly onNewest: () => void,
  ) {}

  async getChat(): Promise<void> {
    if (this.user) await this.visit.reload();
  }

  /** For a message that is to be sent. Where the first read has failed, it is made now, or the message would not show. */
  async requireChat(): Promise<ChatInfo> {
    if (!this.isListening) await this.getChat();
    const chatData = this.chatData();
    if (!chatData) throw new Error('The conversation cannot be read');
    return chatData;
  }

  /** False when the page could not be read. */
  getChatsPaginated(): Promise<boolean> {
    return this.inTurn(() => this.readOlderPage()).then(
      () => true,
      () => false,
    );
  }

  /** Reads back until that message is there. False when it is not in the conversation, or a page has failed. */
  async readBackTo(key: string): Promise<boolean> {
    while (!this.keys.has(key) && this.hasOldChat() && !this.lifetime.hasEnded) {
      if (!(await this.getChatsPaginated())) return false;
    }
    return this.keys.has(key);
  }

  markAsRead(): void {
    const chatData = this.chatData();
    if (!this.user || !chatData) return;
    this.chatsService
      .setZeroToNoReadCount(this.user.companyId, this.user.id, chatData.key)
      .catch(console.debug);
  }

  private async read(): Promise<ChatInfo> {
    const chatData = await this.chatsService.getChatInfo(this.chatPath(), this.user?.id ?? '');
    if (!chatData) throw new Error('The conversation is gone');
    this.chatData.set(chatData);
    await this.inTurn(async () => {
      if (!this.isListening) await this.readOlderPage();
    });
    return chatData;
  }

  private inTurn(readPage: () => Promise<void>): Promise<void> {
    const read = this.reading.then(readPage);
    this.reading = read.catch(() => undefined);
    return read;
  }

  private async readOlderPage(): Promise<void> {
    const messagesPath = this.chatData()?.messagesPath;
    if (!messagesPath) return;
    const endAtKey = this.blocks().at(0)?.[0].key;
    const page = await this.chatsService.getMessagePaginated(messagesPath, endAtKey, PAGE_SIZE);
    this.hasOldChat.set(page.length === PAGE_SIZE);
    for (const { key } of page) this.keys.add(key);
    if (page.length) this.blocks.update((blocks) => [page, ...blocks]);
    if (!this.isListening) this.getChatOnAdded(messagesPath);
  }

  private getChatOnAdded(messagesPath: string): void {
    this.isListening = true;
    this.lifetime.hold(() =>
      this.chatsService.getMessagesOnAdded(messagesPath, this.blocks().at(-1)?.at(-1)?.key, (message) => {
        this.keys.add(message.key);
        this.blocks.update((blocks) => appended(blocks, message));
        this.onNewest();
      }),
    );
    this.onNewest();
  }
}

function appended(blocks: readonly Block[], message: ChatMessageView): readonly Block[] {
  const last = blocks.at(-1);
  return last && last.length < PAGE_SIZE ? blocks.with(-1, [...last, message]) : [...blocks, [message]];
}
