import type { ChatContact, ContactType } from './chat-contact';

/** A record of the realtime database with its place there. Neither of the two is stored. */
export type RealtimeItem<Stored extends object> = Stored & {
  /** The last segment of the path. */
  readonly key: string;
  /** From the root, beginning with "/". */
  readonly path: string;
};

/** A conversation, at "/companies/…/chats/{key}". Users are named by their ids as texts, here and below. */
export interface ChatData {
  readonly type: 'private' | 'group';
  /** The creator first. */
  readonly members: readonly string[];
  /** Its messages lie below this path, under "messages". */
  readonly messagesPath: string;
  /** Only a group has these three. */
  readonly name?: string;
  readonly image?: string;
  readonly adminId?: string;
}

/** A conversation that is yet to be created. */
export type NewChat = Omit<ChatData, 'messagesPath'>;

/** It never changes once it is written. */
export interface ChatMessage {
  readonly body: string;
  readonly type: 'text' | 'image' | 'video' | 'audio' | 'announcement';
  readonly from: string;
  /** A forwarded copy has none. */
  readonly fromName?: string;
  /** ISO 8601 with the sender's offset. */
  readonly sendDate: string;
  /** The address of its photo, video or audio. */
  readonly attach?: string;
  /** The answered message as the conversation showed it. */
  readonly replyTo?: ChatMessageView;
  /** Who wrote the message of which this is a copy. */
  readonly fromForward?: string;
  /** The announcement's id. */
  readonly documentId?: number;
}

/** A conversation in one user's index, which is kept on the database's side. */
export interface UserChat {
  /** The conversation's key. */
  readonly id: string;
  readonly noReadCount?: number;
  readonly lastMessageBody?: string;
  /** It sorts in the order of time. */
  readonly lastMessageDate?: string;
  readonly lastUserToSend?: { readonly id?: string; readonly name: string };
  readonly totalMessages?: number;
}

/** A conversation as it is shown. A private one has its partner's `name` and `image`, where the server knows them. */
export interface ChatInfo extends RealtimeItem<ChatData> {
  readonly typeUser?: ContactType;
  /** The partner's store or role. */
  readonly typeUserDescription?: string;
}

/** A conversation in a user's list. Its `key` is that of the entry in the index, its `path` the conversation's. */
export interface ChatSummary extends ChatInfo, Omit<UserChat, 'totalMessages'> {
  /** The partner; null in a group. */
  readonly friendId: string | null;
  readonly lastMessageBody: string;
}

/** A message as it is shown: its `sendDate` is a text for the user. */
export interface ChatMessageView extends RealtimeItem<ChatMessage> {
  /** Empty or absent where the server does not know the sender. */
  readonly fromUser?: Partial<ChatContact>;
}

/** The signed-in user as the chat names them. It knows only their own company, never a chosen sub-company. */
export interface ChatUser {
  readonly id: string;
  readonly userName: string;
  readonly companyId: number;
  readonly companyPath: string;
  readonly myPath: string;
}
