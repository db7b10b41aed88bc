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
  readonly replyTo?: RealtimeItem<ChatMessage>;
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
