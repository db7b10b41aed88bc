/*
 * Fills the chat database with made-up conversations between a world's sample users. They are
 * described as plain data; each is then founded with its history, which all members have read, and
 * its news is added line by line, unread by all but the senders. No line carries a time of its
 * own: it is reckoned backwards from the last message. Order matters, since a reply finds what it
 * quotes by counting back through the messages already stored.
 */
import dayjs from 'dayjs';
import type { ChatMessageView } from '../../../src/interfaces/chat/chat.ts';
import type { Database } from '../../realtime/tree.ts';
import { findUser, type World } from '../../world.ts';
import { announcementsOf } from '../announcements/announcements.ts';
import { Conversation, type Said } from './conversation.ts';

/**
 * The sender and the body stand in the line itself, and replyTo is built from `answers`, so none
 * of the three can be given here.
 */
interface Extras extends Omit<Said, 'by' | 'body' | 'replyTo'> {
  /** How many messages back the answered one is. */
  readonly answers?: number;
}

/** Who writes, by the name in their sample address, and what. */
type Line = readonly [login: string, body: string, extras?: Extras];

interface SampleChat {
  /**
   * Logins, as in a line. The first founds the conversation, and in a group becomes its admin.
   */
  readonly members: readonly string[];
  /** Of a group. */
  readonly name?: string;
  readonly image?: string;
  /** How long ago its last message was sent. */
  readonly minutesAgo: number;
  readonly history: readonly Line[];
  /** They follow the history, and only their senders have read them. */
  readonly news?: readonly Line[];
}

const MINUTES_BETWEEN = 20;
const DAY = 24 * 60;

const RULES_OF_THE_WINDOW =
  'Para a montagem de amanhã: retirem primeiro todo o material da campanha anterior e limpem o vidro dos dois lados. ' +
  'O adesivo vai a 1,20 m do chão, centralizado. Os manequins ficam em triângulo, com o mais alto ao fundo, e cada ' +
  'um recebe o seu próprio spot. As etiquetas de preço ficam no chão, à direita de cada manequim. Por fim, ' +
  'fotografem da calçada, de frente, com as luzes acesas.';

const ROUND: readonly Line[] = [
  ['aprovador', 'Bom dia! Como foi a abertura da loja?'],
  ['loja', 'Tudo certo por aqui, vitrine acesa e araras repostas.'],
  ['comercial', 'As camisas de linho estão saindo bem?'],
  ['loja', 'Muito! Já pedimos reposição dos tamanhos M e G.'],
  ['diretor', 'Ótimo trabalho, equipe.'],
  ['aprovador', 'Não esqueçam das fotos do manual até o fim do dia.'],
  ['loja', 'Combinado 👍'],
];

/** "loja" has three unread messages in all; "visualizador" has no conversation. */
function samplesOf(world: World): SampleChat[] {
  const image = (name: string): Extras => ({ type: 'image', attach: world.file(`photos/${name}.jpg`) });
  // The first network needs at least one announcement: reading the id of a missing one below would
  // throw.
  const [announcement] = announcementsOf(world.networks[0]);
  return [
    {
      members: ['aprovador', 'loja'],
      minutesAgo: 20,
      history: [
        ['loja', 'Marcos, o adesivo da vitrine veio menor do que o vidro. Posso centralizar?'],
        ['aprovador', 'Pode, sim. Deixe a mesma folga dos dois lados.'],
        ['loja', 'Feito, já enviei a foto.'],
      ],
      news: [
        ['aprovador', 'Ficou ótimo!'],
        ['aprovador', 'Só falta acender o spot do manequim da direita.'],
      ],
    },
    {
      // Every kind of message.
      members: ['admin', 'aprovador', 'comercial', 'loja'],
      name: 'Campanha de verão',
      image: world.file('photos/window-2.jpg'),
      minutesAgo: 110,
      history: [
        ['admin', 'Bom dia! Este grupo é para as dúvidas da montagem.'],
        ['admin', RULES_OF_THE_WINDOW],
        ['aprovador', 'A referência é esta.', image('window-1')],
        ['loja', '', image('mannequin-portrait')],
        [
          'aprovador',
          'O treinamento mostra o passo a passo.',
          { type: 'video', attach: world.file('videos/treinamento.webm') },
        ],
        ['comercial', '', { type: 'audio', attach: world.file('audio/recado.mp3') }],
        ['admin', 'Leiam antes de montar.', { type: 'announcement', documentId: announcement.id }],
        [
          'aprovador',
          'Os cartazes antigos voltam para o depósito.',
          { fromForward: String(userOf(world, 'diretor').id) },
        ],
        ['loja', 'Os cartazes chegam antes do manual?'],
      ],
      news: [['comercial', 'Chegam na quinta, junto com as etiquetas.', { answers: 1 }]],
    },
    {
      // The long one. Its last message answers one that lies three pages back.
      members: ['diretor', 'aprovador', 'comercial', 'loja'],
      name: 'Lojas de São Paulo',
      minutesAgo: 3 * DAY,
      history: Array.from({ length: 1050 }, (_, place) => ROUND[place % ROUND.length]),
      news: [['loja', 'Chegou a reposição que pedimos.', { answers: 67 }]],
    },
    {
      members: ['admin', 'comercial'],
      minutesAgo: DAY,
      history: [['admin', 'Bianca, como ficou a mesa da entrada?']],
      news: [['comercial', '', image('table-1')]],
    },
    { members: ['criador', 'loja'], minutesAgo: 0, history: [] },
  ];
}

export function writeSampleChats(database: Database, world: World): void {
  for (const { members, minutesAgo, history, news = [], ...group } of samplesOf(world)) {
    const last = dayjs().subtract(minutesAgo, 'minutes');
    // `answers` is taken out because whatever is left in the extras goes into the stored message.
    const said = ([login, body, { answers: _, ...extras } = {}]: Line, place: number): Said => {
      // How many messages come after this one, history and news counted as one row. In the first
      // sample, with three and two lines, the opening one has 4 after it and was sent 4 * 20 + 20
      // = 100 minutes ago; the last has 0, hence 20 minutes ago.
      const following = history.length + news.length - 1 - place;
      const sendDate = last.subtract(following * MINUTES_BETWEEN, 'minutes').format();
      return { by: userOf(world, login), body, sendDate, ...extras };
    };
    const conversation = Conversation.found(database, {
      ...group,
      members: members.map((login) => userOf(world, login)),
      history: history.map(said),
    });
    news.forEach((line, place) => {
      const answers = line[2]?.answers;
      // Looked up before the new message is added, so that 1 means the one right before it.
      // Without `answers` nothing is quoted.
      const replyTo = answers ? quoteOf(conversation.messages.at(-answers)!) : undefined;
      conversation.add({ ...said(line, history.length + place), replyTo });
    });
  }
}

/**
 * The quote is a copy with its sender gathered in fromUser and its time cut down to hours and
 * minutes.
 */
function quoteOf(message: ChatMessageView): ChatMessageView {
  const fromUser = { id: message.from, name: message.fromName };
  return { ...message, fromUser, sendDate: dayjs(message.sendDate).format('HH:mm') };
}

function userOf(world: World, login: string) {
  return findUser(world, `${login}@pelomar.example`)!;
}
