import type { FilterId } from '@/interfaces/filter-id';

/** One choice of a `custom-select`. */
export interface Option {
  readonly idOption: FilterId;
  /** Stands in the box once the option is chosen. */
  readonly name: string;
  /** Stands in the list. */
  readonly title: string;
  readonly description?: string | null;
  readonly disabled?: boolean;
}

export interface OptionsData {
  /** Heads the options on a phone. */
  readonly label: string;
  readonly placeholder: string;
  readonly options: readonly Option[];
}
