import { computed, inject, Injectable, signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualStoreSpace, ManualStoreSpaces } from '@/interfaces/manuals/manual-store-space';
import { ALL_SPACE_STATUSES, type ManualStoreStatusCode } from '@/interfaces/manuals/status-codes';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { FailureService } from '@/util/failure/failure.service';
import { SingleWrite } from '@/util/failure/single-write';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { watchShown } from '@/util/lifetime/while-shown';
import { onReturn } from '@/util/navigation/page-ref';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { ManualEnd } from './manual-end';
import { StoreTask } from './store-task';

/** So long (milliseconds) until statuses are asked for again that could not be read. */
const NEXT_TRY = 5000;

const byOrder = (one: { order: number }, other: { order: number }) => one.order - other.order;

/** A space whose tasks have been read. */
interface SpaceTasks {
  readonly manualStoreSpaceId: number;
  readonly spaceSelectedId: number | null;
  readonly resources: readonly StoreTask[];
  readonly fiveStarImage?: string;
}

/**
 * One store's work on one manual, as the store's page and the evaluator's step through it: space by space and task
 * by task. The page provides it. A read that fails leaves the page only where that has nothing to show yet.
 */
@Injectable()
export class StoreExecution {
  private readonly failure = inject(FailureService);
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly lifetime = new Lifetime();
  /** The user is on the page. */
  readonly isShown = watchShown();

  /** Both are there from `begin` on. */
  manual!: Manual;
  storeId!: number;

  /** The space whose tasks are on display. */
  manualStoreSpaceId = 0;

  /** The newest refresh of each space's status, which alone counts. */
  private readonly refreshes = new Map<number, object>();
  private spacesRead: Promise<unknown> = Promise.resolve();
  private readonly renewal = new LatestLoad(() => this.followSpaces(), { renews: false });
  /** It is read with the tasks. */
  private readonly status = new LatestLoad(() => this.readStatus(), { renews: false });
  private readonly tryAgain = this.lifetime.debounce(NEXT_TRY, (spaceId: number) =>
    this.refreshStatuses(spaceId),
  );
  private readonly tasks = new LatestLoad(() => this.readTasks(), {
    onFailure: (error) => this.returnToFormerSpace(error),
  });

  /** The store's status in the manual; unknown until it has been read. */
  readonly statusCode = this.status.value;
  /** The store has sent its work, and head office has not given it back yet. */
  readonly isUnderReview = computed(() => this.statusCode() === 'AA' || this.statusCode() === 'PA');
  readonly end = new ManualEnd();
  /** The manual has ended, and with it all work on it. */
  readonly blockAvaliation = this.end.blockAvaliation;
  readonly spaces = signal<readonly ManualStoreSpace[]>([]);
  readonly spaceSelectedId = signal<number | null>(null);
  readonly spaceSelected = computed(() => this.spaces().find(({ id }) => id === this.spaceSelectedId()));
  /** None while those of another space are on their way. */
  readonly resources = computed(() => (!this.tasks.isLoading() && this.tasks.value()?.resources) || []);
  readonly hasResources = computed(() => this.resources().length > 0);
  /** The first photo of the space that had five stars when its tasks were read. */
  readonly fiveStarImage = computed(() => this.tasks.value()?.fiveStarImage);
  readonly slideSelected = signal(0);
  /** The task on display. */
  readonly task = computed(() => this.resources().at(this.slideSelected()));

  constructor() {
    onReturn(() => this.renewal.renew());
  }

  begin(manual: Manual, storeId: number): void {
    this.manual = manual;
    this.storeId = storeId;
    this.end.watch(() => manual);
  }

  /** Where it cannot be read, the one that is known stays. */
  getManualStatus(): Promise<boolean> {
    return this.status.reload();
  }

  /** Asks the server, and changes nothing here. */
  async readStatus(): Promise<ManualStoreStatusCode> {
    return recordOf(await this.manuals.getStatus(this.manual.id, this.storeId)).code;
  }

  /** Fills `spaces` and gives the server's answer; nothing after a failure, or when the page is gone. */
  async getSpaces(status: string | readonly string[] | null): Promise<ManualStoreSpaces | undefined> {
    try {
      const answer = await this.notice.whileLoading(() => this.readSpaces(status));
      this.spaces.set([...answer.data].sort(byOrder));
      return this.lifetime.hasEnded ? undefined : answer;
    } catch (error) {
      await this.leaveWithError(error);
      return undefined;
    }
  }

  /**
   * Shows a space's tasks, from the first. False after a failure, and when the user has gone on meanwhile, to another
   * space or page.
   */
  async getResources(manualStoreSpaceId: number): Promise<boolean> {
    this.manualStoreSpaceId = manualStoreSpaceId;
    if (!(await this.tasks.reload())) return false;
    this.slideSelected.set(0);
    // Others may have worked in it since the spaces were read.
    void this.getSpaceStatus(manualStoreSpaceId);
    return this.isShown();
  }

  /** Shows another space in place of the one on display, which the store has given up. */
  replaceSpace(space: ManualStoreSpace): Promise<boolean> {
    this.changeSpace(this.spaceSelectedId(), space);
    this.spaceSelectedId.set(space.id);
    this.tasks.clear();
    return this.getResources(space.id);
  }

  /**
   * Runs `send`, which changes a task. After a failure the task shows what the server has, and by that it may be `isDone`
   * all the same. Another try takes the same `write`.
   */
  async write(
    task: StoreTask,
    send: () => Promise<unknown>,
    isDone: () => boolean,
    write = new SingleWrite(),
  ): Promise<void> {
    await write.send(send, () => this.readTask(task).then(isDone));
    this.refreshStatuses(task.spaceId);
  }

  /** Shows what the server has by now of a task, unless that has changed here meanwhile. */
  async readTask(task: StoreTask): Promise<void> {
    const statusRead = this.getManualStatus();
    const held = task.newest();
    const resources = recordOf(await this.manuals.getResources(task.spaceId));
    const stored = resources.find(({ id }) => id === task.resource.id);
    if (stored && held === task.newest()) task.follow(stored);
    void this.getSpaceStatus(task.spaceId);
    await statusRead;
  }

  /**
   * After an answer or an evaluation has come or gone. What cannot be read stays as it is; the store's status is asked
   * for again, as it decides whether the work can be sent.
   */
  refreshStatuses(spaceId = this.manualStoreSpaceId): void {
    void this.getManualStatus().then(() => this.status.hasFailed() && this.tryAgain(spaceId));
    void this.getSpaceStatus(spaceId);
  }

  /** After a thread has been read: the space on display has as many unread comments as its tasks. */
  recountComments(): void {
    if (!this.hasResources()) return;
    const comments = this.resources().reduce((sum, task) => sum + task.unreadComments(), 0);
    this.changeSpace(this.manualStoreSpaceId, { comments });
  }

  /** Leaves, by default for the root page, and says that something went wrong, but only while the page is shown. */
  async leaveWithError(error?: unknown, leave = () => this.navigation.backToRoot()): Promise<void> {
    await this.failure.report(error, async () => {
      if (!this.isShown()) return;
      await leave();
      this.notice.showError();
    });
  }

  /** Others may have worked in them. */
  private async followSpaces(): Promise<void> {
    if (!this.spaces().length) return;
    const { data } = await this.readSpaces(ALL_SPACE_STATUSES);
    for (const { id, status, comments } of data) this.changeSpace(id, { status, comments });
  }

  private readSpaces(status: string | readonly string[] | null): Promise<ManualStoreSpaces> {
    const reading = this.manuals.getSpaces(this.manual.id, this.storeId, status, '1');
    this.spacesRead = reading.catch(() => undefined);
    return reading;
  }

  private async getSpaceStatus(id: number): Promise<void> {
    const refresh = {};
    this.refreshes.set(id, refresh);
    try {
      // A list that is on its way would put an older status over the one that is read now.
      await this.spacesRead;
      const status = recordOf(await this.manuals.getStoreSpaceStatus(id));
      if (this.refreshes.get(id) === refresh) this.changeSpace(id, { status });
    } catch (error) {
      await this.failure.report(error, () => undefined);
    }
  }

  private async returnToFormerSpace(error: unknown): Promise<void> {
    const former = this.tasks.value();
    if (!former) return this.leaveWithError(error);
    this.manualStoreSpaceId = former.manualStoreSpaceId;
    this.spaceSelectedId.set(former.spaceSelectedId);
    await this.failure.report(error, () => this.isShown() && this.notice.showError());
  }

  private changeSpace(id: number | null, changes: Partial<ManualStoreSpace>): void {
    this.spaces.update((spaces) =>
      spaces.map((space) => (space.id === id ? { ...space, ...changes } : space)),
    );
  }

  private async readTasks(): Promise<SpaceTasks> {
    const { manualStoreSpaceId } = this;
    const spaceSelectedId = this.spaceSelectedId();
    const statusRead = this.getManualStatus();
    const known = new Map(
      this.tasks.value()?.resources.map((task) => [task.resource.id, { task, newest: task.newest() }]),
    );
    const resources = recordOf(await this.manuals.getResources(manualStoreSpaceId));
    // Before the status is known, nobody knows either what may be done with a task.
    if (!this.statusCode()) await statusRead;
    if (!resources.length || !this.statusCode())
      throw new Error('The space has no tasks, or the store no status');
    const best = resources.flatMap(({ evidences }) => evidences).find(({ vote }) => Number(vote) === 5);
    return {
      manualStoreSpaceId,
      spaceSelectedId,
      resources: [...resources].sort(byOrder).map((resource) => {
        const held = known.get(resource.id);
        if (held?.task.spaceId !== manualStoreSpaceId) return new StoreTask(resource, manualStoreSpaceId);
        // An answer or an evaluation may have been sent meanwhile.
        if (held.newest === held.task.newest()) held.task.follow(resource);
        return held.task;
      }),
      fiveStarImage: best?.image,
    };
  }
}
