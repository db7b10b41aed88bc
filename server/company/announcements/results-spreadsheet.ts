/*
 * Turns the results of an announcement into a spreadsheet. The readers are worked out once and
 * feed every tab, so the tabs agree with one another: the first has a row per store, the others a
 * row per group or person. A draft has no readers, and its tabs come out with headings alone.
 */
import type { Grouping } from '../../../src/interfaces/announcements/announcement-results.ts';
import { type Table, writeSpreadsheet } from '../../spreadsheet.ts';
import { dateTime } from '../dates.ts';
import type { Announcement } from './announcements.ts';
import {
  averageMinutes,
  countIn,
  groupReaders,
  percentIn,
  type Reader,
  readersOf,
  READING_CODES,
} from './results.ts';
import { READING_STATUSES } from './statuses.ts';

/**
 * The tabs follow this order, after the one with the stores. The first element selects how
 * groupReaders gathers the readers.
 */
const GROUPINGS: readonly (readonly [Grouping, tab: string])[] = [
  ['group', 'Grupos'],
  ['vm', 'VMs'],
  ['commercial', 'Comerciais'],
];

const WIDE = 34;

/** A tab with every store, and one for each way of adding them up. */
export function resultsSpreadsheet(announcement: Announcement): Promise<Buffer> {
  const readers = readersOf(announcement);
  return writeSpreadsheet([
    storesTable(announcement, readers),
    ...GROUPINGS.map(([grouping, name]) => ({ name, ...groupedTable(announcement, readers, grouping) })),
  ]);
}

/**
 * Cells match columns by position alone, so a change to one list needs the same change in the
 * other. Both go through `attachments` in the same order. An attachment that a store has not
 * reported on counts as 0, while an unopened reading leaves its date and minutes null.
 */
function storesTable({ attachments }: Announcement, readers: readonly Reader[]): Table {
  return {
    name: 'Lojas',
    columns: [
      { title: 'Código' },
      ...['Loja', 'Responsável', 'VM', 'Comercial'].map((title) => ({ title, width: WIDE })),
      ...['Status', 'Data do status'].map((title) => ({ title, width: 20 })),
      { title: 'Tempo até a leitura (min)' },
      ...attachments.map(({ name }) => ({ title: `${name} (%)` })),
    ],
    rows: readers.map(({ store, status, changedAt, minutes, played }) => [
      store.code,
      store.name,
      ...[store.responsible, store.supervisor, store.commercial].map(({ userName }) => userName),
      READING_STATUSES[status].name,
      changedAt && dateTime(changedAt),
      minutes,
      ...attachments.map(({ id }) => played.get(id)?.progress ?? 0),
    ]),
  };
}

/**
 * A store in two of the announcement's groups counts in both rows, so the store counts under
 * 'Grupos' can add up to more than there are stores. The average skips stores that have not
 * confirmed: 10, null and 21 minutes give 31 / 2 = 15.5, rounded to 16.
 */
function groupedTable(
  announcement: Announcement,
  all: readonly Reader[],
  grouping: Grouping,
): Omit<Table, 'name'> {
  return {
    columns: [
      { title: 'Nome', width: WIDE },
      { title: 'Lojas' },
      ...READING_CODES.map((code) => ({ title: READING_STATUSES[code].name })),
      { title: 'Lido (%)' },
      { title: 'Tempo médio até a leitura (min)' },
    ],
    rows: groupReaders(announcement, all, grouping).map(({ name, readers }) => [
      name,
      readers.length,
      ...READING_CODES.map((code) => countIn(readers, code)),
      percentIn(readers, 'LD'),
      averageMinutes(readers),
    ]),
  };
}
