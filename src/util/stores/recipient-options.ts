import type { CompanyStore } from '@/interfaces/stores/store-group';

/** Of what else the server tells here, nothing has to be read from the store's groups. */
export interface SavedStore extends Partial<CompanyStore> {
  readonly id: number;
  /** Those that hold it. */
  readonly groupIds?: readonly number[];
}

/** The recipients that the server keeps of what is being edited. */
export interface SavedRecipients {
  /** Where none are kept, those count as chosen whose stores all are recipients, without any that the others make needless. */
  readonly groups?: readonly { readonly id: number }[];
  readonly stores: readonly SavedStore[];
  /**
   * What a save may do to them. A "draft" takes the stores that are shown. A "running" record takes changes only, since a
   * store that is missing would lose its answers; so it is unless said otherwise. A "locked" one takes nothing.
   */
  readonly stage?: 'draft' | 'running' | 'locked';
}

/** In what the wizards' choices of recipients differ. */
export interface RecipientOptions {
  /** Asked at the start of each load, and before a save; nothing for what has no recipients yet. */
  readonly saved?: () => Promise<SavedRecipients | null> | SavedRecipients | null;
  /**
   * How the stores of the saved groups are read. "together" (the default) and "together-as-list" are one request in
   * its two forms, and a shared store goes to the first group in the company's order. "separately" asks for each group
   * as if a user had chosen it, behind the loading notice, and does without those that fail.
   */
  readonly readsSaved?: 'together' | 'together-as-list' | 'separately';
  /** The page's own answer where a group's stores could not be read, a 401 included. */
  readonly onGroupFailure?: (error: unknown) => unknown;
  /** Such a group is chosen all the same, without stores. */
  readonly keepsFailedGroup?: boolean;
  /** The page's own answer to a failed load, a 401 included. Without it nothing is told. */
  readonly onLoadFailure?: (error: unknown) => unknown;
  /** A shorter text searches nothing. */
  readonly shortestSearch?: number;
  /** The search looks at a store's code as well as its name. */
  readonly searchesCodes?: boolean;
}
