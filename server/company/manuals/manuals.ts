import { Dice } from '../../dice.ts';
import { campaignName, MANUAL_TEXTS, TASK_TEXTS } from './campaigns.ts';
import { now, onDay } from '../dates.ts';
import { type Execution, executionsOf } from './executions.ts';
import { type Group, storesOf } from '../stores/groups.ts';
import { categoriesOf, type Category, photo, type Space } from './spaces.ts';
import type { Store } from '../stores/stores.ts';
import type { Supply } from '../supply.ts';
import { holders, type StoredUser } from '../account/users.ts';
import type { Network } from '../network.ts';
import { companyState } from '../state.ts';

export interface Manual {
  readonly id: number;
  name: string;
  published: boolean;
  start: string;
  end: string;
  /** When the stores must be done; not after `end`. */
  storeEnd: string;
  cover: string;
  /** The address of the manual as a PDF. */
  document: string;
  /** Markup. */
  orientation: string;
  readonly author: StoredUser;
  readonly createdAt: string;
  groups: Group[];
  stores: readonly Store[];
  spaces: ManualSpace[];
  attachments: Attachment[];
  /** How often a store may send its work; null for as often as it likes. */
  sendLimit: number | null;
  blocksAfterEnd: boolean;
  allowsNotApplicable: boolean;
  cameraOnly: boolean;
  /** What each store does with it, by the store's id. Made when somebody first looks at the published manual. */
  readonly executions: Map<number, Execution>;
}

export interface ManualSpace {
  readonly space: Space;
  tasks: Task[];
}

/** A photo that the stores are to reproduce. */
export interface Task {
  readonly id: number;
  image: string;
  /** Markup. */
  orientation: string;
  details: { readonly id: number; image: string; title: string }[];
}

export interface Attachment {
  readonly id: number;
  readonly name: string;
  readonly url: string;
  readonly size: string;
}

const ATTACHMENTS = [
  { name: 'Guia de montagem.pdf', path: 'documents/guia-de-montagem.pdf', size: '52 kB' },
  { name: 'Tabela de preços.xlsx', path: 'documents/tabela-de-precos.xlsx', size: '7 kB' },
  { name: 'Roteiro de abertura.docx', path: 'documents/roteiro-de-abertura.docx', size: '10 kB' },
];

/** Beside these, `count` holds finished ones of the last three years. */
const DRAFTS = 3;
/** Days until the active ones end, the newest first. */
const ACTIVE = [24, 14, 9, 5, 2, 0, 30];

/** Newest first. */
export const manualsOf = companyState(writeManuals);

/** The published manuals that concern a store; for head office, without a store, all. */
export function manualsFor(network: Network, store: Store | null): Manual[] {
  return manualsOf(network).filter(
    ({ published, stores }) => published && (!store || stores.includes(store)),
  );
}

function writeManuals(network: Network, supply: Supply): Manual[] {
  const { groups, people, stores } = network;
  const count = stores.length > 100 ? 63 : 12;
  const authors = holders(people, 'create_manual');
  const categories = categoriesOf(network);
  const dice = new Dice(count + authors[0].id);
  const { nextId, file } = supply;

  function tasksOf({ scene }: Category): Task[] {
    return dice.some(TASK_TEXTS[scene], dice.whole(1, 2)).map((orientation) => ({
      id: nextId(),
      image: photo(scene, dice, supply),
      orientation,
      details: [],
    }));
  }

  function write(index: number): Manual {
    const [start, end] = period(index, dice);
    const startText = onDay(start, '08:00');
    const chosen = recipients(index, groups, dice);
    let executions: Map<number, Execution> | undefined;
    return {
      id: nextId(),
      name: campaignName(startText, index),
      published: index >= DRAFTS,
      start: startText,
      end: onDay(end, '23:59'),
      storeEnd: onDay(Math.max(start, end - (index % 2)), '20:00'),
      cover: photo(dice.pick(categories).scene, dice, supply),
      document: file('documents/manual.pdf'),
      orientation: dice.pick(MANUAL_TEXTS),
      author: dice.pick(authors),
      createdAt: onDay(Math.min(start - dice.whole(3, 12), -1), '14:20'),
      groups: chosen,
      stores: storesOf(chosen),
      spaces: dice
        .some(categories, dice.whole(3, 5))
        .flatMap(({ spaces }) =>
          dice.some(spaces, dice.whole(1, 3)).map((space) => ({ space, tasks: tasksOf(space.category) })),
        ),
      attachments: ATTACHMENTS.slice(0, index % 4).map(({ path, ...attachment }) => ({
        id: nextId(),
        url: file(path),
        ...attachment,
      })),
      sendLimit: index % 5 === 0 ? 3 : null,
      blocksAfterEnd: index % 6 === 0,
      allowsNotApplicable: true,
      cameraOnly: false,
      get executions(): Map<number, Execution> {
        return (executions ??= executionsOf(this, index - DRAFTS - 1, supply));
      },
    };
  }

  return Array.from({ length: count }, (_, index) => write(index));
}

/** Newest first, in days from today: drafts, one that is still to start, active ones, then three years of others. */
function period(index: number, dice: Dice): [start: number, end: number] {
  if (index <= DRAFTS) return [5 + (DRAFTS - index) * 12, 30 + (DRAFTS - index) * 12];
  const age = index - DRAFTS - 1;
  if (age < ACTIVE.length) return [-8 * age - 1, ACTIVE[age]];
  const start = -20 * (age - ACTIVE.length) - 62;
  return [start, start + dice.whole(14, 40)];
}

/** Two thirds go to all stores, most of the others to the concept stores among others. */
function recipients(index: number, groups: readonly Group[], dice: Dice): Group[] {
  if (index % 3 !== 1) return [groups[0]];
  return index % 9 === 1 ? dice.some(groups.slice(2), 3) : [groups[1], ...dice.some(groups.slice(2), 2)];
}

/** "AT" active, "RS" draft, "FZ" finished. */
export function manualStatus({ published, end }: Manual): 'AT' | 'RS' | 'FZ' {
  if (!published) return 'RS';
  return end < now() ? 'FZ' : 'AT';
}
