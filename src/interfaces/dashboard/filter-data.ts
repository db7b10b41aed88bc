import type { Dayjs } from 'dayjs/esm';
import type { FilterId } from '@/interfaces/filter-id';

export type PhotoStatus = 'AP' | 'RP' | 'AA' | '5S';

/** What an indicator, a ranking or a spreadsheet covers. An empty list restricts nothing. */
export interface FilterData {
  /** The profile by which the data is narrowed and the ranking grouped. */
  readonly filterType: '' | 'store' | 'supervisor' | 'comercial' | 'viewer' | 'group';
  readonly manuals: readonly FilterId[];
  readonly groups: readonly FilterId[];
  readonly stores: readonly FilterId[];
  readonly spaces: readonly FilterId[];
  readonly categories: readonly FilterId[];
  readonly responsibles: readonly FilterId[];
  readonly comercials: readonly FilterId[];
  readonly viewers: readonly FilterId[];
  /** The dashboard holds the start of a day, the reports a text like "2026-03-01". */
  readonly startDate: Dayjs | string | null;
  readonly endDate: Dayjs | string | null;
  readonly photosStatus: PhotoStatus | readonly PhotoStatus[];
  readonly indicators: readonly string[];
  /** The dates count only once the user has set a period. */
  readonly dateChanged: boolean;
  readonly donePercent?: boolean;
}
