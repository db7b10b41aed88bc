import dayjs from 'dayjs';
import type {
  EvolutionFilter,
  EvolutionGrouping,
  EvolutionIndicator,
  EvolutionPoint,
} from '../../../src/interfaces/dashboard/evolution-report.ts';
import type { FilterProfile } from '../../../src/interfaces/dashboard/filter-data.ts';
import type { Figures } from '../../company/dashboard/figures.ts';
import { type Standing, standingsBy } from '../../company/dashboard/profiles.ts';
import { figuresFor, figuresOf, manualsFor } from '../../company/dashboard/question.ts';
import type { ManualSpace } from '../../company/manuals/outline.ts';
import { catalogueOf } from '../../company/manuals/spaces.ts';
import type { Network } from '../../company/network.ts';
import { shareOf } from '../../percent.ts';
import { countsOf } from './ranking-rows.ts';

type Period = Pick<EvolutionFilter, 'startDate' | 'endDate'>;

/** Somebody or something of a grouping, and how it did from month to month. */
export interface Line extends Omit<Standing, 'figures'> {
  readonly points: readonly EvolutionPoint[];
}

const PROFILES: Readonly<Record<EvolutionGrouping, FilterProfile>> = {
  store: 'store',
  group: 'group',
  supervisor: 'supervisor',
  commercial: 'comercial',
  viewer: 'viewer',
  // Like a store, it is judged by its tasks.
  category: 'store',
};

const RATIOS: Readonly<Record<EvolutionIndicator, (figures: Figures, profile: FilterProfile) => number>> = {
  done(figures, profile) {
    const { done, total } = countsOf(figures, profile);
    return shareOf(done, total);
  },
  onTime: (figures) => figures.share(figures.onTime.length),
  quality: ({ tasks }) => tasks.quality,
};

/** Of all stores. A month in which no manual ran has no point. */
export function overallPoints(network: Network, { indicator, grouping, ...period }: EvolutionFilter) {
  return partsOf(network, period).map(({ date, figures }): EvolutionPoint => ({
    date,
    ratio: RATIOS[indicator](figures, PROFILES[grouping]),
  }));
}

export function linesOf(network: Network, { indicator, grouping, ...period }: EvolutionFilter): Line[] {
  const lines = new Map<number, Line & { readonly points: EvolutionPoint[] }>();
  const known = new Map<Figures, Standing[]>();
  for (const { date, figures } of partsOf(network, period)) {
    const standings = known.get(figures) ?? standingsOf(network, grouping, figures);
    known.set(figures, standings);
    for (const { figures: own, ...standing } of standings) {
      const line = lines.get(standing.id) ?? { ...standing, points: [] };
      line.points.push({ date, ratio: RATIOS[indicator](own, PROFILES[grouping]) });
      lines.set(standing.id, line);
    }
  }
  return [...lines.values()];
}

/**
 * Those that have a ratio at the beginning and at the end of what the company has of the period. Whoever has risen most
 * comes first.
 */
export function rankedLines(network: Network, filter: EvolutionFilter): Line[] {
  const dates = overallPoints(network, filter).map(({ date }) => date);
  const rise = ({ points }: Line) => points.at(-1)!.ratio - points[0].ratio;
  return linesOf(network, filter)
    .filter(({ points }) => points[0].date === dates[0] && points.at(-1)!.date === dates.at(-1))
    .sort((one, other) => rise(other) - rise(one));
}

/** Who or what had a part in the manuals of a period. */
export function itemsOf(network: Network, grouping: EvolutionGrouping, period: Period): Standing[] {
  return standingsOf(network, grouping, figuresFor(network, null, daysOf(period)));
}

function standingsOf(network: Network, grouping: EvolutionGrouping, figures: Figures): Standing[] {
  if (grouping !== 'category') return standingsBy(PROFILES[grouping], figures, network);
  return catalogueOf(network).categories.flatMap((category) => {
    const covers = ({ space }: ManualSpace) => space.category === category;
    const executions = figures.executions.filter(({ tallies }) => tallies.keys().some(covers));
    if (!executions.length) return [];
    const own = figures.of(executions).within(covers);
    return { id: category.id, name: category.name, user: null, store: null, figures: own };
  });
}

/**
 * The months of a period with their figures, or the days of a single month. What is still to come has none, and days on
 * which the same manuals ran share theirs.
 */
function partsOf(network: Network, period: Period) {
  const unit = period.startDate === period.endDate ? 'day' : 'month';
  const pattern = unit === 'day' ? 'YYYY-MM-DD' : 'YYYY-MM';
  const { start, end } = daysOf(period);
  const known = new Map<string, Figures>();
  const parts: { readonly date: string; readonly figures: Figures }[] = [];
  for (let first = dayjs(start); !first.isAfter(end) && !first.isAfter(dayjs()); first = first.add(1, unit)) {
    const days = { start: first.format('YYYY-MM-DD'), end: first.endOf(unit).format('YYYY-MM-DD') };
    const manuals = manualsFor(network, null, days);
    const key = manuals.map(({ id }) => id).join();
    const figures = known.get(key) ?? figuresOf(manuals, {}, network.stores);
    known.set(key, figures);
    if (figures.total) parts.push({ date: first.format(pattern), figures });
  }
  return parts;
}

function daysOf({ startDate, endDate }: Period) {
  return { start: `${startDate}-01`, end: dayjs(endDate).endOf('month').format('YYYY-MM-DD') };
}
