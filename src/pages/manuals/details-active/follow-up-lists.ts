import { computed, inject, signal } from '@angular/core';
import { CustomTab } from '@/interfaces/custom-tab';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { ManualStores } from '@/util/manuals/manual-stores';
import { ProgressList } from './progress-list';

type ListType = 'group' | 'commercial' | 'vm' | 'store';

/** The four lists of the follow-up, of which one is shown. Each is fetched when it is first shown in a visit. */
export class FollowUpLists {
  private readonly manuals = inject(ManualsService);
  /** Those that were fetched in this visit. */
  private readonly fetched = new Set<ListType>();

  private readonly lists = {
    group: new ProgressList('Group', () => this.manuals.getByGroups(this.manualId())),
    commercial: new ProgressList('Commercial', () => this.manuals.getByCommercial(this.manualId())),
    vm: new ProgressList('Supervisor', () => this.manuals.getBySupervisor(this.manualId())),
    store: new ManualStores(() => ({ manualId: this.manualId() })),
  };

  readonly tabs = [
    new CustomTab<ListType>('group', 'common.group'),
    new CustomTab<ListType>('commercial', 'common.commercial'),
    new CustomTab<ListType>('vm', 'VM'),
    new CustomTab<ListType>('store', 'common.stores'),
  ];
  readonly listType = signal<ListType>('group');
  readonly stores = this.lists.store;
  /** Null while the stores are shown. */
  readonly progress = computed(() => {
    const type = this.listType();
    return type === 'store' ? null : this.lists[type];
  });
  readonly search = computed(() => this.lists[this.listType()].search);
  /** Of the stores also those on further pages. */
  readonly count = computed(() => this.progress()?.rows().length ?? this.stores.list.total());

  constructor(private readonly manualId: () => number) {}

  listTypeChanged(type: ListType): void {
    this.listType.set(type);
    if (!this.fetched.has(type) || !this.lists[type].hasRows()) this.loadList();
  }

  /** An evaluation on the page above may have moved a store in any of the lists. */
  reloadList(): void {
    this.fetched.clear();
    this.loadList();
  }

  private loadList(): void {
    this.fetched.add(this.listType());
    void this.lists[this.listType()].reload();
  }
}
