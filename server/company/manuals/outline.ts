import { findById, orRefuse, Refusal } from '../../refusal.ts';
import type { Picture } from '../../uploads.ts';
import type { Group } from '../stores/groups.ts';
import type { Store } from '../stores/stores.ts';
import type { Supply } from '../supply.ts';
import { Batch } from './batch.ts';
import type { Space } from './spaces.ts';

/** A space of the catalogue in one manual. */
export interface ManualSpace {
  /** Tells the spaces and dynamic executions of a manual apart; a store's ids for them are made from it. */
  readonly number: number;
  readonly space: Space;
  /** Whose stores execute it; without any, or with all of the manual's, all recipients do. */
  groups: readonly Group[];
  tasks: readonly Task[];
}

/** A photo, or a card drawn from a text, that the stores are to reproduce. */
export interface Task {
  readonly id: number;
  picture: Picture;
  /** Markup. */
  orientation: string;
  /** The text and the settings of a text card. */
  summaryText: string | null;
  metadata: string | null;
  details: readonly Detail[];
  readonly createdAt: string;
}

export interface Detail {
  readonly id: number;
  picture: Picture;
  caption: string;
}

/** Spaces of which each store executes the one that it chooses. */
export interface DynamicExecution {
  readonly id: number;
  readonly number: number;
  name: string;
  spaces: readonly ManualSpace[];
}

/** What a manual asks of the stores: its spaces with their tasks, each in the order of its list. */
export class Outline {
  spaces: readonly ManualSpace[] = [];
  dynamics: readonly DynamicExecution[] = [];
  private readonly nextId: Supply['nextId'];
  private readonly batches = new WeakMap<ManualSpace | Task, Batch>();
  private numbers = 0;

  constructor(nextId: Supply['nextId']) {
    this.nextId = nextId;
  }

  /** By the id of the catalogue's space. */
  findSpace(spaceId: number | string): ManualSpace {
    const found = this.spaces.find(({ space }) => space.id === Number(spaceId));
    return orRefuse(found, 'Este espaço não está no manual');
  }

  spaceOf(task: Task): ManualSpace | undefined {
    return this.spaces.find(({ tasks }) => tasks.includes(task));
  }

  dynamicOf(space: ManualSpace): DynamicExecution | undefined {
    return this.dynamics.find(({ spaces }) => spaces.includes(space));
  }

  /** Those that a store gets, all alternatives included. A space without tasks is not ready for anybody. */
  spacesFor(store: Store, recipients: readonly Group[]): ManualSpace[] {
    const isForAll = (groups: readonly Group[]) =>
      !groups.length || recipients.every((group) => groups.includes(group));
    return this.spaces.filter(
      ({ groups, tasks }) =>
        tasks.length && (isForAll(groups) || groups.some(({ stores }) => stores.includes(store))),
    );
  }

  /** One that the manual has already stays as it is. */
  addSpace(space: Space): ManualSpace {
    const known = this.spaces.find((one) => one.space === space);
    if (known) return known;
    const added: ManualSpace = { number: ++this.numbers, space, groups: [], tasks: [] };
    this.spaces = [...this.spaces, added];
    return added;
  }

  /** Gives the dynamic execution that ends with it, for want of a second alternative. */
  removeSpace(space: ManualSpace): DynamicExecution | null {
    const dynamic = this.dynamicOf(space);
    this.spaces = without(this.spaces, space);
    if (!dynamic) return null;
    dynamic.spaces = without(dynamic.spaces, space);
    if (dynamic.spaces.length > 1) return null;
    this.removeDynamic(dynamic);
    return dynamic;
  }

  /** Takes the groups that no longer receive the manual off its spaces. A space that loses all is for everybody again. */
  keepGroups(recipients: readonly Group[]): void {
    for (const space of this.spaces)
      space.groups = space.groups.filter((group) => recipients.includes(group));
  }

  reorderSpaces(spaceIds: readonly number[]): void {
    this.spaces = reordered(
      this.spaces,
      spaceIds.map((id) => this.findSpace(id)),
    );
  }

  /** `place` is that of a photo among those that were chosen with it, here and for details. */
  addTask(
    space: ManualSpace,
    content: Pick<Task, 'picture' | 'createdAt'> & Partial<Omit<Task, 'id'>>,
    place: number | null = null,
  ): Task {
    const task = {
      orientation: '',
      summaryText: null,
      metadata: null,
      details: [],
      ...content,
      id: this.nextId(),
    };
    space.tasks = this.batchOf(space).add(space.tasks, task, place);
    return task;
  }

  removeTask(task: Task): void {
    for (const space of this.spaces) space.tasks = without(space.tasks, task);
  }

  reorderTasks(space: ManualSpace, taskIds: readonly number[]): void {
    space.tasks = reordered(
      space.tasks,
      taskIds.map((id) => findById(space.tasks, id, 'Tarefa não encontrada')),
    );
  }

  addDetail(task: Task, picture: Picture, caption = '', place: number | null = null): Detail {
    const detail = { id: this.nextId(), picture, caption };
    task.details = this.batchOf(task).add(task.details, detail, place);
    return detail;
  }

  removeDetail(task: Task, detail: Detail): void {
    task.details = without(task.details, detail);
  }

  addDynamic(name: string, spaces: readonly ManualSpace[]): DynamicExecution {
    const dynamic = { id: this.nextId(), number: ++this.numbers, name, spaces };
    this.changeDynamic(dynamic, name, spaces);
    this.dynamics = [...this.dynamics, dynamic];
    return dynamic;
  }

  changeDynamic(dynamic: DynamicExecution, name: string, spaces: readonly ManualSpace[]): void {
    if (!name.trim()) throw new Refusal(406, 'Dê um nome à execução dinâmica');
    if (new Set(spaces).size < 2)
      throw new Refusal(406, 'Uma execução dinâmica precisa de dois espaços ou mais');
    if (spaces.some((space) => (this.dynamicOf(space) ?? dynamic) !== dynamic)) {
      throw new Refusal(406, 'Um dos espaços já pertence a outra execução dinâmica');
    }
    dynamic.name = name;
    dynamic.spaces = spaces;
  }

  removeDynamic(dynamic: DynamicExecution): void {
    this.dynamics = without(this.dynamics, dynamic);
  }

  /** Takes over all of another manual's, under ids of its own. */
  copyFrom(source: Outline, createdAt: string): void {
    for (const { space, groups, tasks } of source.spaces) {
      const copy = this.addSpace(space);
      copy.groups = groups;
      for (const { details, ...content } of tasks) {
        const task = this.addTask(copy, { ...content, createdAt });
        for (const { picture, caption } of details) this.addDetail(task, picture, caption);
      }
    }
    for (const { name, spaces } of source.dynamics) {
      this.addDynamic(
        name,
        spaces.map(({ space }) => this.findSpace(space.id)),
      );
    }
  }

  private batchOf(owner: ManualSpace | Task): Batch {
    if (!this.batches.has(owner)) this.batches.set(owner, new Batch());
    return this.batches.get(owner)!;
  }
}

function without<T>(list: readonly T[], entry: T): T[] {
  return list.filter((one) => one !== entry);
}

/** What the new order does not name comes last. */
function reordered<T>(list: readonly T[], order: readonly T[]): T[] {
  return [...new Set([...order, ...list])];
}
