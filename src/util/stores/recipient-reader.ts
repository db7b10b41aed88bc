import { inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { recordOf } from '@/http-service/record-of';
import type { StoreGroup } from '@/interfaces/stores/store-group';
import { SessionService } from '@/providers/session/session.service';
import { StoreGroupsService } from '@/providers/stores/store-groups.service';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { RecipientOptions, SavedRecipients, SavedStore } from './recipient-options';
import {
  type ListedStore,
  listedStores,
  type Sections,
  storesIn,
  withGroup,
  withOthers,
} from './store-sections';

export interface Selection {
  /** All of the company, in the server's order. */
  readonly groups: readonly StoreGroup[];
  readonly sections: Sections;
}

/** Groups by their ids, each with all its stores. */
type Members = ReadonlyMap<number, readonly ListedStore[]>;

/** Asks the server for what a `RecipientChoice` shows. */
export class RecipientReader {
  private readonly storeGroups = inject(StoreGroupsService);
  private readonly session = inject(SessionService);
  private readonly notice = inject(NoticeService);
  private readonly failure = inject(FailureService);
  private readonly translate = inject(TranslateService);

  constructor(private readonly options: RecipientOptions) {}

  /**
   * The company's groups, with the saved ones chosen and exactly the saved stores marked. `chosenHere` are the groups of
   * a choice that the page shows already: they stay chosen where none are kept, and no notice interrupts the user.
   */
  async readSelection(
    readSaved: RecipientOptions['saved'],
    chosenHere?: readonly number[],
  ): Promise<Selection> {
    // The groups first: a page that gets its record last asks for the groups' stores before it draws what has come.
    const [groups, saved] = await Promise.all([
      this.storeGroups.getGroups(this.companyId()).then(recordOf),
      readSaved?.(),
    ]);
    const hasRecipients = saved?.stores.length || saved?.groups?.length;
    return { groups, sections: hasRecipients ? await this.restore(groups, saved, chosenHere) : [] };
  }

  /** Adds those of the `recipients` that no group lists yet, until a group that holds them is chosen. */
  withOthers(sections: Sections, recipients: readonly ListedStore[]): Sections {
    return withOthers(sections, this.translate.instant('common.other_stores'), recipients);
  }

  async readStores(groupId: number): Promise<ListedStore[]> {
    return listedStores(await this.storeGroups.getStoresByGroup(this.companyId(), groupId));
  }

  private async restore(
    groups: readonly StoreGroup[],
    saved: SavedRecipients,
    chosenHere?: readonly number[],
  ): Promise<Sections> {
    const isSeparate = this.options.readsSaved === 'separately';
    const savedGroups = groups.filter(({ id }) => saved.groups?.some((group) => group.id === id));
    const members = await (isSeparate
      ? this.readSeparately(savedGroups, saved, { coversScreen: !chosenHere })
      : this.readTogether(groups));
    const membersOf = ({ id }: StoreGroup) => members.get(id) ?? [];

    const savedIds = new Set(saved.stores.map(({ id }) => id));
    const isChosen = (group: StoreGroup) =>
      chosenHere?.includes(group.id) || membersOf(group).every(({ id }) => savedIds.has(id));
    const chosen = saved.groups ? savedGroups : fewest(groups.filter(isChosen), membersOf);
    const givesUp = isSeparate ? undefined : () => false;
    let sections: Sections = [];
    for (const group of chosen) sections = withGroup(sections, group, membersOf(group), givesUp);
    for (const store of storesIn(sections)) store.checked.set(savedIds.has(store.id));

    const known = new Map([...members.values()].flat().map((store) => [store.id, store]));
    const recipients = saved.stores.map((store) => known.get(store.id) ?? this.listed(store));
    return this.withOthers(sections, recipients);
  }

  private async readTogether(groups: readonly StoreGroup[]): Promise<Members> {
    const groupIds = groups.map(({ id }) => id);
    if (this.options.readsSaved === 'together-as-list') {
      const answers = await this.storeGroups.getStoresByGroupsAsList(this.companyId(), groupIds);
      return new Map(answers.map((answer) => [answer.id, listedStores(answer)]));
    }
    const answer = await this.storeGroups.getStoresByGroups(this.companyId(), groupIds);
    const StoreXGroups = answer.storeXGroups;
    return new Map(answer.groups.map(({ id, ByGroup }) => [id, listedStores({ ByGroup, StoreXGroups })]));
  }

  /** For a group that cannot be read stand its saved stores. */
  private async readSeparately(
    groups: readonly StoreGroup[],
    saved: SavedRecipients,
    { coversScreen }: { readonly coversScreen: boolean },
  ): Promise<Members> {
    const failures: unknown[] = [];
    const readEach = () =>
      Promise.all(
        groups.map(async ({ id }) => {
          const stores = await this.readStores(id).catch((error: unknown) => {
            failures.push(error);
            return saved.stores.flatMap((store) => (store.groupIds?.includes(id) ? this.listed(store) : []));
          });
          return [id, stores] as const;
        }),
      );
    const members = await (coversScreen && groups.length ? this.notice.whileLoading(readEach) : readEach());
    const { onGroupFailure = (error) => this.failure.report(error) } = this.options;
    if (failures.length) await onGroupFailure(failures[0]);
    return new Map(members);
  }

  private listed(store: SavedStore): ListedStore {
    const nm_store = `${this.translate.instant('common.store')} ${store.id}`;
    return { nm_store, code: null, state: '', city: '', groupIds: [], ...store, checked: signal(true) };
  }

  private companyId(): number {
    const company = this.session.company();
    if (!company) throw new Error('The user works in no company');
    return company.id;
  }
}

/** Without those whose stores the larger ones hold already. */
function fewest(
  groups: readonly StoreGroup[],
  membersOf: (group: StoreGroup) => readonly ListedStore[],
): StoreGroup[] {
  const held = new Set<number>();
  const bySize = groups.toSorted((a, b) => membersOf(b).length - membersOf(a).length);
  const needed = bySize.filter((group) => {
    const before = held.size;
    for (const { id } of membersOf(group)) held.add(id);
    return held.size > before;
  });
  return groups.filter((group) => needed.includes(group));
}
