import dayjs from 'dayjs';
import { shareOf } from '../../percent.ts';
import type { Execution } from '../manuals/execution.ts';
import type { Settings } from '../manuals/manual.ts';
import type { ManualSpace } from '../manuals/outline.ts';
import type { Tally } from '../manuals/tally.ts';
import { TaskFigures } from './task-figures.ts';

/**
 * What some stores have done in some manuals. Every dashboard and report takes its figures from here, so that they
 * agree. A store counts once for each of its manuals. Shares are percentages with one decimal.
 */
export class Figures {
  readonly executions: readonly Execution[];
  readonly covers: (space: ManualSpace) => boolean;
  private counted?: TaskFigures;

  /** Of the tasks only those count whose space is covered. */
  constructor(executions: readonly Execution[], covers: (space: ManualSpace) => boolean = () => true) {
    this.executions = executions;
    this.covers = covers;
  }

  /** The figures of several stores together, from what was counted for each. */
  static together(parts: readonly Figures[]): Figures {
    const all = new Figures(
      parts.flatMap(({ executions }) => executions),
      parts.at(0)?.covers,
    );
    all.counted = new TaskFigures();
    for (const { tasks } of parts) all.counted.addAll(tasks);
    return all;
  }

  /** The figures of each store, month or whatever else the key tells. */
  by<Key>(keyOf: (execution: Execution) => Key): Map<Key, Figures> {
    const groups = Map.groupBy(this.executions, keyOf);
    return new Map([...groups].map(([key, executions]) => [key, this.of(executions)]));
  }

  /** The figures of some of the executions. */
  of(executions: readonly Execution[]): Figures {
    return new Figures(executions, this.covers);
  }

  /** The same of only some of the spaces. */
  within(covers: (space: ManualSpace) => boolean): Figures {
    return new Figures(this.executions, (space) => this.covers(space) && covers(space));
  }

  get tasks(): TaskFigures {
    return (this.counted ??= this.tasksBy(() => null).get(null) ?? new TaskFigures());
  }

  /** The tasks of each space, category or whatever else the key tells. */
  tasksBy<Key>(keyOf: (space: ManualSpace, execution: Execution) => Key): Map<Key, TaskFigures> {
    const found = new Map<Key, TaskFigures>();
    for (const execution of this.executions) {
      for (const [space, tally] of execution.tallies) {
        if (!this.covers(space)) continue;
        const key = keyOf(space, execution);
        if (!found.has(key)) found.set(key, new TaskFigures());
        found.get(key)!.add(execution, tally);
      }
    }
    return found;
  }

  get total(): number {
    return this.executions.length;
  }

  /** They have sent their work, and not got it back. */
  get done(): readonly Execution[] {
    return this.executions.filter(({ isDone }) => isDone);
  }

  /** Those who have done something by the deadline. */
  get onTime(): readonly Execution[] {
    const exempt = new Set(this.notApplicable);
    return this.done.filter((execution) => isOnTime(execution) && !exempt.has(execution));
  }

  /** Their work awaits its evaluation. */
  get waiting(): readonly Execution[] {
    return this.executions.filter(({ status }) => status === 'AA' || status === 'PA');
  }

  /** For some stores, no task of a manual applies. */
  get notApplicable(): readonly Execution[] {
    const applies = ({ tasks, waitingNotApplicable, approvedNotApplicable }: Tally) =>
      tasks > waitingNotApplicable + approvedNotApplicable;
    return this.done.filter(
      ({ tallies }) => !tallies.entries().some(([space, tally]) => this.covers(space) && applies(tally)),
    );
  }

  /** How many have done something: those to whom nothing applied are counted beside them. */
  get made(): number {
    return this.done.length - this.notApplicable.length;
  }

  share(count: number): number {
    return shareOf(count, this.total);
  }
}

/** Whether a store's first sending has met the deadline. */
export function isOnTime({ sentAt, manual: { settings } }: Execution): boolean {
  return sentAt !== null && sentAt <= timesOf(settings).deadline;
}

/** How long the stores took from a manual's start to their first sending, in minutes; null where none has sent. */
export function executionTime(executions: readonly Execution[]): number | null {
  return averageMinutes(
    executions.map(({ sentAt, manual: { settings } }) => sentAt && sentAt - timesOf(settings).start),
  );
}

/** The same from the first sending to the end of its review. */
export function reviewTime(executions: readonly Execution[]): number | null {
  return averageMinutes(
    executions.map(({ sentAt, reviewedAt }) => sentAt && reviewedAt && reviewedAt - sentAt),
  );
}

/** Of times in milliseconds. Whatever took place took a minute. */
function averageMinutes(times: readonly (number | null)[]): number | null {
  const known = times.filter((time) => time !== null);
  if (!known.length) return null;
  return Math.max(1, Math.round(known.reduce((sum, time) => sum + time) / known.length / 60_000));
}

/** A manual's times in milliseconds, which are asked for as often as it has stores. */
const periods = new WeakMap<Settings, { readonly start: number; readonly deadline: number }>();

function timesOf(settings: Settings) {
  const period = periods.get(settings) ?? {
    start: dayjs(settings.start).valueOf(),
    deadline: dayjs(settings.storeEnd).valueOf(),
  };
  periods.set(settings, period);
  return period;
}
