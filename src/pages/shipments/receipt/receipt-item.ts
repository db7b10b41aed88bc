import { computed, signal, type WritableSignal } from '@angular/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { LastDelivery } from '@/interfaces/shipments/checklist-store';
import type { ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';
import { DAY, millisecondsUntil } from '@/util/dates/durations';
import { readDateTime, timeOf } from '@/util/dates/local-date-time';
import {
  type Complaints,
  complaintsAbout,
  contradictionsIn,
  firstAnswer,
  isValid,
  NO_COMPLAINTS,
  type Problem,
  type ReceiptAnswer,
  receiptOf,
  storedAnswer,
  withProblemToggled,
} from './receipt-answer';

const { CANCELED, PENDING, RESEND } = ChecklistStatusEnum;

/** What holds for all lines of a receipt. */
export interface ReceiptTerms {
  /** The carrier's last delivery, while it waits for the store's check. */
  readonly uncheckedDelivery: () => LastDelivery | null;
  readonly mayAnswer: () => boolean;
}

/** One item line with the store's answer. It lives as long as the page, also while a search hides it. */
export class ReceiptItem {
  readonly id: number;
  private readonly listed: WritableSignal<ChecklistStoreItem>;
  private readonly entered: WritableSignal<ReceiptAnswer | null>;
  private readonly isSaved = signal(false);

  readonly record = computed(() => this.listed());
  readonly quantity = computed(() => this.record().quantity);
  readonly code = computed(() => this.record().lastStatus.status.code);
  /** How many units are sent again, in the server's words. */
  readonly resent = computed(() => (this.code() === RESEND ? this.record().lastStatus.justification : null));
  /** The details of a "no" are unfolded. */
  readonly showDetail = signal(false);
  /** Until the server lists the line again. */
  readonly isCancelled = signal(false);

  /** The store has not answered the line since it set out. */
  private readonly isUnanswered = computed(() => [PENDING, RESEND].some((code) => code === this.code()));
  /** The delivery that waits has come after the line was sent, for the first time or again. */
  private readonly isDelivered = computed(() => {
    const delivery = this.terms.uncheckedDelivery();
    if (!delivery || this.code() !== RESEND) return !!delivery;
    // Of a delivery that was read from a sheet the server may know only the day, as midnight.
    const unit = timeOf(delivery.deliveryDate) === '00:00' ? 'day' : 'minute';
    return !readDateTime(this.record().lastStatus.date)?.isAfter(delivery.deliveryDate, unit);
  });
  /** As the server last listed it, the line waits for the store's answer. */
  private readonly isOpen = computed(() => this.isUnanswered() && this.isDelivered());
  readonly isOnCarriage = computed(() => this.isUnanswered() && !this.isDelivered());
  private readonly isUnsaved = computed(() => this.isOpen() && !this.isSaved());
  readonly canEdit = computed(() => this.isUnsaved() && this.terms.mayAnswer());
  /** Null until something is entered, and for a line on its way of which the store has counted nothing. */
  readonly newStatus = computed(() => {
    if (this.isOnCarriage() && this.record().lastStatus.receivedQuantity === null) return null;
    // What was saved on this visit stays as it was entered.
    return this.isOpen() || this.isSaved() ? this.entered() : storedAnswer(this.record());
  });
  /** It outlasts the right to answer, which goes with the session. */
  readonly unsavedAnswer = computed(() => (this.isUnsaved() ? this.entered() : null));
  /** Changes with the photos alone. */
  readonly unsavedPhotos = computed(() => this.unsavedAnswer()?.photos);
  readonly validItem = computed(() => {
    const answer = this.unsavedAnswer();
    return !answer || isValid(answer, this.quantity());
  });
  readonly complaints = computed((): Complaints => {
    const answer = this.newStatus();
    if (!answer) return NO_COMPLAINTS;
    if (this.canEdit()) return complaintsAbout(answer, this.quantity());
    return { ...NO_COMPLAINTS, defective: contradictionsIn(answer) };
  });

  /** The store may give up what it still lacks a whole day after the deadline. */
  readonly canCancel = computed(() => {
    if (this.terms.uncheckedDelivery() || this.code() === CANCELED) return false;
    const { absent, defective } = storedAnswer(this.record());
    const isDeliveryLate = millisecondsUntil(this.record().lastStatus.endDate, Date.now()) <= -DAY;
    return isDeliveryLate && (absent || defective || this.code() === RESEND);
  });

  constructor(
    record: ChecklistStoreItem,
    private readonly terms: ReceiptTerms,
    entered: ReceiptAnswer | null = null,
  ) {
    this.id = record.id;
    this.listed = signal(record);
    this.entered = signal(entered);
    this.showDetail.set(entered?.isReceived === 'no');
  }

  relist(record: ChecklistStoreItem): void {
    const isNews = record.lastStatus.date > this.record().lastStatus.date;
    this.listed.set(record);
    this.isCancelled.set(false);
    if (!isNews || this.code() !== RESEND) return;
    // What has been sent once more waits for another answer.
    this.isSaved.set(false);
    this.entered.set(null);
  }

  /** The server has what was entered here, whether or not it could say so. */
  isStored(): boolean {
    const answer = this.entered();
    if (!answer || this.isUnanswered()) return false;
    const { received, defective } = receiptOf(answer, this.quantity());
    const { receivedQuantity, defectiveQuantity } = this.record().lastStatus;
    return received === receivedQuantity && defective === defectiveQuantity;
  }

  toReceive(isReceived: ReceiptAnswer['isReceived']): void {
    this.change({ isReceived });
    if (this.canEdit() && isReceived === 'no') this.showDetail.set(true);
  }

  toggleProblem(problem: Problem): void {
    const answer = this.unsavedAnswer();
    if (answer) this.change(withProblemToggled(answer, problem, this.quantity()));
  }

  change(changes: Partial<ReceiptAnswer>): void {
    if (!this.canEdit()) return;
    this.entered.update((answer) => ({ ...(answer ?? firstAnswer(this.quantity())), ...changes }));
  }

  markSaved(): void {
    this.isSaved.set(true);
    this.showDetail.set(false);
  }
}
