/*
 * Builds two PDF reports on a published manual, stores each as an upload and answers with its
 * address. The daily progress report is divided into sections by sectionsOf, which PEOPLE steers:
 * the requested type picks the role to group stores by and the list of ids that narrows the
 * result. The five-star report takes the manual alone.
 */
import { is, type Read } from '../../body.ts';
import { writeFiveStarReport } from '../../company/gallery/five-star-report.ts';
import { type ReportSection, writeDailyProgress } from '../../company/manuals/documents/daily-progress.ts';
import type { Caller, Router } from '../../router.ts';
import { findPublishedManual } from './finders.ts';

const REPORT = {
  manual: is.number,
  type: is.optional(is.oneOf('admin', 'director', 'viewer', 'group')),
  groups: is.ids,
  responsibles: is.ids,
  comercials: is.ids,
  viewers: is.ids,
};

/** For each type of report: who of a store's people heads its section, and the list that narrows them. */
const PEOPLE = {
  admin: { role: 'supervisor', chosen: 'responsibles' },
  director: { role: 'commercial', chosen: 'comercials' },
  viewer: { role: 'viewer', chosen: 'viewers' },
} as const;

/** The reports on one manual, as PDF files. */
export default function documentEndpoints(router: Router): void {
  router.on(
    'POST /manuals/generate_report',
    { needs: 'generate_daily_report', body: REPORT },
    async (call) => {
      const report = await writeDailyProgress(
        findPublishedManual(call, call.body.manual),
        sectionsOf(call, call.body),
      );
      return { data: { url: call.world.uploads.store(report, '.pdf').url } };
    },
  );

  router.on('GET /report/practical/stars/:id', { needs: ['view-five-stars', 'five-stars'] }, async (call) => {
    const manual = findPublishedManual(call, call.params.id);
    const { url } = call.world.uploads.store(await writeFiveStarReport(manual), '.pdf');
    return { path: url, fileName: `relatorio-5-estrelas-${manual.id}.pdf` };
  });
}

/** A store learns only of itself. */
function sectionsOf({ network, store }: Caller, request: Read<typeof REPORT>): ReportSection[] {
  // For a store user the requested type and lists of ids have no effect.
  if (store) return [{ name: 'Sua loja', stores: [store] }];
  const type = request.type ?? 'admin';
  // Groups serve as sections as they stand. PEOPLE has no entry for them, so this case must come
  // before the lookup.
  if (type === 'group') return network.groups.filter(isAmong(request.groups));
  const { role, chosen } = PEOPLE[type];
  // Stores are grouped by the person object itself, so two people with the same name stay apart,
  // and somebody who heads no store gets no section.
  return [...Map.groupBy(network.stores, (one) => one[role])]
    .map(([{ id, userName }, stores]) => ({ id, name: userName, stores }))
    .filter(isAmong(request[chosen]));
}

/**
 * An empty list means no restriction: without ids each section stays, with 3 and 5 only those two
 * do.
 */
function isAmong(chosen: ReadonlySet<number>): (one: { readonly id: number }) => boolean {
  return ({ id }) => !chosen.size || chosen.has(id);
}
