import { computed, inject, type Signal, signal } from '@angular/core';
import type { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import type { ChecklistStoreItem, ChecklistStoreItemList } from '@/interfaces/shipments/checklist-store-item';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistDeliveriesService } from '@/providers/shipments/checklist-deliveries.service';
import { ChecklistStoreViewService } from '@/providers/shipments/checklist-store-view.service';
import { Action } from '@/util/failure/action';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PausedSearch } from '@/util/search/paused-search';
import { receiptOf } from './receipt-answer';
import { isUnanswered, ReceiptItem, type ReceiptTerms } from './receipt-item';

/** A page of lines, with the question that it answers. */
interface Listing extends ChecklistStoreItemList {
  readonly searchKey: string;
  readonly statusFilter: ChecklistStatusEnum | null;
}

/** A store's check of what a shipment has brought: its lines, their answers, and the sending of those. */
export class StoreReceipt implements ReceiptTerms {
  private readonly deliveries = inject(ChecklistDeliveriesService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly service = inject(ChecklistStoreViewService);
  private readonly session = inject(SessionService);
  private readonly saving = new Action({
    coversScreen: true,
    // A line that fails is only counted, so what is thrown comes from the verification.
    onFailure: () => {
      this.verification.set('failed');
      this.notice.showFeedback(
        'Erro ao salvar!',
        'Os itens foram salvos, mas não foi possível concluir a conferência da entrega. Tente novamente.',
        'error',
      );
    },
  });

  /** Every line that was ever listed: a search must not take an answer away. */
  private readonly known = signal<readonly ReceiptItem[]>([]);
  private readonly verification = signal<'unsent' | 'failed' | 'done'>('unsent');
  private isAskingToLeave = false;

  readonly search = new PausedSearch(() => this.loadItems());
  readonly statusFilter = signal<ChecklistStatusEnum | null>(null);
  readonly list = new PagedList((page) => this.readItems(page), {
    covers: (page) => page === 1,
    onLoaded: () => this.onLoaded(),
    onFailure: () => this.notice.showFeedback('Ops!', 'Não foi possivel carregar o envio.', 'error'),
  });
  readonly items = computed(() => this.list.rows().filter((item) => !item.isCancelled()));
  readonly isFiltered = computed(() => {
    const listing = this.list.answer();
    return !!listing?.searchKey || !!listing?.statusFilter;
  });

  /** A search that has left one line must be there to be undone. */
  readonly offersSearch = computed(() => {
    const listing = this.list.answer();
    return !!this.search.typed() || !!listing?.searchKey || (listing?.meta.total ?? 0) >= 2;
  });

  readonly hasNotVerifiedDelivery = computed(() => this.checklist().lastDelivery?.verified === 0);
  readonly mayAnswer = computed(() => this.session.hasPermission('checklist_answer'));

  /** In the order of the list, and then those that it does not show now. */
  private readonly unsaved = computed(() =>
    [...new Set([...this.items(), ...this.known()])].filter((item) => item.unsavedAnswer()),
  );
  private readonly invalid = computed(() => this.unsaved().filter((item) => !item.validItem()));
  readonly thereAreUnsavedItems = computed(() => this.unsaved().length > 0);
  readonly validAll = computed(() => this.thereAreUnsavedItems() && !this.invalid().length);
  readonly hidesInvalidItem = computed(() => this.invalid().some((item) => !this.items().includes(item)));

  /** The answers are with the server and the verification is not: it has failed, now or on an earlier visit. */
  readonly owesVerification = computed(() => {
    if (!this.hasNotVerifiedDelivery() || this.thereAreUnsavedItems() || this.saving.running()) return false;
    return this.verification() === 'unsent' ? this.isAllAnswered() : this.verification() === 'failed';
  });

  constructor(
    private readonly checklist: Signal<ChecklistStore>,
    private readonly onLoaded: () => void,
  ) {}

  /** From the first page; the cards stay until that has come. */
  loadItems(): Promise<void> {
    return this.list.showPage(1);
  }

  setStatusFilter(code: ChecklistStatusEnum): void {
    this.statusFilter.update((inForce) => (inForce === code ? null : code));
    this.search.submit();
  }

  /** True when every answer is saved. */
  async save(): Promise<boolean> {
    return (await this.confirmSave()) && this.send();
  }

  /** Sends the answers that are unsaved, and after the last one the verification. */
  async send(): Promise<boolean> {
    const itemError: ReceiptItem[] = [];
    const hasRun = await this.saving.run(async () => {
      for (const item of this.unsaved()) await this.sendAnswer(item).catch(() => itemError.push(item));
      // A verified delivery takes no answers on a later visit, so it waits for those that are missing.
      if (!itemError.length && !(await this.hasOpenItems())) await this.verify();
    });
    if (!hasRun) return false;
    if (itemError.length) {
      // Another device may have answered them: then its answers show.
      void this.list.renew();
      this.notice.showFeedback('Erro ao salvar!', 'Nem todos os itens foram salvos corretamente.', 'error');
    } else if (this.verification() === 'done') {
      this.notice.showFeedback('Tudo salvo!', 'Todos os itens foram salvos.', 'success');
    } else {
      this.notice.showFeedback(
        'Respostas salvas!',
        'Ainda há itens desta entrega sem resposta. Você pode informá-los agora ou mais tarde.',
        'success',
      );
    }
    return !itemError.length;
  }

  async mayLeave(): Promise<boolean> {
    if (this.isAskingToLeave || this.saving.running()) return false;
    if (!this.thereAreUnsavedItems()) return true;
    this.isAskingToLeave = true;
    try {
      const choice = await this.askToLeave();
      return choice === 'confirm' ? await this.save() : choice === 'close';
    } finally {
      this.isAskingToLeave = false;
    }
  }

  private askToLeave(): Promise<string | undefined> {
    return this.notice.showAlert({
      icon: 'warning',
      title: 'Existem itens não salvos!',
      text: 'Os dados não salvos serão perdidos.',
      buttons: {
        back: { text: 'Ficar aqui' },
        close: { text: 'Sair' },
        ...(this.validAll() && { confirm: { text: 'Salvar e sair' } }),
      },
    });
  }

  private confirmSave(): Promise<boolean> {
    return this.questions.confirm({
      title: 'Confirmar?',
      message: 'Ao prosseguir, os dados informados, não poderão ser editados futuramente.',
      cancel: 'Cancelar',
      confirm: 'Confirmar',
    });
  }

  private async sendAnswer(item: ReceiptItem): Promise<void> {
    const answer = item.unsavedAnswer();
    if (!answer) return;
    await this.service.updateItemStatus(this.checklist().id, item.id, receiptOf(answer, item.quantity()));
    item.markSaved();
  }

  private async verify(): Promise<void> {
    const { lastDelivery } = this.checklist();
    if (lastDelivery) await this.deliveries.markDeliveryAsVerified(lastDelivery.id);
    this.verification.set('done');
  }

  /** Asks the server, which also knows the lines that were never listed here. */
  private async hasOpenItems(): Promise<boolean> {
    this.verification.set('unsent');
    for (let page = 1, lastPage = 1; page <= lastPage; page++) {
      const { data, meta } = await this.service.getItems(this.checklist().id, '', null, page);
      if (data.some((line) => line.quantity > 0 && isUnanswered(line))) return true;
      lastPage = meta.last_page;
    }
    return false;
  }

  private isAllAnswered(): boolean {
    const listsAll = !!this.list.answer() && !this.isFiltered() && !this.list.hasMore();
    return listsAll && !this.items().some((item) => item.canEdit());
  }

  private async readItems(page: number): Promise<Page<ReceiptItem, Listing>> {
    const [searchKey, statusFilter] = [this.search.text(), this.statusFilter()];
    const answer = await this.service.getItems(this.checklist().id, searchKey, statusFilter, page);
    const data = answer.data.filter(({ quantity }) => quantity > 0);
    return readPage({ ...answer, data, searchKey, statusFilter }, (record) => this.itemOf(record));
  }

  private itemOf(record: ChecklistStoreItem): ReceiptItem {
    const held = this.known().find(({ id }) => id === record.id);
    held?.relist(record);
    if (held) return held;
    const item = new ReceiptItem(record, this);
    this.known.update((items) => [...items, item]);
    return item;
  }
}
