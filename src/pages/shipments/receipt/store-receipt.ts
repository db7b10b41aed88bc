import { computed, inject, linkedSignal, type Signal, signal } from '@angular/core';
import type { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import type { ChecklistStoreItem, ChecklistStoreItemList } from '@/interfaces/shipments/checklist-store-item';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistDeliveriesService } from '@/providers/shipments/checklist-deliveries.service';
import { ChecklistStoreViewService } from '@/providers/shipments/checklist-store-view.service';
import { StorageService } from '@/providers/storage/storage.service';
import { Action } from '@/util/failure/action';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PausedSearch } from '@/util/search/paused-search';
import { DeviceCopy } from './device-copy';
import { type ReceiptAnswer, receiptOf } from './receipt-answer';
import { ReceiptItem, type ReceiptTerms } from './receipt-item';

/** A page of lines, with the question that it answers. */
interface Listing extends ChecklistStoreItemList {
  readonly searchKey: string;
  readonly statusFilter: ChecklistStatusEnum | null;
}

/** An unsaved answer as the device keeps it, without its photos and with the line as it was then. */
interface KeptAnswer {
  readonly record: ChecklistStoreItem;
  readonly answer: ReceiptAnswer;
}

/** By the line's id. */
type KeptPhotos = ReadonlyMap<number, ReceiptAnswer['photos']>;

/** What the store is told once its answers are sent. */
const OUTCOMES = {
  unsaved: ['Erro ao salvar!', 'Nem todos os itens foram salvos corretamente.', 'error'],
  unverified: [
    'Erro ao salvar!',
    'Os itens foram salvos, mas não foi possível concluir a conferência da entrega. Tente novamente.',
    'error',
  ],
  open: [
    'Respostas salvas!',
    'Ainda há itens desta entrega sem resposta. Você pode informá-los agora ou mais tarde.',
    'success',
  ],
  done: ['Tudo salvo!', 'Todos os itens foram salvos.', 'success'],
} as const;

type Outcome = keyof typeof OUTCOMES;

/** A store's check of what a shipment has brought: its lines, their answers, and the sending of those. */
export class StoreReceipt implements ReceiptTerms {
  private readonly deliveries = inject(ChecklistDeliveriesService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly service = inject(ChecklistStoreViewService);
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);
  private readonly device = new DeviceCopy();
  private readonly saving = new Action({ coversScreen: true });

  /** Every line that was ever read: a search must not take an answer away. */
  private readonly known = signal<readonly ReceiptItem[]>([]);
  private readonly hasOpenLines = computed(() => this.known().some((item) => item.canEdit()));
  /** The id of the delivery whose check is concluded here: another one may come while the page is open. */
  private readonly verified = signal<number | undefined>(undefined);
  private isAskingToLeave = false;
  private takingUp?: Promise<void>;

  readonly search = new PausedSearch(() => this.loadItems());
  readonly statusFilter = signal<ChecklistStatusEnum | null>(null);
  readonly list = new PagedList((page) => this.readItems(page), {
    covers: (page) => page === 1,
    onLoaded: () => {
      // Those that are not listed may be open, or be answered by now on another device.
      const isOpenListed = this.items().some((item) => item.canEdit());
      if (this.uncheckedDelivery() && !isOpenListed) this.readLines().catch(console.debug);
      this.onLoaded();
    },
    onFailure: () => this.notice.showFeedback('Ops!', 'Não foi possivel carregar o envio.', 'error'),
  });
  readonly total = signal<ChecklistStoreItemList['total'] | undefined>(undefined);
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

  readonly lastDelivery = linkedSignal(() => this.checklist().lastDelivery);
  readonly uncheckedDelivery = computed(() => {
    const delivery = this.lastDelivery();
    return delivery?.verified === 0 ? delivery : null;
  });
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
    const delivery = this.uncheckedDelivery();
    if (!this.mayAnswer() || !delivery || delivery.id === this.verified()) return false;
    return !this.saving.running() && this.known().length > 0 && !this.hasOpenLines();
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
    let outcome = 'unsaved' as Outcome;
    if (!(await this.saving.run(async () => (outcome = await this.sendAll())))) return false;
    const [title, text, icon] = OUTCOMES[outcome];
    this.notice.showFeedback(title, text, icon);
    return icon === 'success';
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

  private async sendAll(): Promise<Outcome> {
    const failed: ReceiptItem[] = [];
    for (const item of this.unsaved()) {
      await this.sendAnswer(item).catch((error: unknown) => {
        if (statusOf(error) === 401) throw error;
        failed.push(item);
      });
    }
    // An answer may have arrived all the same, another device may have given one, or the next delivery have come.
    const isRead = await succeeds(this.readLines().then(() => this.readDelivery()));
    if (failed.some((item) => !item.isStored())) return 'unsaved';
    // A verified delivery takes no answers on a later visit, so it waits for those that are missing.
    if (this.hasOpenLines()) return 'open';
    return isRead && (await succeeds(this.verify())) ? 'done' : 'unverified';
  }

  private async sendAnswer(item: ReceiptItem): Promise<void> {
    const answer = item.unsavedAnswer();
    if (!answer) return;
    await this.service.updateItemStatus(this.checklist().id, item.id, receiptOf(answer, item.quantity()));
    item.markSaved();
  }

  private async verify(): Promise<void> {
    const delivery = this.lastDelivery();
    if (delivery) await this.deliveries.markDeliveryAsVerified(delivery.id);
    this.verified.set(delivery?.id);
  }

  /** How all lines stand, whatever the list shows of them. */
  private async readLines(): Promise<void> {
    for (let page = 1, lastPage = 1; page <= lastPage; page++) {
      const { data, meta } = await this.read('', null, page);
      for (const line of data) this.itemOf(line);
      lastPage = meta.last_page;
    }
  }

  /** The goods may have come since the opener listed the shipment. */
  private async readDelivery(): Promise<void> {
    const { lastDelivery } = recordOf(await this.service.get(this.checklist().id));
    // What has come in it may not be listed.
    if (lastDelivery?.id !== this.lastDelivery()?.id) await this.readLines();
    this.lastDelivery.set(lastDelivery);
  }

  /** Goes on with what was unsaved when the page ended without having been left. */
  private async takeUpAnswers(): Promise<void> {
    const key = `receipt_${this.session.user()?.id}_${this.checklist().id}`;
    const photosKey = `${key}_photos`;
    const kept = (await this.storage.get<readonly KeptAnswer[]>(key)) ?? [];
    const photos = await this.storage.get<KeptPhotos>(photosKey);
    const answerOf = ({ record, answer }: KeptAnswer) => ({ ...answer, photos: photos?.get(record.id) });
    this.known.set(kept.map((line) => new ReceiptItem(line.record, this, answerOf(line))));

    const withoutPhotos = (item: ReceiptItem): KeptAnswer => ({
      record: item.record(),
      answer: { ...item.unsavedAnswer()!, photos: undefined },
    });
    this.device.keep(key, () => this.unsaved().map(withoutPhotos));
    // A cheap phone takes too long over photos to write them with each change of a text.
    this.device.keep(photosKey, () => new Map(this.known().map((item) => [item.id, item.unsavedPhotos()])));
  }

  private async readItems(page: number): Promise<Page<ReceiptItem, Listing>> {
    const [searchKey, statusFilter] = [this.search.text(), this.statusFilter()];
    const [answer] = await Promise.all([
      this.read(searchKey, statusFilter, page),
      page === 1 && this.readDelivery().catch(console.debug),
      (this.takingUp ??= this.takeUpAnswers()),
    ]);
    return readPage({ ...answer, searchKey, statusFilter }, (record) => this.itemOf(record));
  }

  private async read(
    searchKey: string,
    statusFilter: ChecklistStatusEnum | null,
    page: number,
  ): Promise<ChecklistStoreItemList> {
    const answer = await this.service.getItems(this.checklist().id, searchKey, statusFilter, page);
    this.total.set(answer.total);
    return { ...answer, data: answer.data.filter(({ quantity }) => quantity > 0) };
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

function succeeds(work: Promise<unknown>): Promise<boolean> {
  return work.then(
    () => true,
    () => false,
  );
}
