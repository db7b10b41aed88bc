import { inject, signal } from '@angular/core';
import { type Move, moved } from '@/components/reorder-list/reorder-list.component';
import { recordOf } from '@/http-service/record-of';
import type {
  CategoryWithSpaces,
  ManualSpace,
  SpaceCategory,
  SpaceGroup,
} from '@/interfaces/manuals/manual-space';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { FiltersService } from '@/providers/reports/filters.service';
import { EditedRecord } from '@/util/edited-record/edited-record';
import { Action } from '@/util/failure/action';
import { FailureService } from '@/util/failure/failure.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { followStored } from '@/util/manuals/follow-stored';
import { SpaceEntry } from '@/util/manuals/space-entry';
import { TaskSyncService } from '@/util/manuals/task-sync.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { QuestionService } from '@/util/notice/question.service';
import { compareItemsString } from '@/util/sort/sort';
import type { OfferedGroup } from '@/util/stores/recipient-choice';
import { type EditedManual, QUIETLY } from '../edited-manual';
import type { DynamicExecutions } from './dynamic-executions';

/** Milliseconds until it is looked again whether the photos have arrived. */
const NEXT_LOOK = 500;

/** The spaces that the manual asks the stores to set up, in their order, and the groups to which each applies. */
export class ManualSpaces {
  private readonly failure = inject(FailureService);
  private readonly filters = inject(FiltersService);
  private readonly manuals = inject(ManualsCreateService);
  private readonly navigation = inject(NavigationService);
  private readonly questions = inject(QuestionService);
  private readonly sync = inject(TaskSyncService);
  private readonly lifetime = new Lifetime();

  private readonly spacesList = new LatestLoad(() => this.getSpaces(), QUIETLY);
  private readonly spacesFilter = new LatestLoad(async () => recordOf(await this.filters.getSpaces([])), {
    onFailure: (error) => this.failure.report(error),
  });
  private readonly entries = signal<readonly SpaceEntry[]>([]);
  private loading?: Promise<void>;
  /** Their last read has failed. */
  private readonly withUnreadGroups = new WeakSet<SpaceEntry>();
  /** An arrow key can move a space again before the loading notice is there. */
  private readonly reordering = new Action();

  readonly spacesManual = this.entries.asReadonly();

  constructor(
    private readonly manual: EditedManual,
    private readonly dynamic: DynamicExecutions,
  ) {}

  /** Reads what is neither there nor on its way, and waits for the manual's spaces with their groups and tasks. */
  load(): Promise<void> {
    void this.spacesFilter.ensure();
    return (this.loading ??= this.read().finally(() => (this.loading = undefined)));
  }

  /** The same for what is there already: colleagues may have changed it. */
  async refresh(): Promise<void> {
    const manualId = this.manual.storedId;
    // Photos that are on their way would show twice.
    const settled = this.entries().filter((space) => !space.entries().some((photo) => photo.loading()));
    const tasks = settled.map((space) => this.sync.read({ manualId, space }).catch(() => undefined));
    await Promise.all([this.spacesList.restart(), this.getGroupsBySpace(), ...tasks]);
    await this.load();
  }

  /** Adds what the user ticks in the catalogue. True when they want a space that it lacks; nothing when they leave. */
  async selectSpace(): Promise<boolean | undefined> {
    if (!this.spacesFilter.value() && !(await this.manual.whileLoading(() => this.spacesFilter.ensure())))
      return;
    const result = await this.navigation.openDialog('SpacesFilterModal', {
      items: this.spacesFilter.value(),
      filterItems: this.entries().map(({ id }) => id),
      type: 'manual',
    });
    const chosen = result?.items.map(({ id, spaceName }) => ({ id: Number(id), spaceName })) ?? [];
    if (chosen.length) {
      await this.change(async (manualId) => {
        await this.manuals.addSpacesInManual(
          manualId,
          chosen.map(({ id }) => id),
        );
        await this.append(chosen);
      });
    }
    return result?.newSpace;
  }

  /** Offers a space that has just been created from now on, and puts it on the manual. */
  async addSpace(space: ManualSpace, category: SpaceCategory): Promise<void> {
    this.spacesFilter.update((all) => withSpace(all, category, space));
    await this.orShowStored(() => this.manuals.addSpaceInManual(this.manual.storedId, space.id));
    await this.append([space]);
  }

  async removeSpace(space: SpaceEntry): Promise<void> {
    const question = { title: 'common.delete_space_confirm', confirm: 'common.yes', cancel: 'common.no' };
    if (!(await this.questions.confirm({ ...question, destructive: true }))) return;
    await this.change(async (manualId) => {
      const answer = await this.manuals.removeSpaceInManual(manualId, space.id);
      this.entries.update((all) => all.filter((one) => one !== space));
      this.dynamic.spaceRemoved(space, answer?.data?.dynamic);
      // Without the answer nobody knows which execution has gone with the space.
      if (!answer) await this.dynamic.load();
    });
  }

  async reorderSpaces(move: Move): Promise<void> {
    await this.reordering.run(async () => {
      const before = this.entries();
      this.entries.set(moved(before, move));
      const ids = this.entries().map(({ id }) => id);
      const isDone = await this.change((manualId) => this.manuals.reorderSpacesInManual(manualId, ids));
      if (!isDone && !this.isRead()) this.entries.set(before);
    });
  }

  async getGroupsBySpace(): Promise<void> {
    await Promise.all(this.entries().map((space) => this.readGroups(space)));
  }

  /** `groups` are those that receive the manual. */
  async addGroupsInSpace(space: SpaceEntry, groups: readonly OfferedGroup[]): Promise<void> {
    // The choice replaces all groups of the space, so these must be known.
    if (this.withUnreadGroups.has(space) && !(await this.manual.change(() => this.askGroups(space)))) return;
    const before = space.groups();
    const ids = signal(idsOf(before));
    const record = new EditedRecord(ids);
    const result = await this.navigation.openDialog(
      'SpaceGroupsModal',
      { manualId: this.manual.storedId, space, groups, active: this.manual.isActive() },
      { backdropDismiss: false },
    );
    if (!result) return;
    ids.set(idsOf(space.groups()));
    const isDone = await this.change(async (manualId) => {
      const stored = recordOf(await this.manuals.getSpaceGroups(manualId, space.id));
      const hasNews = record.follow([ids, idsOf(stored)]);
      await this.manuals.addGroupsInSpace(manualId, space.id, ids());
      if (hasNews) await this.readGroups(space);
    });
    if (!isDone && !this.isRead()) space.groups.set(before);
  }

  checkGroupsWithoutSpace(groups: readonly SpaceGroup[]): boolean {
    return groups.some(({ id }) => !this.entries().some((space) => space.appliesTo(id)));
  }

  /** A space that applies to all groups of the manual is for the stores outside of them, too. */
  hasSpaceForAll(groups: readonly SpaceGroup[]): boolean {
    return this.entries().some((space) => groups.every(({ id }) => space.appliesTo(id)));
  }

  /** False after a read that has failed: then something only seems to be missing, or to be there. */
  isRead(): boolean {
    const isComplete = (space: SpaceEntry) => space.hasTasksRead() && !this.withUnreadGroups.has(space);
    return !!this.spacesList.value() && this.entries().every(isComplete);
  }

  /** A photo that has not reached the server is no task. */
  hasSpaceWithoutTask(): boolean {
    return this.entries().some(({ photos }) => !photos().some(({ id }) => id() !== ''));
  }

  /** Waits for the photos that are on their way. False when one does not arrive, or had failed before. */
  async finishUploads(): Promise<boolean> {
    const missing = this.entries().flatMap((space) =>
      space.entries().filter((photo) => photo.upload() !== 'stored'),
    );
    const areLoading = () => missing.some((photo) => photo.loading());
    if (areLoading()) {
      await this.manual.whileLoading(async () => {
        while (areLoading() && (await this.lifetime.wait(NEXT_LOOK)));
      });
    }
    return missing.every((photo) => photo.upload() === 'stored');
  }

  /** Sends what was written on the tasks, and their order, where the server may lack it. */
  async settleTasks(): Promise<void> {
    const manualId = this.manual.storedId;
    await Promise.all(this.entries().map((space) => this.sync.settle({ manualId, space })));
  }

  private change(work: (manualId: number) => Promise<unknown>): Promise<boolean> {
    return this.manual.change((manualId) => this.orShowStored(() => work(manualId)));
  }

  /** What the server has shows after a failure: the change may be stored, and only its answer lost. */
  private async orShowStored(work: () => Promise<unknown>): Promise<void> {
    try {
      await work();
    } catch (error) {
      for (const space of this.entries()) this.withUnreadGroups.add(space);
      this.spacesList.clear();
      await Promise.all([this.load(), this.dynamic.load()]);
      throw error;
    }
  }

  /** What fails at first is asked for once more, with the spaces: it may be gone with one of them. */
  private async read(): Promise<void> {
    for (let tries = 2; tries && !this.isRead(); tries--) await this.spacesList.restart();
  }

  private async getSpaces(): Promise<readonly ManualSpace[]> {
    const catalogue = recordOf(await this.manuals.getSpaces());
    await this.getSpacesInManual(catalogue);
    return catalogue;
  }

  private async getSpacesInManual(catalogue: readonly ManualSpace[]): Promise<void> {
    const manualId = this.manual.storedId;
    const read = async () => {
      const rows = recordOf(await this.manuals.getSpacesInManual(manualId));
      return rows.toSorted((a, b) => (a.order ?? 0) - (b.order ?? 0));
    };
    await followStored(this.entries, read, {
      idOf: ({ id }) => id,
      take: ({ id }, shown) => {
        if (shown) return shown;
        const space = new SpaceEntry(catalogue.find((one) => one.id === id) ?? { id, spaceName: `#${id}` });
        space.hasTasksRead.set(false);
        this.withUnreadGroups.add(space);
        return space;
      },
      inOrder: true,
    });
    await Promise.all(
      this.entries().map(async (space) => {
        const tasks = space.hasTasksRead() || this.sync.read({ manualId, space }).catch(() => undefined);
        if (this.withUnreadGroups.has(space)) await this.readGroups(space);
        await tasks;
      }),
    );
  }

  /** Where they cannot be read, those that were known stay. */
  private async readGroups(space: SpaceEntry): Promise<void> {
    await this.askGroups(space).catch(() => this.withUnreadGroups.add(space));
  }

  private async askGroups(space: SpaceEntry): Promise<void> {
    const groups = [...recordOf(await this.manuals.getSpaceGroups(this.manual.storedId, space.id))];
    space.groups.set(groups.sort(compareItemsString('groupName')));
    this.withUnreadGroups.delete(space);
  }

  private async append(spaces: readonly ManualSpace[]): Promise<void> {
    const added = spaces.map((space) => new SpaceEntry(space));
    await Promise.all(added.map((space) => this.readGroups(space)));
    // It may have been read meanwhile.
    const isNew = ({ id }: SpaceEntry) => !this.entries().some((one) => one.id === id);
    this.entries.update((all) => [...all, ...added.filter(isNew)]);
  }
}

function idsOf(groups: readonly SpaceGroup[] = []): readonly number[] {
  return groups.map(({ id }) => id);
}

/** A category that had no space before is not listed yet. */
function withSpace(
  all: readonly CategoryWithSpaces[],
  category: SpaceCategory,
  space: ManualSpace,
): readonly CategoryWithSpaces[] {
  const listed = all.some(({ id }) => id === category.id) ? all : [...all, { ...category, spaces: [] }];
  return listed.map((one) => (one.id === category.id ? { ...one, spaces: [...one.spaces, space] } : one));
}
