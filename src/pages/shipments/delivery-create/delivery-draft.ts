import { computed, signal } from '@angular/core';
import { form, maxLength } from '@angular/forms/signals';
import type { DeliveryOccurrence, DeliveryReceiver } from '@/interfaces/shipments/checklist-delivery';
import { CoverChoice } from '@/util/photos/cover-choice';
import { FIXED_SOURCE_TEXTS } from '@/util/photos/source-texts';

const LONGEST_TEXT = 50;
/** An invoice is sent as a number, which holds no more digits exactly. */
const LONGEST_INVOICE = 15;

/** What the carrier has entered of a delivery that was made. */
export class ReceiverDraft {
  private readonly entered = signal({
    nfeNumber: '',
    receiverName: '',
    receiverDocument: '',
    receiverPhone: '',
    acceptTerms: false,
  });

  readonly fields = form(this.entered, (field) => {
    maxLength(field.nfeNumber, LONGEST_INVOICE);
    maxLength(field.receiverName, LONGEST_TEXT);
    maxLength(field.receiverDocument, LONGEST_TEXT);
  });
  /** A JPEG data URL. */
  readonly receiverSignature = signal('');

  /** Null while something is missing, as an invoice 0 is. */
  readonly complete = computed((): DeliveryReceiver | null => {
    const { acceptTerms, nfeNumber, ...person } = this.entered();
    const receiver = { nfeNumber: Number(nfeNumber), ...person, receiverSignature: this.receiverSignature() };
    return acceptTerms && Object.values(receiver).every(Boolean) ? receiver : null;
  });
}

/** What the carrier has entered of a delivery that could not be made. */
export class OccurrenceDraft {
  readonly selectedReason = signal<number | null>(null);
  /** Null until it is typed into. */
  readonly observation = signal<string | null>(null);
  readonly photo: CoverChoice;

  /** Null without a reason. */
  readonly complete = computed((): DeliveryOccurrence | null => {
    const reason = this.selectedReason();
    return reason ? { reason, observation: this.observation(), photo: this.photo.base64Cover() } : null;
  });

  /** `tellRefusal` says that a chosen file is no JPEG or PNG. */
  constructor(tellRefusal: () => void) {
    this.photo = new CoverChoice({ unchanged: true, texts: FIXED_SOURCE_TEXTS, tellRefusal });
  }
}
