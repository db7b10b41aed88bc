/*
 * Lets the user set quantities and a day for item lines that are to be delivered again, then sends
 * them as one request. On entry the records become `ResentItem` objects, whose signals feed
 * `request`, and `send` writes that request, reports it and moves on. `resend` remembers the
 * object it sent, and `isResent` compares it with the current one and with the server's status of
 * each line. That check may also shorten the list, so what is on the page after a failed try can
 * differ from what was entered.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DateFieldComponent } from '@/components/date-field/date-field.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { Checklist } from '@/interfaces/shipments/checklist';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import type { ChecklistStoreItem, ResendRequest } from '@/interfaces/shipments/checklist-store-item';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistStoreViewService } from '@/providers/shipments/checklist-store-view.service';
import { ChecklistSupplierViewService } from '@/providers/shipments/checklist-supplier-view.service';
import { CalendarService } from '@/util/calendar/calendar.service';
import { readDateTime } from '@/util/dates/local-date-time';
import { Action } from '@/util/failure/action';
import { reasonOf } from '@/util/failure/reason-of';
import { SingleWrite } from '@/util/failure/single-write';
import { watchShown } from '@/util/lifetime/while-shown';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ResendCard } from './resend-card/resend-card';
import { ResentItem } from './resent-item';

const { ANALYSE, PROBLEM, RESEND } = ChecklistStatusEnum;

/** Schedules a new delivery of what a store has missed or found damaged. */
@Component({
  selector: 'page-checklist-listing-supplier-resend',
  imports: [DateFieldComponent, IonContent, ResendCard, TitleBarComponent, TranslatePipe],
  templateUrl: './checklist-listing-supplier-resend.page.html',
  styleUrl: './checklist-listing-supplier-resend.page.scss',
  host: { class: 'pm-narrow-page' },
})
export class ChecklistListingSupplierResendPage {
  readonly checklist = input.required<Checklist>();
  readonly store = input.required<ChecklistStore>();
  readonly items = input.required<readonly ChecklistStoreItem[]>();
  /** The carrier has come to register a delivery, and goes on to that. */
  readonly forDelivery = input(false);
  /** The opener's filter; nothing of it is shown. */
  readonly status = input<ChecklistStatusEnum>();

  private readonly calendar = inject(CalendarService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly question = inject(QuestionService);
  private readonly service = inject(ChecklistSupplierViewService);
  private readonly storeView = inject(ChecklistStoreViewService);
  private readonly session = inject(SessionService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly isShown = watchShown();

  protected readonly sending = new Action({
    onFailure: (error) =>
      this.notice.showFeedback('Ops!', reasonOf(error, 'Não foi possível reenviar os itens.'), 'error'),
  });
  /**
   * Held for the life of the page rather than made in `send`, so that a second try meets the same
   * instance as the one that failed.
   */
  private readonly resending = new SingleWrite();
  protected readonly resent = signal<readonly ResentItem[]>([]);
  /** "YYYY-MM-DD"; empty until one is chosen. */
  protected readonly deliveryDate = signal('');
  protected readonly deliveryDateDisplay = computed(() =>
    readDateTime(this.deliveryDate())?.format('DD/MM/YYYY'),
  );
  /**
   * The length is tested separately because `every` is true for an empty list, which would make a
   * request without lines valid.
   */
  protected readonly validQuantities = computed(
    () => this.resent().length > 0 && this.resent().every(({ isValid }) => isValid()),
  );
  /**
   * Yields the same object until the list, a quantity or the date changes, and a new one after
   * that. `isResent` relies on this identity, so building the request afresh on each read would
   * break its comparison.
   */
  private readonly request = computed<ResendRequest>(() => ({
    quantities: this.resent().map(({ record, sendQuantity }) => ({
      item_id: record.id,
      quantity: sendQuantity(),
    })),
    delivery_date: this.deliveryDate(),
  }));
  /** The request of the last try. What is entered after it makes another one. */
  private sent?: ResendRequest;

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a tela de reenvio de itens');
    // Runs at each entry, so coming back to the page starts again from `items`: removed lines
    // return and typed quantities are reset to the most that may be sent.
    this.resent.set(this.items().map((record) => new ResentItem(record)));
  }

  protected goBack(): void {
    void this.page.close();
  }

  protected async chooseDate(): Promise<void> {
    // Today is the earliest day on offer. A choice that yields no day leaves the previous date in
    // place.
    const day = await this.calendar.chooseDay({ earliest: new Date() });
    if (day) this.deliveryDate.set(day);
  }

  protected async remove(item: ResentItem): Promise<void> {
    const isConfirmed = await this.question.confirm({
      title: 'Confirmar a exclusão?',
      message: this.isWeb ? '' : 'Deseja confirmar a exclusão do item deste envio?',
      confirm: 'Excluir',
      cancel: 'Cancelar',
      destructive: true,
    });
    // The line is found by object identity, and in the list as it stands after the answer, not as
    // it was when the question opened.
    if (isConfirmed) this.resent.update((items) => items.filter((other) => other !== item));
  }

  /** The button stays locked until the next page is there. */
  protected send(): void {
    // The steps are awaited in turn, so a failed write skips the notice and the navigation, and
    // the page stays open with its entries.
    void this.sending.run(async () => {
      // Composed before the write, so the message names the day that stood there when sending
      // began, even if the field changes meanwhile.
      const done = `A entrega dos itens foi programada para ${this.deliveryDateDisplay()}.`;
      await this.resending.send(
        () => this.resend(),
        () => this.isResent(),
      );
      if (!this.forDelivery()) this.notice.showFeedback('Entrega programada', done, 'success');
      this.tracking.action('Fechou entrega de reenvio de itens');
      // The user may have gone elsewhere while the write ran and is then not pulled to another
      // page, but this one is closed all the same.
      if (this.isShown()) await this.leave();
      // What is on its way can be neither corrected nor sent once more, so no step back leads here again.
      await this.page.close();
    });
  }

  private resend(): Promise<unknown> {
    // Stored before the call, so that the request is also known when the call fails and its
    // outcome is unclear.
    this.sent = this.request();
    return this.service.reenviarItem(this.store().id, this.sent);
  }

  /** Where it is not, what a colleague has settled meanwhile leaves the list. */
  private async isResent(): Promise<boolean> {
    // The lines are asked about in parallel. If one query fails, the whole check rejects before
    // the list has been touched.
    const lines = await Promise.all(
      this.resent().map(async (item) => {
        const last = await this.storeView.getLastStatus(this.store().id, item.record.id);
        return { item, code: last?.status.code, day: last?.deliveryDate };
      }),
    );
    // Each line must have the resend status and the chosen day. Only the start is compared, so a
    // day of "2024-03-31" also matches a date that carries a time after it.
    const isOnItsWay = lines.every(
      ({ code, day }) => code === RESEND && day?.startsWith(this.deliveryDate()),
    );
    // Compares objects, not contents: lines that are on their way count as this send only if
    // nothing was changed since the last try. It must come before the list is set below, which
    // makes `request` yield a new object.
    if (isOnItsWay && this.sent === this.request()) return true;
    const open = lines.filter(({ code }) => code === PROBLEM || code === ANALYSE);
    // The same `ResentItem` objects are kept, so typed quantities survive. A line without a last
    // status has no code and drops out like a settled one.
    this.resent.set(open.map(({ item }) => item));
    if (!open.length) throw new Error('Nothing is left to send');
    return false;
  }

  private leave(): Promise<void> {
    // The role is decided first: without a supplier, or without a user at all, `forDelivery` has
    // no influence on the target.
    if (!this.session.user()?.isSupplier) return this.navigation.setRoot('ChecklistListingAdmPage');
    return this.forDelivery()
      ? this.navigation.push('DeliveryCreatePage', { checklistStore: this.store() })
      : this.navigation.setRoot('ChecklistListingSupplierPage');
  }
}
