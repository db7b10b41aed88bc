/*
 * Builds the columns of the report table anew on each call, so a caller that selects one must keep
 * the array it got. Only `created_at` starts with an order; the untitled last column names no
 * field and cannot be sorted.
 */
import { HeaderColumn } from '@/components/announcements/announcement-header-web-card/header-column';

/** The kind of report, which has no width, takes the rest of the row. */
export function getHeaderReports(): readonly HeaderColumn[] {
  return [
    new HeaderColumn({ title: 'history_download.report', value: 'type' }),
    new HeaderColumn({ title: 'chat.user', value: 'user', width: '190px' }),
    new HeaderColumn({ title: 'common.status', value: 'status', width: '126px' }),
    new HeaderColumn({
      title: 'history_download.requested_in',
      value: 'created_at',
      width: '160px',
      order: 'desc',
    }),
    new HeaderColumn({ title: 'history_download.size', value: 'size', width: '126px' }),
    new HeaderColumn({ value: '', width: '176px', sortable: false }),
  ];
}
