/** A shipment of campaign materials to many stores. */
export interface Checklist {
  readonly id: number;
}

/** One store's part of a shipment. */
export interface ChecklistStore {
  readonly id: number;
}
