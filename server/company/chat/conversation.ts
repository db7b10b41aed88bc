import dayjs from 'dayjs';
import type { ChatData, ChatMessage, RealtimeItem } from '../../../src/interfaces/chat/chat.ts';
import type { Database } from '../../realtime/tree.ts';
import type { StoredUser } from '../account/users.ts';
import { keepChatIndex } from './chat-index.ts';

/** A message with its sender; a text written now, unless it says otherwise. */
export interface Said extends Partial<Omit<ChatMessage, 'from'>> {
  readonly by: StoredUser;
}

export interface Founding {
  /** The first creates it. */
  readonly members: readonly StoredUser[];
  /** Of a group. */
  readonly name?: string;
  readonly image?: string;
  /** What all have read. */
  readonly history?: readonly Said[];
}

/** The digits of the database's keys, in their order. */
const DIGITS = '-0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz';
let keysMade = 0;

/** One conversation in the database, for samples and tests: they write there as its members' applications would. */
export class Conversation {
  readonly path: string;
  private readonly database: Database;

  constructor(database: Database, path: string) {
    this.database = database;
    this.path = path;
  }

  static found(database: Database, { members, name, image = '', history = [] }: Founding): Conversation {
    const company = `/companies/${members[0].company.id}`;
    const ids = members.map(({ id }) => String(id));
    const key = keyAt(dayjs());
    const type = name ? 'group' : 'private';
    const messagesPath = `${company}/chats_messages/${key}`;
    const chat: ChatData = {
      type,
      members: ids,
      messagesPath,
      ...(name && { name, image, adminId: ids[0] }),
    };
    const path = `${company}/chats/${key}`;
    database.write({
      [messagesPath]: { type, messages: Object.fromEntries(history.map(entryOf)) },
      [path]: chat,
    });
    keepChatIndex(database, members, path);
    return new Conversation(database, path);
  }

  get data(): ChatData {
    const stored: ChatData = Object(this.database.read(this.path));
    return { ...stored, members: Object.values(stored.members) };
  }

  /** The oldest first. */
  get messages(): RealtimeItem<ChatMessage>[] {
    const path = `${this.data.messagesPath}/messages`;
    return this.database
      .children<ChatMessage>(path)
      .map(([key, message]) => ({ ...message, key, path: `${path}/${key}` }));
  }

  /** The other members have not read it. */
  add(said: Said): void {
    const [key, message] = entryOf(said);
    const path = `${this.data.messagesPath}/messages/${key}`;
    this.database.write({ [path]: message });
    keepChatIndex(this.database, [said.by], path);
  }
}

function entryOf({ by, sendDate, ...rest }: Said): [key: string, message: ChatMessage] {
  const sent = dayjs(sendDate);
  const fromName = rest.fromForward ? undefined : by.userName;
  return [
    keyAt(sent),
    { body: '', type: 'text', from: String(by.id), fromName, sendDate: sent.format(), ...rest },
  ];
}

/** Like a client's, it begins with its time, so that both kinds sort among each other. */
function keyAt(moment: dayjs.Dayjs): string {
  const time = Array.from(
    { length: 8 },
    (_, place) => DIGITS[Math.floor(moment.valueOf() / 64 ** (7 - place)) % 64],
  );
  return time.join('') + String(keysMade++).padStart(12, '0');
}
