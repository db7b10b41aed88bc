import type { SpaceStatusCode } from '../../../src/interfaces/manuals/status-codes.ts';
import type { StoredUser } from '../account/users.ts';
import type { Comment } from '../evaluation/comments.ts';
import { type Answer, type Evidence, seenBy } from '../evaluation/evidence.ts';
import type { Execution } from './execution.ts';
import type { DynamicExecution, ManualSpace, Task } from './outline.ts';
import { type Tally, tallyOf } from './tally.ts';

/**
 * The id of a store's space or of an answer is the execution's with four more digits. So it is the same whoever looks
 * first, and it leads to its execution without a search through the company.
 */
const PART_IDS = 10_000;
/** The numbers below are those of spaces and dynamic executions. */
const FIRST_ANSWER = 1000;

export function executionIdOf(partId: number): number {
  return Math.floor(partId / PART_IDS);
}

/** A dynamic execution as one store has it. */
export interface Choice {
  readonly dynamic: DynamicExecution;
  readonly options: readonly ManualSpace[];
  readonly chosen: ManualSpace | null;
}

/** What a store has chosen, answered and said in a manual. Whoever changes it lets the execution `settle`. */
export class Work {
  /** The thread of each task; an answer has its own. */
  readonly comments = new Map<Task, readonly Comment[]>();
  private readonly answers = new Map<Task, readonly Evidence[]>();
  private readonly chosen = new Map<DynamicExecution, ManualSpace>();
  private readonly execution: Execution;
  private nextAnswer = FIRST_ANSWER;

  constructor(execution: Execution) {
    this.execution = execution;
  }

  /** All that the store has been given, whether it executes them or not. */
  get offered(): ManualSpace[] {
    const { manual, store } = this.execution;
    return manual.outline.spacesFor(store, manual.settings.groups);
  }

  /** Those that it executes: of a dynamic execution only the chosen one. */
  get spaces(): ManualSpace[] {
    return this.offered.filter((space) => {
      const dynamic = this.execution.manual.outline.dynamicOf(space);
      return !dynamic || this.chosen.get(dynamic) === space;
    });
  }

  get choices(): Choice[] {
    return this.execution.manual.outline.dynamics
      .map((dynamic) => {
        const options = this.offered.filter((space) => dynamic.spaces.includes(space));
        return {
          dynamic,
          options,
          chosen: options.find((space) => space === this.chosen.get(dynamic)) ?? null,
        };
      })
      .filter(({ options }) => options.length);
  }

  /** All answers to the tasks that it executes, earlier attempts included. */
  get evidences(): Evidence[] {
    return this.spaces.flatMap(({ tasks }) => tasks.flatMap((task) => this.answersTo(task)));
  }

  /** By which the store's pages name a space or a dynamic execution. */
  idOf({ number }: { readonly number: number }): number {
    return this.execution.id * PART_IDS + number;
  }

  /** Newest first. With a `reader` they are as that user may see them. */
  answersTo(task: Task, reader?: StoredUser): readonly Evidence[] {
    const answers = this.answers.get(task) ?? [];
    return reader ? answers.map((answer) => seenBy(reader, answer)) : answers;
  }

  tally(spaces: readonly ManualSpace[] = this.spaces, reader?: StoredUser): Tally {
    return tallyOf(spaces, (task) => this.answersTo(task, reader));
  }

  tallies(): ReadonlyMap<ManualSpace, Tally> {
    return new Map(this.spaces.map((space) => [space, this.tally([space])]));
  }

  statusOf(space: ManualSpace, reader?: StoredUser): SpaceStatusCode {
    const { rejected, unanswered, waiting } = this.tally([space], reader);
    if (rejected) return 'RP';
    if (unanswered) return 'AT';
    return waiting ? 'AA' : 'AP';
  }

  /** The answers to an alternative that is given up are lost. */
  choose(dynamic: DynamicExecution, space: ManualSpace): void {
    const former = this.chosen.get(dynamic);
    if (former && former !== space) for (const task of former.tasks) this.answers.delete(task);
    this.chosen.set(dynamic, space);
  }

  add(task: Task, answer: Answer, sentAt: number): Evidence {
    const evidence: Evidence = {
      id: this.idOf({ number: this.nextAnswer++ }),
      execution: this.execution,
      task,
      answer,
      sentAt,
      evaluation: null,
      vote: 0,
      isFavorite: false,
      comments: [],
    };
    this.answers.set(task, [evidence, ...this.answersTo(task)]);
    return evidence;
  }

  removeNewest(task: Task): void {
    this.answers.set(task, this.answersTo(task).slice(1));
  }
}
