/*
 * Lays out figures worked out elsewhere as two tables, where each row must give its cells in the
 * order of the columns above it.
 */
import type { Table } from '../../../spreadsheet.ts';
import { statusSummary, SUMMARY_REASONS, summaryByUser } from '../figures.ts';
import type { Shipment } from '../shipment.ts';

/**
 * Shared by both tables, as their last column.
 */
const RATIO = { title: '% (Entrega)' };

/** The stores by the users of a role, and by status. */
export function summarySheets(shipment: Shipment, role: string): Table[] {
  // A reason missing from a user's row becomes 0, since a skipped cell would move the total and
  // the ratio under the wrong titles.
  return [
    {
      name: 'Por responsável',
      columns: [
        { title: 'Responsável', width: 32 },
        ...SUMMARY_REASONS.map(({ description }) => ({ title: description })),
        { title: 'Total de lojas' },
        RATIO,
      ],
      rows: summaryByUser(shipment, role).map((row) => [
        row.name,
        ...SUMMARY_REASONS.map(({ code }) => row[code] ?? 0),
        row.total,
        row.ratio,
      ]),
    },
    {
      name: 'Por status',
      columns: [{ title: 'Status', width: 24 }, { title: 'Lojas' }, RATIO],
      rows: statusSummary(shipment).map(({ status, quantity, ratio }) => [status, quantity, ratio]),
    },
  ];
}
