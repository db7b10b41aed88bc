import type { ChatData, ChatMessage, UserChat } from '../../../src/interfaces/chat/chat.ts';
import { type Database, segmentsOf } from '../../realtime/tree.ts';
import type { StoredUser } from '../account/users.ts';

/**
 * Keeps the index of each member after a conversation or one of its messages was written at `path`. A customer runs
 * something like this on the database's side: the application itself only sets a count back to 0.
 */
export function keepChatIndex(database: Database, users: readonly StoredUser[], path: string): void {
  const [root, companyId, kind, key, , messageKey] = segmentsOf(path);
  if (root !== 'companies' || (kind !== 'chats' && kind !== 'chats_messages')) return;
  const company = `/companies/${companyId}`;
  const [id, chat] =
    database
      .children<ChatData>(`${company}/chats`)
      .find(([chatKey, { messagesPath }]) =>
        kind === 'chats' ? chatKey === key : messagesPath === `${company}/${kind}/${key}`,
      ) ?? [];
  if (!id || !chat) return;

  const messages = database
    .children<ChatMessage>(`${chat.messagesPath}/messages`)
    .map(([, message]) => message);
  const added = kind === 'chats_messages' && messageKey ? (Object(database.read(path)) as ChatMessage) : null;
  const entryPath = (userId: string) => `${company}/users/${userId}/chats/${id}`;
  const formerMembers = database.children(`${company}/users`).map(([userId]) => [entryPath(userId), null]);
  const members = Object.values(chat.members).map((userId): [string, UserChat] => {
    // Whoever joins has nothing to catch up on.
    const unread = Number(database.read(`${entryPath(userId)}/noReadCount`));
    const noReadCount = added && added.from !== userId ? unread + 1 : unread;
    return [
      entryPath(userId),
      { id, noReadCount, totalMessages: messages.length, ...lastOf(messages, users) },
    ];
  });
  database.write(Object.fromEntries([...formerMembers, ...members]));
}

function lastOf(messages: readonly ChatMessage[], users: readonly StoredUser[]): Partial<UserChat> {
  const last = messages.at(-1);
  if (!last) return {};
  const name = last.fromName ?? users.find(({ id }) => String(id) === last.from)?.userName ?? '';
  return {
    lastMessageBody: last.body,
    // Local times with their offsets would not sort.
    lastMessageDate: new Date(last.sendDate).toISOString(),
    lastUserToSend: { id: last.from, name },
  };
}
