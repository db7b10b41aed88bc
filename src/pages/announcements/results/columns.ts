/*
 * Defines the table columns for each tab of the results. The three grouped lists share one set and
 * differ in the title of the first column, while the stores have their own. The columns are built
 * anew on each call, so two callers do not share column objects.
 */
import { HeaderColumn } from '@/components/announcements/announcement-header-web-card/header-column';
import type { ResultsTab } from '@/interfaces/announcements/announcement-results';

/** The columns of each list. The name, which has no width, takes the rest of the row. */
export function getHeaders(): Readonly<Record<ResultsTab, readonly HeaderColumn[]>> {
  // The seven store columns with a width take 811px together, and the name gets what is left. The
  // three media columns cannot be sorted.
  return {
    group: groupedColumns('announcement.group_name'),
    commercial: groupedColumns('common.responsible'),
    vm: groupedColumns('common.responsible'),
    store: [
      ascendingBy('name', 'common.store_name'),
      new HeaderColumn({ title: 'common.responsible', value: 'user', width: '185px' }),
      new HeaderColumn({ title: 'common.status', value: 'status', width: '132px' }),
      new HeaderColumn({ title: 'announcement.status_date', value: 'dateStatus', width: '130px' }),
      new HeaderColumn({ title: 'common.read_time', value: 'readingTime', width: '142px' }),
      new HeaderColumn({ title: 'announcement.attachment', value: 'file', width: '74px', sortable: false }),
      new HeaderColumn({ title: 'common.video', value: 'video', width: '74px', sortable: false }),
      new HeaderColumn({ title: 'common.audio', value: 'audio', width: '74px', sortable: false }),
    ],
  };
}

/**
 * Makes a column that starts out in ascending order. The title may be left out when the column
 * just describes a sort and is not displayed.
 */
export function ascendingBy(value: string, title?: string): HeaderColumn {
  return new HeaderColumn({ title, value, order: 'asc' });
}

/**
 * The six fixed widths add up to 878px, so a wider column here takes its space from the name.
 */
function groupedColumns(nameTitle: string): HeaderColumn[] {
  return [
    ascendingBy('name', nameTitle),
    new HeaderColumn({
      title: 'announcement.time_until_reading',
      value: 'ontimeReadingTime',
      width: '159px',
    }),
    new HeaderColumn({ title: 'common.stores', value: 'total', width: '86px' }),
    new HeaderColumn({ title: 'common.not_open', value: 'nvTotal', width: '112px' }),
    new HeaderColumn({ title: 'common.open', value: 'abTotal', width: '88px' }),
    new HeaderColumn({ title: 'common.read_part', value: 'ldTotal', width: '86px' }),
    new HeaderColumn({ title: 'announcement.read_announcements', value: 'quantity', width: '347px' }),
  ];
}
