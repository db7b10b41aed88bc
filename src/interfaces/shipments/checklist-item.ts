import type { Numeric } from './numeric';

/** A material of the company's library. */
export interface ChecklistItem {
  readonly id: number;
  /** No other item of the library has it. */
  readonly name: string;
  readonly code: string | null;
  /** Of one unit. */
  readonly value: Numeric | null;
  readonly observation: string | null;
  readonly photo: string | null;
  /** The caption of `photo`. */
  readonly photo_observation: string | null;
  readonly details?: readonly DetailPhoto[];
}

export interface DetailPhoto {
  readonly id: number;
  /** Its address. */
  readonly path: string;
  readonly observation: string | null;
}

/** An item as it is edited and saved. */
export interface ChecklistItemDraft extends Partial<Omit<ChecklistItem, 'id'>> {
  /** Null until it is stored. */
  readonly id?: number | null;
  /** A new main photo as a data URL; the empty text keeps the stored one. */
  readonly resource?: string;
  /** Chosen for the shipment; the server ignores it. */
  readonly checked?: boolean;
}
