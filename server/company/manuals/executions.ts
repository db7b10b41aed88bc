import dayjs from 'dayjs';
import { Dice } from '../../dice.ts';
import { DATE_TIME } from '../dates.ts';
import { type Manual, type ManualSpace, manualStatus, type Task } from './manuals.ts';
import { photo, type Scene } from './spaces.ts';
import type { Store } from '../stores/stores.ts';
import type { Supply } from '../supply.ts';

/**
 * How far a store is with a manual: "NI" not opened, "VS" seen, "EM" begun, "PE" all done but not sent,
 * "AA" sent, "PA" being evaluated, "AP" approved, "RP" returned.
 */
export type StoreStatus = 'NI' | 'VS' | 'EM' | 'PE' | 'AA' | 'PA' | 'AP' | 'RP';

/** "AA" a photo and "NA" a not-applicable answer that wait for evaluation, "AP" and "AN" approved, "RP" rejected. */
export type EvidenceStatus = 'AA' | 'NA' | 'AP' | 'AN' | 'RP';

export interface Evidence {
  readonly id: number;
  /** Null for a not-applicable answer. */
  readonly image: string | null;
  readonly isPortrait: boolean;
  status: EvidenceStatus;
  /** Stars, 0 to 5. */
  vote: number;
  readonly sentAt: string;
  readonly notApplicableReasons: readonly string[];
  /** Why it was rejected, or approved with reservation. */
  reasons: string[];
  isFavorite: boolean;
}

/** A space of a manual in one store. */
export interface StoreSpace {
  readonly id: number;
  readonly space: ManualSpace;
  readonly tasks: readonly StoreTask[];
}

export interface StoreTask {
  readonly task: Task;
  /** Newest first. */
  readonly evidences: Evidence[];
}

/** What one store does with one manual. */
export class Execution {
  readonly manual: Manual;
  readonly store: Store;
  status: StoreStatus;
  /** How often head office has sent it back. */
  returns: number;
  private readonly supply: Supply;
  private work?: readonly StoreSpace[];

  constructor(manual: Manual, store: Store, status: StoreStatus, supply: Supply) {
    this.manual = manual;
    this.store = store;
    this.status = status;
    this.returns = status === 'RP' ? 1 : 0;
    this.supply = supply;
  }

  /** Made when somebody first looks: a chain has hundreds of thousands of photos. */
  get spaces(): readonly StoreSpace[] {
    return (this.work ??= workOf(this, this.supply));
  }

  /** Those that somebody has seen and can therefore name. */
  get knownEvidences(): Evidence[] {
    return (this.work ?? []).flatMap(({ tasks }) => tasks.flatMap(({ evidences }) => evidences));
  }
}

/** Neighbouring stores are at different points of an active manual; most have done a finished one. */
const JUST_STARTED: readonly StoreStatus[] = ['NI', 'VS', 'EM', 'NI', 'VS', 'AA', 'NI'];
const WHILE_ACTIVE: readonly StoreStatus[] = [
  'PA',
  'RP',
  'EM',
  'PE',
  'AA',
  'AP',
  'VS',
  'AP',
  'AA',
  'EM',
  'NI',
];
const WHEN_FINISHED: readonly StoreStatus[] = [...Array(16).fill('AP'), 'RP', 'EM', 'NI'];

/**
 * Each store's execution by the store's id. `age` counts the company's manuals that are newer: a store is at a
 * different point of each. Below 0 nobody has begun.
 */
export function executionsOf(manual: Manual, age: number, supply: Supply): Map<number, Execution> {
  const isFinished = manualStatus(manual) === 'FZ';
  const stages = isFinished ? WHEN_FINISHED : age > 0 ? WHILE_ACTIVE : JUST_STARTED;
  return new Map(
    manual.stores.map((store, index) => {
      const status = age < 0 ? 'NI' : stages[(index * 5 + age) % stages.length];
      return [store.id, new Execution(manual, store, status, supply)];
    }),
  );
}

const REJECTIONS = ['Foto desfocada', 'Peça fora do lugar', 'Faltou o cartaz de preço', 'Espaço sujo'];
const RESERVATIONS = ['Iluminação pode melhorar', 'Alinhar melhor os produtos'];
const NOT_APPLICABLE = ['A loja não tem este espaço', 'Material não chegou'];

function workOf({ manual, store, status }: Execution, supply: Supply): StoreSpace[] {
  const dice = new Dice(manual.id * 1009 + store.id);
  const { nextId } = supply;
  const total = manual.spaces.reduce((sum, { tasks }) => sum + tasks.length, 0);
  let done = 0;

  function answer(space: ManualSpace): Evidence[] {
    const position = done++;
    const isAnswered = status === 'EM' ? position < total / 2 : status !== 'NI' && status !== 'VS';
    if (!isAnswered) return [];
    const applies = !dice.chance(0.06);
    const code = evaluation(status, position, applies);
    const isApproved = code === 'AP' || code === 'AN';
    const reasons = code === 'RP' ? REJECTIONS : isApproved && dice.chance(0.15) ? RESERVATIONS : [];
    return [
      {
        id: nextId(),
        ...(applies ? take(space.space.category.scene, dice, supply) : { image: null, isPortrait: false }),
        status: code,
        vote: isApproved && applies ? dice.pick([3, 4, 4, 5, 5]) : 0,
        sentAt: sentAt(manual, position),
        notApplicableReasons: applies ? [] : [dice.pick(NOT_APPLICABLE)],
        reasons: reasons.length ? [dice.pick(reasons)] : [],
        isFavorite: false,
      },
    ];
  }

  return manual.spaces.map((space) => ({
    id: nextId(),
    space,
    tasks: space.tasks.map((task) => ({ task, evidences: answer(space) })),
  }));
}

const PORTRAITS: readonly Scene[] = ['window', 'mannequin', 'rack', 'poster'];

/** A photo by the store; some hold the phone upright. */
function take(scene: Scene, dice: Dice, supply: Supply): Pick<Evidence, 'image' | 'isPortrait'> {
  const isPortrait = PORTRAITS.includes(scene) && dice.chance(0.25);
  const image = isPortrait ? supply.file(`photos/${scene}-portrait.jpg`) : photo(scene, dice, supply);
  return { image, isPortrait };
}

/** An evaluation under way has reached every other answer; a returned one has at least its first rejected. */
function evaluation(status: StoreStatus, position: number, applies: boolean): EvidenceStatus {
  if (status === 'RP' && position % 3 === 0) return 'RP';
  const isEvaluated = status === 'AP' || status === 'RP' || (status === 'PA' && position % 2 === 0);
  if (applies) return isEvaluated ? 'AP' : 'AA';
  return isEvaluated ? 'AN' : 'NA';
}

/** Some minutes apart, on the first days of the manual. */
function sentAt({ start }: Manual, position: number): string {
  const moment = dayjs(start).add(position * 7 + 95, 'minute');
  return (moment.isAfter(dayjs()) ? dayjs() : moment).format(DATE_TIME);
}
