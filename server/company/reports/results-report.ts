import { Pdf } from '../../pdf.ts';
import { percentOf } from '../../percent.ts';
import { readable } from '../dates.ts';
import type { Manual } from '../manuals/manual.ts';
import { STORE_STATUSES } from '../manuals/statuses.ts';
import type { Network } from '../network.ts';
import type { Store } from '../stores/stores.ts';
import type { Order } from './generated-file.ts';

const COLUMNS = [
  { title: 'Loja', share: 0.4 },
  { title: 'Status', share: 0.24 },
  { title: 'Respondidas', share: 0.14 },
  { title: 'Aprovadas', share: 0.12 },
  { title: 'Estrelas', share: 0.1 },
];

/** How the stores did in some manuals, as a PDF. */
export function resultsReport(network: Network, manuals: readonly Manual[], stores: readonly Store[]): Order {
  const executionsOf = (manual: Manual) => stores.flatMap(({ id }) => manual.executions.get(id) ?? []);
  const all = manuals.flatMap(executionsOf);
  return {
    type: 'report_result',
    format: 'pdf',
    covers: { manuals: manuals.length, stores: new Set(all.map(({ store }) => store)).size },
    write: async () => {
      const pdf = await Pdf.begin(
        'Relatório de resultados',
        network.company.nm_company,
        network.world.uploads,
      );
      if (!all.length) pdf.text('Nenhum resultado corresponde aos filtros.');
      for (const manual of manuals) {
        const { name, start, end } = manual.settings;
        const executions = executionsOf(manual);
        if (!executions.length) continue;
        pdf.heading(name);
        pdf.note(`De ${readable(start)} a ${readable(end)}`);
        pdf.text(`Lojas aprovadas: ${percentOf(executions, ({ status }) => status === 'AP')}%`);
        pdf.table(
          COLUMNS,
          executions.map(({ store, status, tally }) => [
            store.name,
            STORE_STATUSES[status].name,
            `${tally.tasks - tally.unanswered} de ${tally.tasks}`,
            String(tally.approved),
            String(tally.stars),
          ]),
        );
      }
      return pdf.end();
    },
  };
}
