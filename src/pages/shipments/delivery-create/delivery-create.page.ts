/*
 * Registers either a signed delivery or an occurrence for one store. `confirmed` decides which of
 * the two drafts `create` completes; a delivery first passes the dialog of terms, and both kinds
 * end in `register`, which sends, shows the outcome, tracks it and closes the page. `registering`
 * surrounds that whole path and tells its failures. `isRegistered` goes along with each sending,
 * to find out from the store's own record whether the delivery has arrived.
 */
import { Component, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { recordOf } from '@/http-service/record-of';
import { CheckIcon } from '@/icons/icons/check.icon';
import { CloseFilledIcon } from '@/icons/icons/close-circle-filled.icon';
import { OkFilledIcon } from '@/icons/icons/ok-circle-filled.icon';
import type { DeliveryOccurrence, DeliveryReceiver } from '@/interfaces/shipments/checklist-delivery';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import { ChecklistDeliveriesService } from '@/providers/shipments/checklist-deliveries.service';
import { ChecklistStoreViewService } from '@/providers/shipments/checklist-store-view.service';
import { Action } from '@/util/failure/action';
import { reasonOf } from '@/util/failure/reason-of';
import { SingleWrite } from '@/util/failure/single-write';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { OccurrenceDraft, ReceiverDraft } from './delivery-draft';
import { OccurrenceFields } from './occurrence-fields/occurrence-fields';
import { ReceiverFields } from './receiver-fields/receiver-fields';

/** What the carrier and the tracker are told of a registration. */
const DELIVERED = {
  title: 'Entrega confirmada',
  picture: 'assets/imgs/delivery-confirmed.svg',
  action: 'Registrou uma entrega',
};
/**
 * Needs the same shape as `DELIVERED`, whose type `register` takes for its outcome.
 */
const NOT_DELIVERED = {
  title: 'Ocorrência registrada',
  picture: 'assets/imgs/delivery-not-confirmed.svg',
  action: 'Registrou uma ocorrência',
};

/** At a store's door the carrier has the delivery signed for, or says why it could not be made. */
@Component({
  selector: 'page-delivery-create',
  imports: [
    CheckIcon,
    CloseFilledIcon,
    IonContent,
    OccurrenceFields,
    OkFilledIcon,
    ReceiverFields,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './delivery-create.page.html',
  styleUrl: './delivery-create.page.scss',
  host: { class: 'pm-narrow-page' },
})
export class DeliveryCreatePage {
  readonly checklistStore = input.required<ChecklistStore>();

  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly service = inject(ChecklistDeliveriesService);
  private readonly stores = inject(ChecklistStoreViewService);
  private readonly tracking = inject(UsageTrackingService);
  /**
   * One action serves both kinds of registration. It receives what they throw, so `register` and
   * its callers have no catch of their own.
   */
  private readonly registering = new Action({
    onFailure: (error) =>
      this.tell(reasonOf(error, 'Falha ao registrar entrega, tente novamente mais tarde!')),
  });
  /**
   * Kept as long as the page and not made anew for each press, so that another try goes through
   * the same instance as the one before.
   */
  private readonly registration = new SingleWrite();

  /** Whether the delivery was made; null until the carrier has said. */
  protected readonly confirmed = signal<boolean | null>(null);
  protected readonly receiver = new ReceiverDraft();
  protected readonly occurrence = new OccurrenceDraft(() =>
    this.tell('Arquivo não suportado, insira uma imagem em JPG ou PNG'),
  );
  protected readonly reasons = new LatestLoad(async () => recordOf(await this.service.getReasons()), {
    onFailure: () => this.tell('Ocorreu um erro, tente novamente mais tarde!'),
  });

  constructor() {
    this.tracking.screen('Acessou o registro de entrega');
  }

  ionViewWillEnter(): void {
    void this.notice.whileLoading(() => this.reasons.reload());
  }

  protected goBack(): void {
    void this.page.close();
  }

  protected create(): void {
    // At most one of these two is set. A `confirmed` of null counts like false here, so before the
    // carrier has answered the occurrence draft is asked, and as long as that gives null the
    // notice about required fields appears.
    const receiver = this.confirmed() ? this.receiver.complete() : null;
    const occurrence = this.confirmed() ? null : this.occurrence.complete();
    if (receiver) void this.registering.run(() => this.registerDelivery(receiver));
    else if (occurrence) void this.registering.run(() => this.registerOccurrence(occurrence));
    else this.notice.showFeedback('Aviso', 'Por favor preencha os campos obrigatórios antes de continuar.');
  }

  private async registerDelivery(receiver: DeliveryReceiver): Promise<void> {
    const data = this.checklistStore();
    const terms = await this.navigation.openDialog('DeliveryTermsConfirmModal', { data });
    // Terms that are declined, or a dialog closed without an answer, end here: nothing is sent and
    // the page stays open with its entries.
    if (!terms?.confirm) return;
    await this.register(() => this.service.createConfirmedDelivery(data.id, receiver), DELIVERED);
  }

  private registerOccurrence(occurrence: DeliveryOccurrence): Promise<void> {
    const { id } = this.checklistStore();
    return this.register(() => this.service.createNotConfirmedDelivery(id, occurrence), NOT_DELIVERED);
  }

  private async register(send: () => Promise<unknown>, outcome: typeof DELIVERED): Promise<void> {
    // The order matters: an error that leaves this line skips the rest, so that no success is
    // shown or tracked and the page does not close over what was entered.
    await this.notice.whileLoading(() => this.registration.send(send, () => this.isRegistered()));
    this.notice.showImageFeedback(outcome.title, outcome.picture);
    this.tracking.action(outcome.action);
    await this.page.close();
  }

  /** The store has a newer delivery than the opener knew, with what is entered here. */
  private async isRegistered(): Promise<boolean> {
    // The input still holds the store as it was when the page was opened, which makes its last
    // delivery the mark to compare with.
    const { id, lastDelivery: known } = this.checklistStore();
    const { lastDelivery } = recordOf(await this.stores.get(id));
    // If delivery 7 was known and the server still gives 7, nothing new has arrived. An 8, or a
    // first delivery where none was known, goes on to the comparison below.
    if (!lastDelivery || lastDelivery.id === known?.id) return false;
    // Made text because the comparison is strict: a number 123 would not equal a stored '123'. For
    // an occurrence the result is not used.
    const isSameInvoice = lastDelivery.nfeNumber === String(this.receiver.complete()?.nfeNumber);
    // Someone else may have registered a newer delivery meanwhile, so being newer is not enough. A
    // signed one must also carry the same invoice number, and an occurrence must find the newer
    // one unconfirmed.
    return this.confirmed() ? isSameInvoice : !lastDelivery.confirmed;
  }

  private tell(failure: string): void {
    this.notice.showFeedback('Ops!', failure, 'error');
  }
}
