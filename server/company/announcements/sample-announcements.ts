/*
 * Makes the announcements that a company has from the start, with dates counted from today so that
 * they do not age. Each entry of the sample table is turned into an announcement: its audience
 * picks the groups, its media decide the text and the attachments, and an author and a cover are
 * added. Published ones then get a reading for every store, partly fixed by the entry and partly
 * thrown with the dice. Progress goes through the same `play` that handles a player's reports, so
 * sample readings follow the same rules as real ones.
 */
import dayjs from 'dayjs';
import type { AnnouncementStoreStatus } from '../../../src/interfaces/announcements/announcement.ts';
import { Dice } from '../../dice.ts';
import { holders } from '../account/users.ts';
import { onDay, startOfToday } from '../dates.ts';
import { photo, type Scene } from '../manuals/spaces.ts';
import type { Network } from '../network.ts';
import { type Group, storesOf } from '../stores/groups.ts';
import type { Supply } from '../supply.ts';
import type { Announcement, Attachment } from './announcements.ts';
import { play, type Reading, unopened } from './reading.ts';

/**
 * Leaving out `first` is what makes an entry a draft: it then gets neither a publication time nor
 * readings.
 */
interface Sample {
  readonly title: string;
  /** The first and the last day, counted from today. */
  readonly days: readonly [start: number, end: number];
  /** How far the company's first store is, which receives all; a draft has none. */
  readonly first?: AnnouncementStoreStatus;
  /**
   * Attachments come in this order. Left out, there are none, and the plain text is used.
   */
  readonly media?: readonly Attachment['type'][];
  /** All stores, unless it says otherwise. */
  readonly to?: keyof typeof AUDIENCES;
}

/** A store that has only opened one is through its file, and halfway through its video and its audio. */
const SAMPLES: readonly Sample[] = [
  { title: 'Horário especial de fim de ano', days: [-1, 20], first: 'NV' },
  {
    title: 'Treinamento: atendimento que encanta',
    days: [-2, 14],
    first: 'NV',
    media: ['video', 'audio', 'file'],
  },
  {
    title: 'Como receber trocas de Natal',
    days: [-3, 10],
    first: 'AB',
    media: ['video', 'audio', 'file'],
    to: 'regions',
  },
  {
    title: 'Metas do mês e campanha de incentivo',
    days: [-5, 25],
    first: 'LD',
    media: ['video', 'audio', 'file'],
    to: 'states',
  },
  { title: 'Mudança no sistema de caixa', days: [-7, 9], first: 'NV', media: ['video'], to: 'regions' },
  { title: 'Recado da diretoria', days: [-8, 6], first: 'NV', media: ['audio'] },
  { title: 'Política de trocas atualizada', days: [-10, 1], first: 'NV', media: ['file'], to: 'regions' },
  {
    title: 'Cuidados com a vitrine em dias de chuva',
    days: [-12, 18],
    first: 'NV',
    media: ['image'],
    to: 'pilots',
  },
  { title: 'Programa de fidelidade: o que muda', days: [-15, 30], first: 'AB', to: 'states' },
  {
    title: 'Agenda de visitas dos supervisores',
    days: [-18, 12],
    first: 'LD',
    media: ['file'],
    to: 'regions',
  },
  { title: 'Novo canal de suporte às lojas', days: [-22, 8], first: 'LD' },
  { title: 'Inventário geral: prepare a sua loja', days: [4, 16], first: 'NV', to: 'regions' },
  {
    title: 'Segurança: abertura e fechamento da loja',
    days: [-24, -3],
    first: 'NV',
    media: ['video', 'file'],
    to: 'regions',
  },
  { title: 'Resultado da pesquisa de clima', days: [-40, -12], first: 'AB', media: ['audio'] },
  {
    title: 'Parabéns às lojas cinco estrelas',
    days: [-55, -30],
    first: 'LD',
    media: ['image'],
    to: 'states',
  },
  { title: 'Novo uniforme chega em breve', days: [10, 40], media: ['video', 'audio', 'file'], to: 'pilots' },
  { title: 'Coleta de cabides para reciclagem', days: [5, 20], to: 'nobody' },
];

/**
 * Each test picks groups, and the stores follow from the groups picked. `satisfies` checks the
 * tests but keeps the key names, so that `to` accepts no others.
 */
const AUDIENCES = {
  all: ({ isAll }) => isAll,
  regions: ({ name }) => name.startsWith('Região'),
  // A state's group is recognised by bearing the state of its own first store as its name. A group
  // without stores yields undefined there and is not picked.
  states: ({ name, stores }) => name === stores[0]?.city.state,
  pilots: ({ isCustom }) => isCustom,
  // Gives a draft without recipients, which `publish` refuses until stores are chosen.
  nobody: () => false,
} satisfies Record<string, (group: Group) => boolean>;

/**
 * A duration of 0 marks what is not played, and readingIn relies on it to tell such attachments
 * from video and audio.
 */
const MEDIA = {
  video: { name: 'Treinamento.webm', path: 'videos/treinamento.webm', bytes: 353_992, duration: 10 },
  audio: { name: 'Recado da diretoria.mp3', path: 'audio/recado.mp3', bytes: 72_237, duration: 12 },
  file: { name: 'Comunicado.pdf', path: 'documents/comunicado.pdf', bytes: 21_695, duration: 0 },
  image: { name: 'Vitrine de referência.jpg', path: 'photos/window-2.jpg', bytes: 55_883, duration: 0 },
};

const COVERS: readonly Scene[] = [
  'entrance',
  'counter',
  'rack',
  'table',
  'shelf',
  'poster',
  'mannequin',
  'window',
];

const TEXTS = {
  plain:
    '<p>Olá, equipe!</p><p>Leia com atenção e <strong>compartilhe com todos da loja</strong> na reunião de abertura. Se ficar alguma dúvida, fale com o seu supervisor ou consulte o <a target="_blank" href="https://ajuda.pelomar.example/">portal de ajuda</a>.</p><ul><li>Vale para todas as lojas.</li><li>Todos precisam confirmar a leitura.</li></ul>',
  played:
    '<p>Preparamos um material curto, com tudo o que a loja precisa saber. Vá até o final antes de confirmar a leitura.</p><p><em>São menos de dois minutos.</em></p>',
  printed:
    '<h2>O que muda</h2><p>A mudança vale para todas as lojas, de rua e de shopping.</p><ol><li>Imprima o documento anexo.</li><li>Deixe uma cópia no caixa.</li><li>Retire a versão anterior.</li></ol>',
};

const DAY = 24 * 60 * 60 * 1000;

/**
 * Needs at least one person with 'add_announcement', as the first one's id goes into the dice. A
 * single Dice serves all entries in turn, so a draw added or dropped for one entry can change what
 * the later ones get.
 */
export function sampleAnnouncements({ people, groups }: Network, supply: Supply): Announcement[] {
  const authors = holders(people, 'add_announcement');
  const dice = new Dice(authors[0].id + 7);

  return SAMPLES.map(({ title, days: [start, end], first, media = [], to = 'all' }, index) => {
    const chosen = groups.filter(AUDIENCES[to]);
    // Publication falls at 08:30 on the first day, half an hour before the start, but yesterday at
    // the latest. An entry that starts in 4 days takes Math.min(4, -1) = -1, so it is already
    // published and not yet readable. Covers go round the eight scenes, and the indexes 4, 10 and
    // 16 have none.
    const announcement: Announcement = {
      id: supply.nextId(),
      isSample: true,
      title,
      content: textFor(media),
      publishedAt: first ? dayjs(onDay(Math.min(start, -1), '08:30')).valueOf() : null,
      start: onDay(start, '09:00'),
      end: onDay(end, '18:00'),
      cover: index % 6 === 4 ? null : photo(COVERS[index % COVERS.length], dice, supply),
      author: dice.pick(authors),
      groups: chosen,
      stores: storesOf(chosen),
      attachments: media.map((type) => {
        // `path` is split off so that it does not end up in the attachment, which gets a `url`
        // made from it instead.
        const { path, ...file } = MEDIA[type];
        return { id: supply.nextId(), type, url: supply.file(path), ...file };
      }),
      readings: new Map(),
    };
    // Fixes the status of the first group's first store, so that it does not depend on the dice.
    // If that store is not among the recipients, the entry has no effect.
    if (first) readInStores(announcement, { [groups[0].stores[0].id]: first }, dice);
    return announcement;
  });
}

/**
 * One medium that plays is enough for the text about watching to the end: video with a file gets
 * `played`, a file or an image alone gets `printed`.
 */
function textFor(media: readonly Attachment['type'][]): string {
  if (!media.length) return TEXTS.plain;
  return media.includes('video') || media.includes('audio') ? TEXTS.played : TEXTS.printed;
}

/** The older the announcement, the more stores have read it. `given` is by the stores' ids. */
function readInStores(
  { stores, start, attachments, readings }: Announcement,
  given: Readonly<Record<number, AnnouncementStoreStatus | undefined>>,
  dice: Dice,
): void {
  const since = dayjs(start).valueOf();
  // Milliseconds since the start, and 0 for one that is still to come. The share below is then 0
  // too, and its divisor cannot be 0, since at least one DAY is added.
  const age = Math.max(0, startOfToday() - since);
  for (const { id, supervisor } of stores) {
    // Some supervisors have prompter stores than others.
    const share = age / (age + (1 + (supervisor.id % 5)) * DAY);
    // With an age of 6 days and a supervisor whose id is 7, the share is 6 / (6 + 3), or two
    // thirds. About 2/3 of those stores have read it, 2/9 have only opened it and 1/9 have not
    // seen it, because the second throw applies just to those that failed the first.
    const status = given[id] ?? (dice.chance(share) ? 'LD' : dice.chance(share) ? 'AB' : 'NV');
    // Squaring draws the times towards the start, and they end at most 4 days after it. A throw of
    // 0.5 on an announcement 10 days old gives 0.25 × 4 days, so one day after the start. The cap
    // by age keeps the time from passing the start of today once the announcement has begun.
    const changedAt = since + Math.round(dice.next() ** 2 * Math.min(age, 4 * DAY));
    readings.set(id, status === 'NV' ? unopened() : readingIn(status, changedAt, attachments));
  }
}

function readingIn(status: 'AB' | 'LD', changedAt: number, attachments: readonly Attachment[]): Reading {
  // Status and time are set directly, because `open` and `confirm` would stamp the present moment.
  const reading: Reading = { status, changedAt, played: new Map() };
  for (const attachment of attachments) {
    // `play` makes no progress without a length, so a file or an image counts as 1 long and is
    // reported at 1, which gives 100 even in a store that has only opened it.
    const length = attachment.duration || 1;
    // Half of a 10-second video is position 5, stored as 50 percent. For 'LD' the position equals
    // the length and gives 100, which `confirm` demands of every attachment before a real store
    // can reach that status.
    play(reading, attachment, status === 'AB' && attachment.duration ? length / 2 : length, length);
  }
  return reading;
}
