import type { FormStoreStatus } from '@/interfaces/forms/checklist-form';

/** A store, or one round of a store, and whether it was answered. */
export interface AnswerRow {
  readonly id: number;
  readonly caption: string;
  readonly heading: string;
  readonly answered: boolean;
}

export function storeRow({ storeId, name, storeName, answered }: FormStoreStatus): AnswerRow {
  return { id: storeId, caption: name, heading: storeName, answered };
}
