import type { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { ChecklistItem, ChecklistItemDraft } from './checklist-item';
import type { StoresFilter } from './checklist-store';

/** A filter dialog that is merely closed changes nothing; any other result replaces all the opener's filters. */
interface MayBeClosed {
  readonly close?: true;
}

export interface StoresFilterResult extends StoresFilter, MayBeClosed {}

export interface ItemsFilterResult extends MayBeClosed {
  readonly name?: string;
  readonly status?: ChecklistStatusEnum | '';
}

/** Without a justification nothing is to be cancelled. */
export interface CancelResult {
  readonly justification?: string;
}

export interface TermsResult extends MayBeClosed {
  readonly confirm?: true;
}

export interface ItemResult {
  readonly item: ChecklistItem | ChecklistItemDraft;
  readonly deleted?: true;
}

/** Holds the server's answer to the shipment's new list of items. */
export interface ItemListResult {
  readonly items: { readonly items: unknown };
}
