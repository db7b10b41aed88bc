/*
 * Times six questions about the past year's figures, put straight to the server's interface
 * without a browser. The slowest answer alone is held to the limit, so a single slow view is
 * enough to exceed it.
 */
import { Api } from '../../e2e/support/api.ts';
import { countAhead } from '../../server/company/dashboard/count-ahead.ts';
import { onDay } from '../../server/company/dates.ts';
import type { Bench } from './support/bench.ts';

/** In milliseconds. */
const ALLOWED = 300;

/** How long the local server, once it has counted ahead, takes to tell about a year of the whole chain. */
export default async function measureFigures(bench: Bench): Promise<void> {
  const office = await Api.signIn(bench.server, 'admin');
  const year = { start: onDay(-365, '00:00'), end: onDay(0, '00:00') };
  const time = async (name: string, question: object = {}) => {
    const asked = performance.now();
    await office.answer('POST', `/indicatorsStores/${name}`, { ...year, ...question });
    return performance.now() - asked;
  };
  // Awaited before the first clock starts, so that counting ahead is in none of the times.
  await countAhead(bench.server.world.networks[0]);
  // The awaits run one after another, so no question competes with the next.
  const times = [
    await time('resume'),
    await time('reason', { type: 'RP' }),
    await time('spaces'),
    await time('spaces', { category: true }),
    await time('ranking'),
    await time('ranking', { profile: 'group', sort: '-done' }),
  ];
  bench.report("The slowest view of a year's manuals", Math.max(...times), 'ms', { atMost: ALLOWED });
}
