/*
 * Describes the spreadsheet as an order without building it: `write` starts the work each time it
 * is called, so a repeated run reads the announcement afresh.
 */
import type { Announcement } from '../announcements/announcements.ts';
import { resultsSpreadsheet } from '../announcements/results-spreadsheet.ts';
import type { Order } from './generated-file.ts';

/** Who has read an announcement, as a spreadsheet. */
export function announcementReport(announcement: Announcement): Order {
  return {
    type: 'report_announcement',
    format: 'xlsx',
    covers: { announcements: 1, stores: announcement.stores.length },
    write: () => resultsSpreadsheet(announcement),
  };
}
