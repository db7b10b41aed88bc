import { setImmediate } from 'node:timers/promises';
import type { FilterProfile } from '../../../src/interfaces/dashboard/filter-data.ts';
import { Pdf } from '../../pdf.ts';
import { timeInWords } from '../announcements/results.ts';
import { executionTime, type Figures } from '../dashboard/figures.ts';
import { standingsBy } from '../dashboard/profiles.ts';
import { figuresOf } from '../dashboard/question.ts';
import { readable } from '../dates.ts';
import type { Manual } from '../manuals/manual.ts';
import type { Network } from '../network.ts';
import type { Store } from '../stores/stores.ts';
import type { Order } from './generated-file.ts';

interface ResultsOptions {
  /** Whose results are the rows. */
  readonly profile?: FilterProfile;
  /** Which groups of stores are rows; all without a choice. */
  readonly groups?: ReadonlySet<number>;
  /** The columns, under the application's names for them; all without a choice. */
  readonly indicators?: readonly string[];
  /** Whether what is done is told as a share, not as a count. */
  readonly donePercent?: boolean;
}

const PROFILES: Readonly<Record<FilterProfile, string>> = {
  store: 'Loja',
  supervisor: 'Aprovador',
  comercial: 'Comercial',
  viewer: 'Visualizador',
  group: 'Grupo',
};

const INDICATORS: Readonly<Record<string, readonly [title: string, value: (figures: Figures) => string]>> = {
  done: ['Feito', ({ made, total }) => `${made}/${total}`],
  notApply: ['N/A', ({ notApplicable }) => String(notApplicable.length)],
  quality: ['Qualidade', ({ tasks }) => percent(tasks.quality)],
  rework: ['Refeito', ({ tasks }) => percent(tasks.rework)],
  onTime: ['No prazo', (figures) => percent(figures.share(figures.onTime.length))],
  storeExecutionTime: ['Resposta', ({ done }) => timeInWords(executionTime(done)) ?? '-'],
  notEvaluated: [
    'A avaliar',
    ({ executions }) => String(executions.filter(({ isUnderReview }) => isUnderReview).length),
  ],
};

const NAME_SHARE = 0.26;

/** How the stores, or those who look after them, did in some manuals, as a PDF. */
export function resultsReport(
  network: Network,
  manuals: readonly Manual[],
  stores: readonly Store[],
  { profile = 'store', groups, indicators = [], donePercent = false }: ResultsOptions = {},
): Order {
  // Figures keep what they have counted, so each writing takes new ones.
  const count = () =>
    manuals
      .map((manual) => ({ manual, figures: figuresOf([manual], {}, stores) }))
      .filter(({ figures }) => figures.total);
  const counted = count();
  const covered = new Set(counted.flatMap(({ figures }) => figures.executions.map(({ store }) => store)));
  const shown = Object.entries(INDICATORS).filter(([key]) => !indicators.length || indicators.includes(key));
  const columns = [
    { title: PROFILES[profile], share: NAME_SHARE },
    ...shown.map(([, [title]]) => ({ title, share: (1 - NAME_SHARE) / shown.length })),
  ];
  const cells = (figures: Figures) =>
    shown.map(([key, [, value]]) =>
      key === 'done' && donePercent ? percent(figures.share(figures.made)) : value(figures),
    );
  return {
    type: 'report_result',
    format: 'pdf',
    covers: { manuals: counted.length, stores: covered.size },
    write: async () => {
      const results = count();
      const pdf = await Pdf.begin(
        'Relatório de resultados',
        network.company.nm_company,
        network.world.uploads,
      );
      if (!results.length) pdf.text('Nenhum resultado corresponde aos filtros.');
      for (const { manual, figures } of results) {
        // A year of all stores takes seconds, in which others want answers too.
        await setImmediate();
        const { name, start, end } = manual.settings;
        pdf.heading(name);
        pdf.note(`De ${readable(start)} a ${readable(end)}`);
        pdf.table(columns, [
          ...standingsBy(profile, figures, network, groups).map((one) => [one.name, ...cells(one.figures)]),
          ['Total', ...cells(figures)],
        ]);
      }
      return pdf.end();
    },
  };
}

function percent(share: number): string {
  return `${share.toLocaleString('pt-BR')}%`;
}
