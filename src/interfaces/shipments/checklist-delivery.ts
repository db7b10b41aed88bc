/** Who took a delivery at the store. */
export interface DeliveryReceiver {
  /** The invoice's number. */
  readonly nfeNumber: number | string;
  readonly receiverName: string;
  readonly receiverDocument: string;
  readonly receiverPhone: string;
  /** A data URL. */
  readonly receiverSignature: string;
}

/** Why a delivery could not be made. */
export interface DeliveryOccurrence {
  /** The id of a `DeliveryReason`. */
  readonly reason: number;
  readonly observation?: string | null;
  /** A data URL. */
  readonly photo?: string | null;
}

/** A delivery as it is sent. `receiverPhoto` is the signature, or the photo of an attempt that failed. */
export type ChecklistDelivery = {
  readonly checklistStoreId: number;
  readonly receiverPhoto: string | null;
} & (
  | ({ readonly confirmed: true } & Omit<DeliveryReceiver, 'receiverSignature'>)
  | { readonly confirmed: false; readonly reason: number; readonly observation: string | null }
);

export interface DeliveryReason {
  readonly id: number;
  readonly description: string;
}
