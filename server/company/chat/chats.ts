import dayjs from 'dayjs';
import type { ChatData, ChatMessage } from '../../../src/interfaces/chat/chat.ts';
import { Database } from '../../realtime/tree.ts';
import { findUser, type World } from '../../world.ts';
import { worldState } from '../state.ts';
import { keepChatIndex } from './chat-index.ts';

/** Who writes, by the name in their sample address, and what. */
type Line = readonly [login: string, body: string];

interface SampleChat {
  readonly members: readonly string[];
  /** Of a group. */
  readonly name?: string;
  readonly read: readonly Line[];
  readonly unread: readonly Line[];
}

const SAMPLES: readonly SampleChat[] = [
  {
    members: ['aprovador', 'loja'],
    read: [
      ['loja', 'Marcos, o adesivo da vitrine veio menor do que o vidro. Posso centralizar?'],
      ['aprovador', 'Pode, sim. Deixe a mesma folga dos dois lados.'],
      ['loja', 'Feito, já enviei a foto.'],
    ],
    unread: [
      ['aprovador', 'Ficou ótimo!'],
      ['aprovador', 'Só falta acender o spot do manequim da direita.'],
    ],
  },
  {
    members: ['admin', 'aprovador', 'comercial', 'loja'],
    name: 'Campanha de verão',
    read: [
      ['admin', 'Bom dia! Este grupo é para as dúvidas da montagem.'],
      ['loja', 'Os cartazes chegam antes do manual?'],
    ],
    unread: [['comercial', 'Chegam na quinta, junto com as etiquetas.']],
  },
];

/** The chat's realtime database, of all companies. */
export const chatsOf = worldState((world) => {
  const database = new Database();
  SAMPLES.forEach((sample, index) => writeChat(database, world, sample, index));
  return database;
});

function writeChat(
  database: Database,
  world: World,
  { members, name, read, unread }: SampleChat,
  index: number,
): void {
  const userOf = (login: string) => findUser(world, `${login}@pelomar.example`)!;
  const ids = members.map((login) => String(userOf(login).id));
  const company = `/companies/${userOf(members[0]).company.id}`;
  const type = name ? 'group' : 'private';
  const messagesPath = `${company}/chats_messages/${keyOf(index)}`;
  const chat: ChatData = {
    type,
    members: ids,
    messagesPath,
    ...(name && { name, image: '', adminId: ids[0] }),
  };
  const messages = [...read, ...unread].map(([login, body], place, all): [string, ChatMessage] => {
    const { id, userName } = userOf(login);
    const sendDate = dayjs()
      .subtract((all.length - place) * 20 + index * 90, 'minutes')
      .format();
    return [keyOf(place), { body, type: 'text', from: String(id), fromName: userName, sendDate }];
  });

  database.write({ [`${company}/chats/${keyOf(index)}`]: chat });
  // The index begins after what has been read, and so counts only the rest.
  for (const count of [read.length, messages.length]) {
    database.write({ [messagesPath]: { type, messages: Object.fromEntries(messages.slice(0, count)) } });
    keepChatIndex(database, world.users, messagesPath);
  }
}

/** Sorts before every key that a client generates, which begins with its time. */
function keyOf(place: number): string {
  return `-A${String(place).padStart(6, '0')}`;
}
