import dayjs from 'dayjs';
import { Dice } from '../../../dice.ts';
import type { Evaluation, Evidence } from '../../evaluation/evidence.ts';
import { SAMPLE_NOT_APPLICABLE, SAMPLE_REASONS } from '../../evaluation/reasons.ts';
import type { Store } from '../../stores/stores.ts';
import type { Execution, Past, StoreStatus } from '../execution.ts';
import type { Manual } from '../manual.ts';
import type { Task } from '../outline.ts';
import type { Work } from '../work.ts';
import type { Shots } from './sample-photos.ts';

const MINUTE = 60_000;

const RESERVATIONS = Object.values(SAMPLE_REASONS).filter(({ type }) => type === 'AP');
const NOT_APPLICABLE = SAMPLE_NOT_APPLICABLE.filter(({ others }) => !others);
const RENOVATION = NOT_APPLICABLE[2];

const ADVICE: Readonly<Record<Shots['flaw'], string>> = {
  dark: 'Acenda todas as luzes e fotografe de novo.',
  crooked: 'Segure o celular reto e enquadre o espaço inteiro.',
  blurred: 'Limpe a lente e espere o foco antes de fotografar.',
  cluttered: 'Termine a montagem e tire a escada e as caixas da frente.',
};

/** The way of a store through a manual: the statuses that it takes in turn, the last ones for longer. */
const WAY: readonly StoreStatus[] = ['NI', 'VS', 'EM', 'EM', 'PE', 'AA', 'AA', 'PA', 'RP', 'AP'];
/** Where those stay that have not made it by the end. */
const LEFT_BEHIND: readonly StoreStatus[] = ['NI', 'VS', 'EM', 'EM', 'RP', 'AA'];

/** What the stores of a sample manual have done before the server started. */
export class SampleWork {
  private readonly shots: ReadonlyMap<Task, Shots>;
  private readonly seed: number;
  private readonly start: number;
  /** Until the manual's end, or until today began: the samples are the same all day. */
  private readonly span: number;
  /** How much of its period has passed, from 0 to 1. */
  private readonly progress: number;
  /** Months differ, and the chain gets better over the years. By its age, a manual tells the same on any day. */
  private readonly form: number;

  constructor({ id, settings }: Manual, shots: ReadonlyMap<Task, Shots>) {
    const today = dayjs().startOf('day');
    const start = dayjs(settings.start);
    const period = dayjs(settings.end).diff(start);
    this.shots = shots;
    this.seed = id;
    this.start = start.valueOf();
    this.span = Math.min(period, today.diff(start));
    this.progress = this.span / period;
    const age = today.diff(start, 'day') / 365;
    this.form = -0.2 * Math.cos(12 * age) - 0.08 * age;
  }

  /** `shown` is the status that this store is to show. */
  pastOf(store: Store, shown?: StoreStatus): Past {
    const dice = new Dice(this.seed * 1009 + store.id);
    const care = this.careOf(store);
    const status = shown ?? this.statusOf(care, dice);
    const isRedone = !shown && (status === 'AP' || status === 'AA') && dice.chance((1 - care) / 2);
    const returns = status === 'RP' || isRedone ? 1 : 0;
    // The first sending; a review, the rework and the second review each take a third of the time that is left.
    const turn = this.start + this.span * (0.99 - 0.85 * care * dice.next());
    const after = (steps: number) => turn + (steps * (this.start + this.span - turn)) / 3;
    const isSent = WAY.indexOf(status) >= WAY.indexOf('AA');
    const isClosed = !shown && !returns && (status === 'AP' || status === 'AA') && dice.chance(0.02);
    const steps = (isRedone ? 2 : 0) + (isSent && status !== 'AA' ? 1 : 0);
    return {
      status,
      returns,
      changedAt: status === 'NI' ? this.start + Math.min(0, this.span) : after(steps),
      sentAt: isSent ? turn : null,
      reviewedAt: returns || status === 'AP' ? after(1) : null,
      returnedAt: returns ? after(1) : null,
      tell: isClosed ? tellClosed : this.tell,
    };
  }

  /** How well a store works, from 0 to 1: its own ways, and the chain's form at the time. */
  private careOf({ id }: Store): number {
    return Math.min(0.98, Math.max(0.1, 0.55 + 0.45 * new Dice(id).next() + this.form));
  }

  private statusOf(care: number, dice: Dice): StoreStatus {
    if (this.span < 0) return 'NI';
    if (this.progress === 1) return dice.chance(0.2 + 0.8 * care) ? 'AP' : dice.pick(LEFT_BEHIND);
    const reached = (0.5 + 1.6 * this.progress * care) * dice.next();
    return WAY[Math.min(WAY.length - 1, Math.floor(reached * WAY.length))];
  }

  /** The answers that have led to the execution's status. */
  private readonly tell = (work: Work, execution: Execution): void => {
    const { store, status, returns, changedAt, sentAt, returnedAt } = execution;
    if (status === 'NI' || status === 'VS') return;
    const dice = new Dice(this.seed * 2003 + store.id);
    const care = this.careOf(store);
    for (const { dynamic, options } of work.choices) work.choose(dynamic, dice.pick(options));

    const tasks = work.spaces.flatMap((space) => space.tasks);
    const answered = status === 'EM' ? tasks.slice(0, Math.ceil(tasks.length / 2)) : tasks;
    const isReviewed = returns > 0 || status === 'PA' || status === 'AP';
    const surelyFlawed = returns > 0 || status === 'PA' ? dice.pick(tasks) : null;
    const judge = (
      evidence: Evidence,
      at: number,
      verdict: Pick<Evaluation, 'action' | 'reasons' | 'text'>,
    ) => (evidence.evaluation = { author: store.supervisor, at, readBy: null, ...verdict });

    const answer = (task: Task, at: number): Evidence => {
      const { landscape, upright } = this.shots.get(task)!;
      const given = dice.chance(0.04)
        ? { reason: dice.pick(NOT_APPLICABLE).name, notice: '' }
        : { photo: dice.chance(0.25) ? upright : landscape };
      return work.add(task, given, at);
    };
    const approve = (evidence: Evidence, at: number): void => {
      const { photo } = evidence.answer;
      const reasons = photo && dice.chance((1 - care) / 2) ? [dice.pick(RESERVATIONS)] : [];
      judge(evidence, at, { action: 'AP', reasons, text: null });
      if (photo) evidence.vote = reasons.length ? 3 : dice.chance(care / 2) ? 5 : 4;
    };

    for (const [place, task] of answered.entries()) {
      const takenAt = Math.max(this.start, (sentAt ?? changedAt) - (answered.length - place) * 7 * MINUTE);
      const reviewedAt = returnedAt ?? changedAt;
      if (surelyFlawed && (task === surelyFlawed || dice.chance((1 - care) / 2))) {
        const { flawed, flaw } = this.shots.get(task)!;
        const rejected = work.add(task, { photo: flawed }, takenAt);
        judge(rejected, reviewedAt, { action: 'RP', reasons: [SAMPLE_REASONS[flaw]], text: ADVICE[flaw] });
        if (status === 'RP' || status === 'PA') continue;
        const redone = answer(task, (reviewedAt + changedAt) / 2);
        if (status === 'AP') approve(redone, changedAt);
      } else {
        const evidence = answer(task, takenAt);
        if (isReviewed) approve(evidence, reviewedAt);
      }
    }
  };
}

/** A store that is being renovated can do nothing of what is asked. */
function tellClosed(work: Work, { store, status, sentAt, changedAt }: Execution): void {
  for (const { dynamic, options } of work.choices) work.choose(dynamic, options[0]);
  for (const task of work.spaces.flatMap((space) => space.tasks)) {
    const evidence = work.add(task, { reason: RENOVATION.name, notice: '' }, sentAt!);
    if (status === 'AP')
      evidence.evaluation = {
        author: store.supervisor,
        at: changedAt,
        readBy: null,
        action: 'AP',
        reasons: [],
        text: null,
      };
  }
}
