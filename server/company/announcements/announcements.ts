import { Dice } from '../../dice.ts';
import { now, onDay } from '../dates.ts';
import { type Group, storesOf } from '../stores/groups.ts';
import { photo } from '../manuals/spaces.ts';
import type { Store } from '../stores/stores.ts';
import type { Supply } from '../supply.ts';
import { holders, type StoredUser } from '../account/users.ts';
import type { Network } from '../network.ts';
import { companyState } from '../state.ts';

export interface Announcement {
  readonly id: number;
  title: string;
  /** Markup. */
  content: string;
  published: boolean;
  start: string;
  end: string;
  cover: string | null;
  readonly author: StoredUser;
  groups: Group[];
  stores: readonly Store[];
  attachments: AnnouncementAttachment[];
  /** How each store reads it, by the store's id; a draft has none. */
  readonly readings: Map<number, Reading>;
}

export interface AnnouncementAttachment {
  readonly id: number;
  readonly type: 'video' | 'audio' | 'file' | 'image';
  readonly name: string;
  readonly url: string;
  /** Megabytes. */
  readonly size: number;
  /** Seconds; 0 for a file. */
  readonly duration: number;
}

export interface Reading {
  /** "NV" not opened, "AB" opened, "LD" read. */
  status: 'NV' | 'AB' | 'LD';
  changedAt: string | null;
  /** Seconds of each attachment that the store has played, by the attachment's id. */
  readonly played: Map<number, number>;
}

const TITLES = [
  'Horário especial de fim de ano',
  'Novo uniforme chega em janeiro',
  'Como receber trocas de Natal',
  'Treinamento: atendimento que encanta',
  'Inventário geral: prepare a sua loja',
  'Metas do mês e campanha de incentivo',
  'Mudança no sistema de caixa',
  'Cuidados com a vitrine em dias de chuva',
  'Programa de fidelidade: o que muda',
  'Resultado da pesquisa de clima',
  'Segurança: abertura e fechamento da loja',
  'Parabéns às lojas cinco estrelas',
  'Coleta de cabides para reciclagem',
  'Novo canal de suporte às lojas',
  'Agenda de visitas dos supervisores',
  'Política de trocas atualizada',
];

const CONTENTS = [
  '<p>Olá, equipe!</p><p>Leia com atenção e <strong>compartilhe com todos da loja</strong> na reunião de abertura. Se ficar alguma dúvida, fale com o seu supervisor.</p><ul><li>Vale a partir de hoje.</li><li>Todos precisam confirmar a leitura.</li></ul>',
  '<p>Preparamos um material curto, com tudo o que a loja precisa saber. Assista até o final antes de confirmar a leitura.</p><p><em>São menos de dois minutos.</em></p>',
  '<h1>O que muda</h1><p>A mudança vale para todas as lojas, de rua e de shopping.</p><ol><li>Imprima o documento anexo.</li><li>Deixe uma cópia no caixa.</li><li>Retire a versão anterior.</li></ol>',
];

export const announcementsOf = companyState(writeAnnouncements);

function writeAnnouncements({ people, groups }: Network, supply: Supply): Announcement[] {
  const authors = holders(people, 'add_announcement');
  const dice = new Dice(authors[0].id + 7);
  const { nextId, file } = supply;

  return TITLES.map((title, index) => {
    const start = index === 1 ? 10 : -6 * index;
    const chosen = index % 4 === 3 ? dice.some(groups.slice(2), 2) : [groups[0]];
    const announcement: Omit<Announcement, 'readings'> = {
      id: nextId(),
      title,
      content: CONTENTS[index % CONTENTS.length],
      published: index !== 1,
      start: onDay(start, '09:00'),
      end: onDay(start + 30, '18:00'),
      cover:
        index % 3 === 2 ? null : photo(dice.pick(['window', 'poster', 'counter'] as const), dice, supply),
      author: dice.pick(authors),
      groups: chosen,
      stores: storesOf(chosen),
      attachments: attachments(index, nextId, file),
    };
    return {
      ...announcement,
      readings: announcement.published ? readingsOf(announcement, index) : new Map(),
    };
  });
}

/** "RS" draft, "PB" published, "FZ" finished. */
export function announcementStatus({ published, end }: Announcement): 'RS' | 'PB' | 'FZ' {
  if (!published) return 'RS';
  return end < now() ? 'FZ' : 'PB';
}

/** At most one of each kind, by turns. */
function attachments(
  index: number,
  nextId: Supply['nextId'],
  file: Supply['file'],
): AnnouncementAttachment[] {
  const kinds = [
    {
      type: 'video',
      name: 'Treinamento.webm',
      url: file('videos/treinamento.webm'),
      size: 0.4,
      duration: 10,
    },
    {
      type: 'audio',
      name: 'Recado da diretoria.mp3',
      url: file('audio/recado.mp3'),
      size: 0.1,
      duration: 12,
    },
    { type: 'file', name: 'Comunicado.pdf', url: file('documents/comunicado.pdf'), size: 0.1, duration: 0 },
  ] as const;
  return kinds.filter((_, kind) => (index >> kind) & 1).map((kind) => ({ id: nextId(), ...kind }));
}

/** The older the announcement, the more stores have read it; the first store lags behind. */
function readingsOf(
  { stores, start }: Pick<Announcement, 'stores' | 'start'>,
  age: number,
): Map<number, Reading> {
  const steps = ['LD', 'AB', 'NV'] as const;
  return new Map(
    stores.map(({ id }, index) => {
      const status = steps[index % (age + 3) < age ? 0 : index % 2 ? 1 : 2];
      return [id, { status, changedAt: status === 'NV' ? null : start, played: new Map() }];
    }),
  );
}
