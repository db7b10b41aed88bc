/*
 * Lists the items of one store page by page and lets the user filter, resend, cancel and discuss
 * them. Every read goes through `readItems`, which takes the filter signals as they stand, drops
 * lines cancelled here and wraps the rest as `ListedItem`. After each load `afterLoad` opens the
 * thread of a requested item, or fetches a further page to look for it, and has listed problems
 * marked as seen. Ticks live in the rows themselves and end when the list is replaced.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { Checklist } from '@/interfaces/shipments/checklist';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import type { ChecklistStoreItemList } from '@/interfaces/shipments/checklist-store-item';
import { sameId } from '@/interfaces/filter-id';
import { CountedPipe } from '@/pipes/counted.pipe';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistSupplierViewService } from '@/providers/shipments/checklist-supplier-view.service';
import { Action } from '@/util/failure/action';
import { watchShown } from '@/util/lifetime/while-shown';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { ItemCancellation } from '@/util/shipments/item-cancellation';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { wait } from '@/util/wait/wait';
import { ItemCard } from './item-card/item-card';
import { ListedItem } from './listed-item';

/** A problem counts as seen so many milliseconds after it was listed. */
const SEEN_AFTER = 1000;

/** What one store was sent in a shipment, for head office and the carrier, who answer its problems here. */
@Component({
  selector: 'page-checklist-supplier-items',
  imports: [
    CommonEmptyListingComponent,
    CountedPipe,
    IonContent,
    IonIcon,
    ItemCard,
    ListStateComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './checklist-supplier-items.page.html',
  styleUrl: './checklist-supplier-items.page.scss',
})
export class ChecklistSupplierItemsPage {
  readonly checklist = input.required<Checklist>();
  readonly store = input.required<ChecklistStore>();
  /** The line whose thread opens after every load that lists it, for which further pages come by themselves. */
  readonly itemId = input<number>();
  /** The carrier has come to register a delivery, which follows the resend. */
  readonly forDelivery = input(false);

  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly service = inject(ChecklistSupplierViewService);
  private readonly session = inject(SessionService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly cancellation = new ItemCancellation();
  /**
   * Covers both the dialog and the count after it, so a failure of either ends in the general
   * error message.
   */
  private readonly commenting = new Action({ onFailure: () => this.notice.showError() });

  private readonly storeId = computed(() => this.store().id);
  private readonly name = signal('');
  /** The server still lists them, and a further page must not bring them back. */
  private readonly cancelledIds = new Set<number>();
  private readonly isShown = watchShown();

  protected readonly Status = ChecklistStatusEnum;
  protected readonly status = signal<ChecklistStatusEnum>(ChecklistStatusEnum.ALL);
  protected readonly isFiltered = computed(() => !!this.name() || this.status() !== ChecklistStatusEnum.ALL);
  protected readonly list = new PagedList((page) => this.readItems(page), {
    covers: (page) => page === 1,
    onLoaded: () => this.afterLoad(),
    // A renewed list has new `ListedItem` objects without ticks, so while something is ticked this
    // answers no.
    renews: (): boolean => !this.itemsChecked().length,
    onFailure: () => this.notice.showFeedback('Ops!', 'Não foi possivel carregar os itens.', 'error'),
  });
  protected readonly itemsChecked = computed(() => this.list.rows().filter(({ checked }) => checked()));
  protected readonly canAnswer = computed(() => this.session.hasPermission('checklist_answer_store'));

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a listagem de itens');
    void this.loadItems();
  }

  protected goBack(): void {
    void this.page.close();
  }

  protected async filters(): Promise<void> {
    const result = await this.navigation.openDialog('ChecklistSupplierItemsFiltersModal', {
      checklist: this.checklist(),
    });
    if (!result || result.close) return;
    // Both signals are set before the load, because `readItems` reads them. Whatever the result
    // leaves out goes back to no filter and does not keep its former value.
    this.name.set(result.name ?? '');
    this.status.set(result.status || ChecklistStatusEnum.ALL);
    await this.loadItems();
  }

  protected resend(): void {
    void this.navigation.push('ChecklistListingSupplierResendPage', {
      checklist: this.checklist(),
      status: this.status(),
      store: this.store(),
      items: this.itemsChecked().map(({ record }) => record),
      forDelivery: this.forDelivery(),
    });
  }

  protected async cancel({ id, record }: ListedItem): Promise<void> {
    if (!(await this.cancellation.cancel(this.storeId(), record, this.checklist()))) return;
    // `remove` takes the line out of the rows now; the remembered id keeps it out of pages read
    // later, until `loadItems` starts over.
    this.cancelledIds.add(id);
    this.list.remove(id);
  }

  protected goToCommentsModal(item: ListedItem): void {
    void this.commenting.run(async () => {
      // Taken before the dialog opens, as the session may end or change while the thread is open.
      const isSameSession = this.session.watch();
      await this.navigation.openDialog('ChecklistCommentsModal', {
        item: item.record,
        storeId: this.storeId(),
      });
      // The dialog can stay open for long. If the page is gone or the session is another by then,
      // the count is neither asked for nor shown.
      if (!this.isShown() || !isSameSession()) return;
      const count = () => this.service.countUnreadItemComments(this.storeId(), item.id);
      const { data: unread } = await this.notice.whileLoading(count);
      item.totalComments.set(unread);
    });
  }

  protected goToStatusModal({ record }: ListedItem): void {
    void this.navigation.openDialog('ChecklistItemStatusModal', {
      item: record,
      store: this.store(),
      checklist: this.checklist(),
    });
  }

  /** From the first page; the cards stay until that has come. */
  private loadItems(): Promise<void> {
    this.cancelledIds.clear();
    return this.list.showPage(1);
  }

  private async readItems(page: number): Promise<Page<ListedItem, ChecklistStoreItemList>> {
    const answer = await this.service.getItems(this.storeId(), this.status(), this.name(), page);
    // Only `data` is thinned out; the other fields of the answer go to `readPage` as they came, so
    // a page may bring fewer rows than the server sent.
    const data = answer.data.filter(({ id }) => !this.cancelledIds.has(id));
    return readPage({ ...answer, data }, (record) => new ListedItem(record));
  }

  private afterLoad(): void {
    const items = this.list.rows();
    const named = items.find(({ id }) => sameId(id, this.itemId()));
    if (named && this.isShown()) this.goToCommentsModal(named);
    // With the wanted line on page 3, the loads of pages 1 and 2 each end here and ask for the
    // next, which comes back to `afterLoad`. Under a filter the search is off, since the line may
    // be filtered out and further pages would be fetched for nothing.
    if (this.itemId() && !named && !this.isFiltered()) void this.list.showMore();
    // Looks at all rows and not just the new page, so once a problem is listed every further load
    // marks its page too. Someone who may not answer changes nothing by looking.
    if (this.canAnswer() && items.some(({ code }) => code === ChecklistStatusEnum.PROBLEM)) {
      void this.setToInAnalyse();
    }
  }

  /** Outlasts the page: whoever leaves at once has seen the problems too. */
  private async setToInAnalyse(): Promise<void> {
    const isSameSession = this.session.watch();
    // Noted before the wait, since another page may have come by the time it ends.
    const page = this.list.page();
    await wait(SEEN_AFTER);
    // A request now would go out in the name of someone else than the one who saw the list.
    if (!isSameSession()) return;
    try {
      await this.service.setToInAnalyse(this.storeId(), page);
    } catch {
      // Told here, because `afterLoad` does not wait for the result and nobody else would catch
      // the failure.
      this.notice.showFeedback('Ops!', 'Não foi possivel marcar os itens como lidos.', 'error');
    }
  }
}
