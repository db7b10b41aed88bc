/*
 * Writes a PDF that shows where the stores stand with a manual: a summary by status, then one
 * table per section. Stores are first resolved to their executions, and both parts are built from
 * those. The rows read `tally` rather than `work`, so a sample's answers are not kept in memory
 * for the report.
 */
import { readable } from '../../dates.ts';
import type { Store } from '../../stores/stores.ts';
import type { Execution } from '../execution.ts';
import type { Manual } from '../manual.ts';
import { STORE_STATUSES } from '../statuses.ts';
import { beginManualPdf } from './manual-pdf.ts';
import { percentOf } from '../../../percent.ts';

/** Stores that are listed together: a group, or those that somebody looks after. */
export interface ReportSection {
  readonly name: string;
  readonly stores: readonly Store[];
}

/**
 * The shares of a table's columns add up to 1.
 */
const SUMMARY = [
  { title: 'Status', share: 0.6 },
  { title: 'Lojas', share: 0.2 },
  { title: 'Do total', share: 0.2 },
];

const STORES = [
  { title: 'Loja', share: 0.33 },
  { title: 'Status', share: 0.23 },
  { title: 'Respondidas', share: 0.14 },
  { title: 'Aprovadas', share: 0.12 },
  { title: 'Última mudança', share: 0.18 },
];

/** How far each store is with a manual. Stores that do not have it are left out. */
export async function writeDailyProgress(
  manual: Manual,
  sections: readonly ReportSection[],
): Promise<Buffer> {
  // A section whose stores all lack the manual disappears, heading included.
  const listed = sections
    .map(({ name, stores }) => ({
      name,
      executions: stores.flatMap(({ id }) => manual.executions.get(id) ?? []),
    }))
    .filter(({ executions }) => executions.length);
  // A store may be in several sections. It is listed in each, but the set counts its execution
  // once in the summary.
  const all = [...new Set(listed.flatMap(({ executions }) => executions))];

  const pdf = await beginManualPdf('Acompanhamento diário', manual);
  if (all.length) {
    pdf.heading('Resumo');
    pdf.table(SUMMARY, summaryRows(all));
  } else {
    pdf.text('Nenhuma loja deste manual corresponde aos filtros.');
  }
  for (const { name, executions } of listed) {
    pdf.heading(name);
    pdf.table(STORES, executions.map(storeRow));
  }
  return pdf.end();
}

/**
 * Each status gets a row, even with no store in it.
 */
function summaryRows(executions: readonly Execution[]): string[][] {
  return Object.values(STORE_STATUSES).map(({ code, name }) => {
    const hasIt = ({ status }: Execution) => status === code;
    return [name, String(executions.filter(hasIt).length), `${percentOf(executions, hasIt)}%`];
  });
}

/**
 * With 10 tasks and 3 unanswered it reads "7 de 10". An unopened execution shows a dash, as its
 * `changedAt` may be just the moment it was created.
 */
function storeRow({ store, status, tally, changedAt }: Execution): string[] {
  return [
    store.name,
    STORE_STATUSES[status].name,
    `${tally.tasks - tally.unanswered} de ${tally.tasks}`,
    String(tally.approved),
    status === 'NI' ? '–' : readable(changedAt),
  ];
}
