import { computed, inject, type Signal, signal } from '@angular/core';
import type { ChecklistStore, ShipmentStoreList } from '@/interfaces/shipments/checklist-store';
import { SessionService } from '@/providers/session/session.service';
import type { StoresQuery } from '@/providers/shipments/checklist-supplier-view.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import type { ChecklistRow } from '@/util/shipments/checklist-row';

type Filter = Omit<StoresQuery, 'page' | 'columnOrder' | 'orderBy'>;

interface StoreListOptions {
  readonly read: (checklistId: number, query: StoresQuery) => Promise<ShipmentStoreList>;
  /** Each page takes the place of the one before. Otherwise only the first does, and the others are appended. */
  readonly isNumbered?: boolean;
  readonly onFailure: (failed: { readonly wasAppending: boolean }) => void;
}

/** Stores of a shipment, page by page: how they are narrowed, and the way to the items of one. */
export class StoreList {
  private readonly navigation = inject(NavigationService);
  private readonly session = inject(SessionService);
  private readonly filter = signal<Filter>({});
  private isAppending = false;

  readonly stores = new PagedList((page) => this.readStores(page), {
    covers: (page) => page === 1 || !!this.options.isNumbered,
    onFailure: () => this.options.onFailure({ wasAppending: this.isAppending }),
  });
  readonly isFiltered = computed(() => Object.values(this.filter()).flat().some(Boolean));
  readonly mayOpen = computed(() => this.session.hasPermission('checklist_view'));

  constructor(
    readonly checklist: Signal<ChecklistRow>,
    private readonly options: StoreListOptions,
  ) {}

  /** The stores that are shown stay until that page has come. */
  loadStores(page = 1): void {
    void this.stores.showPage(page);
  }

  narrow(filter: Filter): void {
    this.filter.set(filter);
    this.loadStores();
  }

  async filters(): Promise<void> {
    const checklist = this.checklist();
    const result = await this.navigation.openDialog('ChecklistSupplierStoresFiltersModal', { checklist });
    if (result && !result.close) this.narrow(result);
  }

  goToItems(store: ChecklistStore): void {
    void this.navigation.push('ChecklistSupplierItemsPage', { checklist: this.checklist(), store });
  }

  private async readStores(page: number) {
    this.isAppending = page > 1 && !this.options.isNumbered;
    return readPage(await this.options.read(this.checklist().id, { ...this.filter(), page }));
  }
}
