/*
 * Lists the lines of one shipment for a store and opens the dialogs that belong to a line. The
 * lines, their answers, saving and the question before leaving are held by `StoreReceipt`; this
 * page starts its search on each entry and hands it a callback to run after loads. That callback
 * looks for the line named by `itemId` and asks for more pages until it turns up. The dialogs
 * receive a line's record as it stands when they are opened.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { sameId } from '@/interfaces/filter-id';
import { watchShown } from '@/util/lifetime/while-shown';
import { NavigationService } from '@/util/navigation/navigation.service';
import { beforeLeaving, PageRef } from '@/util/navigation/page-ref';
import type { ChecklistStoreRow } from '@/util/shipments/checklist-row';
import { ItemCancellation } from '@/util/shipments/item-cancellation';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ReceiptCard } from './receipt-card/receipt-card';
import { ReceiptHead } from './receipt-head/receipt-head';
import type { ReceiptItem } from './receipt-item';
import { StoreReceipt } from './store-receipt';

/**
 * `emptyText` looks up its wording here by `code`, so a filter that is added needs its own `empty`
 * text.
 */
const FILTERS = [
  { code: ChecklistStatusEnum.RECEIVED, name: 'Recebido', empty: 'Nenhum item recebido.' },
  { code: ChecklistStatusEnum.DEFECTIVE, name: 'Avariado', empty: 'Nenhum item avariado.' },
  { code: ChecklistStatusEnum.ABSENT, name: 'Falta Item', empty: 'Nenhum item faltante.' },
  { code: ChecklistStatusEnum.PENDING, name: 'Pendente', empty: 'Nenhum item pendente.' },
];

/** A store goes through what a shipment has brought and says, item by item, whether all is well. */
@Component({
  selector: 'page-checklist-listing-store-detail',
  imports: [
    CommonEmptyListingComponent,
    IonContent,
    ListStateComponent,
    PausedSearchDirective,
    ReceiptCard,
    ReceiptHead,
    SearchBoxComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './checklist-listing-store-detail.page.html',
  styleUrl: './checklist-listing-store-detail.page.scss',
  host: { class: 'pm-narrow-page' },
})
export class ChecklistListingStoreDetailPage {
  /**
   * A required input has no value yet while the fields are initialised, so `StoreReceipt` is given
   * the signal itself and reads it later.
   */
  readonly checklist = input.required<ChecklistStoreRow>();
  /** The line whose thread opens after every load that lists it, for which further pages come by themselves. */
  readonly itemId = input<number>();

  private readonly navigation = inject(NavigationService);
  private readonly page = inject(PageRef);
  private readonly tracking = inject(UsageTrackingService);
  private readonly cancellation = new ItemCancellation();
  private readonly isShown = watchShown();

  /**
   * Must be created during construction, because `StoreReceipt` calls `inject` in its own fields.
   * The arrow function puts off reading `itemId` until a load has finished.
   */
  protected readonly receipt = new StoreReceipt(this.checklist, () => this.openNamedThread());
  protected readonly filters = FILTERS;
  /**
   * With no filter chosen, `statusFilter` is null, no entry matches and the general text is used.
   */
  protected readonly emptyText = computed(
    () => FILTERS.find(({ code }) => code === this.receipt.statusFilter())?.empty ?? 'Nenhum item.',
  );

  constructor() {
    // `mayLeave` also answers false while answers are being sent or its question is already open,
    // so a second attempt to leave doesn't ask twice.
    beforeLeaving(() => this.receipt.mayLeave());
  }

  /**
   * Ionic calls this on every entry, also when the user comes back to a page kept in the stack,
   * which the constructor would miss.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou um envio');
    this.receipt.search.submit();
  }

  protected goBack(): void {
    void this.page.close();
  }

  protected goToCommentsModal({ record }: ReceiptItem): void {
    void this.navigation.openDialog('ChecklistCommentsModal', {
      item: record(),
      storeId: this.checklist().id,
    });
  }

  protected goToStatusModal({ record }: ReceiptItem): void {
    const checklist = this.checklist();
    void this.navigation.openDialog('ChecklistItemStatusModal', {
      item: record(),
      checklist,
      storeId: checklist.id,
    });
  }

  protected itemInfo({ record }: ReceiptItem): void {
    void this.navigation.openDialog('ChecklistInfoItemModal', { item: record() });
  }

  protected async cancel({ record, isCancelled }: ReceiptItem): Promise<void> {
    const checklist = this.checklist();
    // The mark is set only after the cancellation has succeeded. It takes the line out of
    // `receipt.items` at once, and `relist` clears it when the server lists the line again.
    if (await this.cancellation.cancel(checklist.id, record(), checklist)) isCancelled.set(true);
  }

  private openNamedThread(): void {
    const { items, isFiltered, list } = this.receipt;
    // Searches only the lines loaded so far and not cancelled.
    const named = items().find(({ id }) => sameId(id, this.itemId()));
    // A load can finish after another page has covered this one; the dialog must not open over
    // that.
    if (named && this.isShown()) this.goToCommentsModal(named);
    // If the line is on page 3, the loads of pages 1 and 2 each end here and ask for the next, and
    // the load of page 3 opens the thread. Under a search or status filter the line may be left
    // out altogether, so no further pages are fetched for it.
    if (this.itemId() && !named && !isFiltered()) void list.showMore();
  }
}
