import { inject, Injectable } from '@angular/core';
import { RolesEnum } from '@/Enums/roles.enum';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import type {
  ChatData,
  ChatInfo,
  ChatMessage,
  ChatMessageView,
  ChatSummary,
  NewChat,
  RealtimeItem,
  UserChat,
} from '@/interfaces/chat/chat';
import type { ChatContact, ServerChatContact } from '@/interfaces/chat/chat-contact';
import { newSendDate, readContact } from '@/util/chat/chat-utils';
import { formatSendDate } from '@/util/dates/send-date';
import { wait } from '@/util/wait/wait';
import { completedInOrder } from './completed-in-order';
import type { Cancel } from './realtime-client';
import { RealtimeService } from './realtime.service';
import { UsersService } from './users.service';

type Chat = RealtimeItem<ChatData>;

/** Milliseconds in which the database's side puts a new conversation into its members' indexes. */
const FORWARD_DELAY = 200;

/** All that the chat's pages read and write. Failures reach the caller, and a listener returns its cancellation. */
@Injectable({ providedIn: 'root' })
export class ChatsService {
  private readonly realtime = inject(RealtimeService);
  private readonly users = inject(UsersService);
  private readonly http = inject(HttpService);

  /** The private conversations that are being looked for or created, by their company and members. */
  private readonly opening = new Map<string, Promise<Chat>>();
  /** A list that was read before a count is back at 0 would keep its badge. */
  private resetting: Promise<unknown> = Promise.resolve();

  /** The greatest `orderBy` first; null when there is none. */
  async getMyChats(
    companyPath: string,
    myPath: string,
    myId: string,
    orderBy: 'lastMessageDate' | 'totalMessages' = 'lastMessageDate',
    limit?: number,
  ): Promise<ChatSummary[] | null> {
    await this.resetting;
    const entries = await this.realtime.getValueOrderBy<UserChat>(`${myPath}/chats`, orderBy, 'desc', limit);
    return this.summarize(companyPath, entries ?? [], myId);
  }

  getMyMostRecentChats(companyId: number, myId: string, limit = 2): Promise<ChatSummary[] | null> {
    return this.getMyChats(...this.pathsOf(companyId, myId), myId, 'lastMessageDate', limit);
  }

  getMyMostFrequentChats(companyId: number, myId: string, limit = 2): Promise<ChatSummary[] | null> {
    return this.getMyChats(...this.pathsOf(companyId, myId), myId, 'totalMessages', limit);
  }

  getChatOnUpdate(
    companyPath: string,
    myPath: string,
    myId: string,
    callback: (chat: ChatSummary) => void,
  ): Cancel {
    return completedInOrder<RealtimeItem<UserChat>, ChatSummary>(
      (onEntry) => this.realtime.onValueUpdated(`${myPath}/chats`, onEntry),
      async (entry) => (await this.summarize(companyPath, [entry], myId))?.[0] ?? null,
      callback,
    );
  }

  /** Null for an entry whose conversation does not exist. */
  async mapperChat(
    companyPath: string,
    entry: RealtimeItem<UserChat>,
    myId: string,
  ): Promise<ChatSummary | null> {
    const chat = await this.realtime.getValue<ChatData>(`${companyPath}/chats/${entry.id}`);
    if (!chat) return null;
    const lastMessageBody = entry.lastMessageBody ?? 'Nenhuma mensagem nesta conversa';
    return { ...chat, ...entry, path: chat.path, friendId: friendOf(chat, myId), lastMessageBody };
  }

  async getPrivateChatInformations(chats: readonly ChatSummary[]): Promise<ChatSummary[]> {
    const partners = await this.contactsById(chats.flatMap(({ friendId }) => friendId ?? []));
    return chats.map((chat) => withPartner(chat, partners.get(chat.friendId)));
  }

  async getChatInfo(chatPath: string, myId: string): Promise<ChatInfo | undefined> {
    const chat = await this.realtime.getValue<ChatData>(chatPath);
    if (!chat) return undefined;
    const friendId = friendOf(chat, myId);
    const { data } = await this.findUsersByIds(friendId ? [friendId] : []);
    return withPartner(chat, data.at(0));
  }

  getChatByMessagePath(companyId: number, messagesPath: string): Promise<Chat[] | null> {
    return this.realtime.findBy(
      `${this.realtime.getCompanyPath(companyId)}/chats`,
      'messagesPath',
      messagesPath,
    );
  }

  /** Those whom the server knows, in its order. */
  async findUsersByIds(ids?: readonly string[]): Promise<ApiResponse<readonly ChatContact[]>> {
    if (!ids?.length) return { data: [] };
    const answer = await this.http.post<ApiResponse<readonly ServerChatContact[]>>(
      '/chat/contacts',
      { ids },
      { size: ids.length },
    );
    return { ...answer, data: answer.data.map(readContact) };
  }

  /** The newest messages, or those before `endAtKey`; the oldest first. */
  async getMessagePaginated(
    messagesPath: string,
    endAtKey?: string | null,
    pageSize = 20,
  ): Promise<ChatMessageView[]> {
    const path = `${messagesPath}/messages`;
    const messages = (await this.realtime.getValuePaginated<ChatMessage>(path, endAtKey, pageSize)) ?? [];
    const senders = await this.contactsById([...new Set(messages.map(({ from }) => from))]);
    return messages.map((message) => viewOf(message, senders.get(message.from)));
  }

  /** Each message after `startAtKey`. One whose sender cannot be looked up has the name that it came with. */
  getMessagesOnAdded(
    messagesPath: string,
    startAtKey: string | null | undefined,
    callback: (message: ChatMessageView) => void,
  ): Cancel {
    return completedInOrder<RealtimeItem<ChatMessage>, ChatMessageView>(
      (onMessage) => this.realtime.onValueAdded(`${messagesPath}/messages`, startAtKey, onMessage),
      async (message) => {
        const sender = await this.findUsersByIds([message.from]).then(
          ({ data }) => data[0] ?? {},
          () => ({ name: message.fromName }),
        );
        return viewOf(message, sender);
      },
      callback,
    );
  }

  /**
   * Gives the message's path, or null when there is no line: it then goes out by itself once there is one, and
   * must not be sent again. `onLost` runs if it is refused that late.
   */
  sendMessage(messagesPath: string, message: ChatMessage, onLost: () => void): Promise<string | null> {
    return this.realtime.addOrQueueValue(`${messagesPath}/messages`, message, onLost);
  }

  /**
   * Gives the `messagesPath` of each target, the chats first, and nothing for a contact with whom no conversation
   * could be had. `onLost` runs for each copy that is lost without this call failing.
   */
  async forwardMessage(
    chats: readonly Pick<ChatSummary, 'messagesPath'>[],
    contacts: readonly Pick<ChatContact, 'id'>[],
    { attach, body, documentId, type, from }: ChatMessage,
    companyId: number,
    myId: string,
    onLost: () => void,
  ): Promise<(string | undefined)[]> {
    const copy = { attach, body, documentId, type, from: myId, fromForward: from, sendDate: newSendDate() };
    const send = (messagesPath: string) => this.sendMessage(messagesPath, copy, onLost);
    const companyPath = this.realtime.getCompanyPath(companyId);
    let privateChats: Promise<Chat[]> | undefined;

    const toChats = chats.map(({ messagesPath }) => send(messagesPath).then(() => messagesPath));
    const toContacts = contacts.map(async ({ id }) => {
      try {
        const known = await (privateChats ??= this.getPrivateChats(companyPath));
        const chat = await this.goToChatPrivate(companyPath, myId, id, known);
        console.debug('Forwarding to', chat.path);
        wait(FORWARD_DELAY)
          .then(() => send(chat.messagesPath))
          .catch(onLost);
        return chat.messagesPath;
      } catch (error) {
        console.debug(error);
        onLost();
        return undefined;
      }
    });
    return Promise.all([...toChats, ...toContacts]);
  }

  /** The node of its messages is written first, so that no conversation points to nothing. */
  async createNewChat(companyPath: string, chat: NewChat): Promise<Chat> {
    const messagesPath = await this.realtime.addValue(`${companyPath}/chats_messages`, { type: chat.type });
    const stored = { ...chat, messagesPath };
    const path = await this.realtime.addValue(`${companyPath}/chats`, stored);
    return { ...stored, path, key: path.slice(path.lastIndexOf('/') + 1) };
  }

  /** Finds or creates the conversation of the two. `privateChats` saves reading those of the company. */
  goToChatPrivate(
    companyPath: string,
    myId: string,
    friendId: string,
    privateChats?: readonly Chat[],
  ): Promise<Chat> {
    const members = [myId, friendId];
    const pair = [companyPath, ...members.toSorted()].join();
    const opening =
      this.opening.get(pair) ??
      this.findOrCreate(companyPath, members, privateChats).finally(() => this.opening.delete(pair));
    this.opening.set(pair, opening);
    return opening;
  }

  equalsIgnoreOrder(one: readonly string[], other: readonly string[]): boolean {
    const sorted = other.toSorted();
    return one.length === other.length && one.toSorted().every((value, index) => value === sorted[index]);
  }

  /** A list that is asked for meanwhile waits for it. */
  setZeroToNoReadCount(companyId: number, myId: string, chatKey: string): Promise<void> {
    const [, myPath] = this.pathsOf(companyId, myId);
    const reset = this.realtime
      .findBy<UserChat>(`${myPath}/chats`, 'id', chatKey, 1)
      .then((found) => (found ? this.realtime.updateValue(found[0].path, { noReadCount: 0 }) : undefined));
    this.resetting = Promise.allSettled([this.resetting, reset]).then(() => undefined);
    return reset;
  }

  /** Fails for anybody but the group's admin. */
  setMembers(chatPath: string, members: readonly string[]): Promise<void> {
    console.debug('Members of', chatPath, members);
    return this.updateAsAdmin(chatPath, { members });
  }

  /** Fails for anybody but the group's admin. */
  updateChat(chatPath: string, { image, name }: Pick<ChatData, 'image' | 'name'>): Promise<void> {
    return this.updateAsAdmin(chatPath, { image, name });
  }

  private async updateAsAdmin(chatPath: string, fields: Partial<ChatData>): Promise<void> {
    const { adminId } = (await this.realtime.getValue<ChatData>(chatPath)) ?? {};
    if (!adminId || adminId !== this.users.me()?.id) throw new Error('Only its admin may change a group');
    await this.realtime.updateValue(chatPath, fields);
  }

  private async findOrCreate(companyPath: string, members: string[], given?: readonly Chat[]): Promise<Chat> {
    const found = (given ?? (await this.getPrivateChats(companyPath))).find(
      (chat) => chat.type === 'private' && this.equalsIgnoreOrder(chat.members ?? [], members),
    );
    return found ?? this.createNewChat(companyPath, { members, type: 'private' });
  }

  private async getPrivateChats(companyPath: string): Promise<Chat[]> {
    return (await this.realtime.findBy<ChatData>(`${companyPath}/chats`, 'type', 'private')) ?? [];
  }

  private async summarize(
    companyPath: string,
    entries: readonly RealtimeItem<UserChat>[],
    myId: string,
  ): Promise<ChatSummary[] | null> {
    const read = await Promise.all(entries.map((entry) => this.mapperChat(companyPath, entry, myId)));
    const chats = read.filter((chat) => chat !== null);
    return chats.length ? this.getPrivateChatInformations(chats) : null;
  }

  private async contactsById(ids: readonly string[]): Promise<Map<string | null, ChatContact>> {
    const { data } = await this.findUsersByIds(ids);
    return new Map(data.map((contact) => [contact.id, contact]));
  }

  private pathsOf(companyId: number, myId: string): [companyPath: string, myPath: string] {
    const companyPath = this.realtime.getCompanyPath(companyId);
    return [companyPath, this.users.getMyPath(companyPath, myId)];
  }
}

function friendOf({ type, members }: ChatData, myId: string): string | null {
  return type === 'private' ? (members?.find((id) => id !== myId) ?? null) : null;
}

function withPartner<Shown extends ChatInfo>(chat: Shown, partner: ChatContact | undefined): Shown {
  if (!partner) return chat;
  const isStore = partner.role === RolesEnum.LOJA;
  return {
    ...chat,
    name: partner.name ?? undefined,
    image: partner.photo ?? undefined,
    typeUser: isStore ? 'location' : 'office',
    typeUserDescription: (isStore ? partner.store : partner.role) ?? undefined,
  };
}

function viewOf(message: RealtimeItem<ChatMessage>, fromUser: ChatMessageView['fromUser']): ChatMessageView {
  return { ...message, fromUser, sendDate: formatSendDate(message.sendDate) };
}
