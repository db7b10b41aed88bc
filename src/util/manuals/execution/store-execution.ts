import { computed, inject, Injectable, signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { Evidence } from '@/interfaces/manuals/evidence';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualStoreSpace, ManualStoreSpaces } from '@/interfaces/manuals/manual-store-space';
import type { ManualStoreStatusCode } from '@/interfaces/manuals/status-codes';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { FailureService } from '@/util/failure/failure.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { watchShown } from '@/util/lifetime/while-shown';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { ManualEnd } from './manual-end';
import { StoreTask } from './store-task';

const byOrder = (one: { order: number }, other: { order: number }) => one.order - other.order;

/**
 * One store's work on one manual, as the store's page and the evaluator's step through it: space by space and task
 * by task. The page provides it. A read that fails leaves the page.
 */
@Injectable()
export class StoreExecution {
  private readonly failure = inject(FailureService);
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly lifetime = new Lifetime();
  private readonly isShown = watchShown();

  /** Both are there from `begin` on. */
  manual!: Manual;
  storeId!: number;

  /** The space whose tasks are on display. */
  manualStoreSpaceId = 0;

  private canExecuteError = true;
  /** The newest refresh of each space's status, which alone counts. */
  private readonly refreshes = new Map<number, object>();
  private readonly leaving = { onFailure: (error: unknown) => this.leaveUnlessBusy(error) };
  private readonly status = new LatestLoad(() => this.readStatus(), this.leaving);
  private readonly tasks = new LatestLoad(() => this.readTasks(), this.leaving);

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
  readonly resources = computed(() => this.tasks.value()?.resources ?? []);
  readonly hasResources = computed(() => this.resources().length > 0);
  /** The first photo of the space that had five stars when its tasks were read. */
  readonly fiveStarImage = computed(() => this.tasks.value()?.fiveStarImage);
  readonly slideSelected = signal(0);
  /** The task on display. */
  readonly task = computed(() => this.resources().at(this.slideSelected()));

  begin(manual: Manual, storeId: number): void {
    this.manual = manual;
    this.storeId = storeId;
    this.end.watch(() => manual);
  }

  getManualStatus(): Promise<boolean> {
    return this.status.reload();
  }

  /** The same for a user on the way out, whom a failure does not concern. */
  async getManualStatusAsync(): Promise<void> {
    const code = await this.readStatus().catch(() => undefined);
    if (code) this.status.update(() => code);
  }

  /** Asks the server, and changes nothing here. */
  async readStatus(): Promise<ManualStoreStatusCode> {
    return recordOf(await this.manuals.getStatus(this.manual.id, this.storeId)).code;
  }

  /** Fills `spaces` and gives the server's answer; nothing after a failure, or when the page is gone. */
  async getSpaces(status: string | readonly string[] | null): Promise<ManualStoreSpaces | undefined> {
    try {
      const answer = await this.manuals.getSpaces(this.manual.id, this.storeId, status, '1');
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
    this.slideSelected.set(0);
    return (await this.tasks.restart()) && this.isShown();
  }

  /** Asks the server for an answer to a task of this space that is unknown here. */
  async findNewAnswer(manualStoreSpaceId: number, task: StoreTask): Promise<Evidence | undefined> {
    const resources = recordOf(await this.manuals.getResources(manualStoreSpaceId));
    const newest = resources.find(({ id }) => id === task.resource.id)?.evidences.at(0);
    return newest?.id === task.newest()?.id ? undefined : newest;
  }

  /** After an answer or an evaluation has come or gone. */
  refreshStatuses(): void {
    void this.getManualStatus();
    void this.getSpaceStatus();
  }

  /** After an evaluation that was undone and not given anew. What this cannot read is no reason to leave. */
  recheckSpaceStatus(): Promise<void> {
    return this.getSpaceStatus(() => undefined);
  }

  /** After a thread has been read: the space on display has as many unread comments as its tasks. */
  recountComments(): void {
    if (!this.hasResources()) return;
    const comments = this.resources().reduce((sum, task) => sum + task.unreadComments(), 0);
    this.changeSpace(this.manualStoreSpaceId, { comments });
  }

  /** Leaves, by default for the root page, and says that something went wrong: once, and only while the page is shown. */
  async leaveWithError(error?: unknown, leave = () => this.navigation.backToRoot()): Promise<void> {
    await this.failure.report(error, async () => {
      if (!this.canExecuteError || !this.isShown()) return;
      this.canExecuteError = false;
      await leave();
      this.notice.showError();
    });
  }

  private async getSpaceStatus(
    onFailure: (error: unknown) => unknown = (error) => this.leaveUnlessBusy(error),
  ): Promise<void> {
    const id = this.manualStoreSpaceId;
    const refresh = {};
    this.refreshes.set(id, refresh);
    try {
      const status = recordOf(await this.manuals.getStoreSpaceStatus(id));
      if (this.refreshes.get(id) === refresh) this.changeSpace(id, { status });
    } catch (error) {
      if (this.refreshes.get(id) === refresh) await onFailure(error);
    }
  }

  /** What the user is writing in a dialog above the tasks is worth more than a fresh status. */
  private async leaveUnlessBusy(error: unknown): Promise<void> {
    const isBusy = this.isShown() && this.hasResources() && this.navigation.hasDialog();
    if (isBusy) await this.failure.report(error);
    else await this.leaveWithError(error);
  }

  private changeSpace(id: number, changes: Partial<ManualStoreSpace>): void {
    this.spaces.update((spaces) =>
      spaces.map((space) => (space.id === id ? { ...space, ...changes } : space)),
    );
  }

  private async readTasks(): Promise<{ resources: readonly StoreTask[]; fiveStarImage?: string }> {
    const resources = recordOf(await this.manuals.getResources(this.manualStoreSpaceId));
    if (!resources.length) throw new Error('The space has no tasks');
    const best = resources.flatMap(({ evidences }) => evidences).find(({ vote }) => Number(vote) === 5);
    return {
      resources: [...resources].sort(byOrder).map((resource) => new StoreTask(resource)),
      fiveStarImage: best?.image,
    };
  }
}
