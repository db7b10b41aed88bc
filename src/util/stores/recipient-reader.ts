import { inject } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { GroupStores, StoreGroup } from '@/interfaces/stores/store-group';
import { SessionService } from '@/providers/session/session.service';
import { StoreGroupsService } from '@/providers/stores/store-groups.service';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { RecipientOptions, SavedRecipients } from './recipient-options';
import { type ListedStore, listedStores, type Sections, storesIn, withGroup } from './store-sections';

export interface Selection {
  /** All of the company, in the server's order. */
  readonly groups: readonly StoreGroup[];
  readonly sections: Sections;
  /** The chosen groups whose stores could not be read, each with the ids of its saved ones. */
  readonly unread: readonly { readonly id: number; readonly savedStoreIds: readonly number[] }[];
}

type Restored = Omit<Selection, 'groups'>;

/** Asks the server for what a `RecipientChoice` shows. */
export class RecipientReader {
  private readonly storeGroups = inject(StoreGroupsService);
  private readonly session = inject(SessionService);
  private readonly notice = inject(NoticeService);
  private readonly failure = inject(FailureService);

  constructor(private readonly options: RecipientOptions) {}

  /** The company's groups, with the saved ones chosen and exactly the saved stores marked. */
  async readSelection(): Promise<Selection> {
    const saved = await this.options.saved?.();
    const groups = recordOf(await this.storeGroups.getGroups(this.companyId()));
    if (!saved) return { groups, sections: [], unread: [] };

    const chosen = groups.filter((group) => saved.groups.some(({ id }) => id === group.id));
    const restored = await (this.options.readsSaved === 'one-by-one'
      ? this.restoreOneByOne(chosen, saved)
      : this.restoreTogether(chosen, groups));
    const savedIds = new Set(saved.stores.map(({ id }) => id));
    for (const store of storesIn(restored.sections)) store.checked.set(savedIds.has(store.id));
    return { groups, ...restored };
  }

  async readStores(groupId: number): Promise<ListedStore[]> {
    return listedStores(await this.storeGroups.getStoresByGroup(this.companyId(), groupId));
  }

  private async restoreTogether(
    chosen: readonly StoreGroup[],
    all: readonly StoreGroup[],
  ): Promise<Restored> {
    const answers = await this.readTogether(all.map(({ id }) => id));
    const sections = chosen.reduce<Sections>((before, group) => {
      const answer = answers.find(({ id }) => id === group.id);
      return withGroup(before, group, answer ? listedStores(answer) : [], () => false);
    }, []);
    return { sections, unread: [] };
  }

  private async readTogether(groupIds: number[]): Promise<readonly (GroupStores & { id: number })[]> {
    if (this.options.readsSaved === 'together-as-list') {
      return this.storeGroups.getStoresByGroupsAsList(this.companyId(), groupIds);
    }
    const { groups, storeXGroups } = await this.storeGroups.getStoresByGroups(this.companyId(), groupIds);
    return groups.map((group) => ({ ...group, StoreXGroups: storeXGroups }));
  }

  private async restoreOneByOne(chosen: readonly StoreGroup[], saved: SavedRecipients): Promise<Restored> {
    let sections: Sections = [];
    const failures: { id: number; error: unknown }[] = [];
    const chooseEach = async () => {
      for (const group of chosen) {
        try {
          sections = withGroup(sections, group, await this.readStores(group.id));
        } catch (error) {
          failures.push({ id: group.id, error });
        }
      }
    };
    if (chosen.length) await this.notice.whileLoading(chooseEach);
    const { onGroupFailure = (error) => this.failure.report(error) } = this.options;
    if (failures.length) await onGroupFailure(failures[0].error);

    const unread = failures.map(({ id }) => ({
      id,
      savedStoreIds: saved.stores
        .filter(({ groupIds }) => groupIds?.includes(id) ?? true)
        .map((store) => store.id),
    }));
    return { sections, unread };
  }

  private companyId(): number {
    const company = this.session.company();
    if (!company) throw new Error('The user works in no company');
    return company.id;
  }
}
