/*
 * Draws the share of approved tasks over time, as one series for everything and one for each
 * category. The executions are first flattened into one course for each task, holding the day it
 * began and the day it was approved. Days are then chosen across the period, and each series
 * counts its courses again on each of those days. Days are compared as texts, which works because
 * year, month and day stand in that order with fixed widths.
 */
import dayjs from 'dayjs';
import type { DashEvolution } from '../../../src/interfaces/dashboard/dash-evolution.ts';
import type { Figures } from '../../company/dashboard/figures.ts';
import { dateTime } from '../../company/dates.ts';
import type { Category } from '../../company/manuals/spaces.ts';
import { pageOf } from '../../paging.ts';
import { shareOf } from '../../percent.ts';
import type { StoreReport } from './store-report.ts';

/**
 * Twelve steps between days make thirteen points.
 */
const MOST_POINTS = 13;

/** When a task came to a store, and when its photo was approved; null until then. Days like "2026-03-05". */
interface Course {
  readonly category: Category | null;
  readonly begun: string;
  readonly approved: string | null;
}

/** How much of what had begun was approved, on several days of the period. The last is today, or the period's end. */
export function qualityEvolution(
  figures: Figures,
  period: StoreReport['period'],
  query: URLSearchParams,
): DashEvolution {
  const courses = coursesIn(figures);
  // Categories are grouped by the object itself, not by name. The group under null is dropped by
  // the empty list, which flatMap removes.
  const categories = [...Map.groupBy(courses, ({ category }) => category)].flatMap(([category, own]) =>
    category ? { name: category.name, courses: own } : [],
  );
  const parts = [{ name: 'TODOS', courses }, ...categories];
  // The days come from the courses of all categories, before paging, so that the series share one
  // axis whichever page is asked for.
  const dates = daysWith(courses, period);
  const series = pageOf(parts, query.get('page'), query.get('size')).data.map(({ name, courses: own }) => ({
    name,
    data: dates.map((day) => qualityOn(day, own)),
  }));
  return {
    data: series.map(({ name, data }) => {
      // The change is between the last two days shown. From 60 to 62.5 gives 2.5, while a fall
      // gives null. With a single day, or nothing begun on the day before, the quality is compared
      // with itself and gives 0.
      const quality = data.at(-1) ?? 0;
      const change = quality - (data.at(-2) ?? quality);
      return { name, quality, comparison: change < 0 ? null : Math.round(10 * change) / 10 };
    }),
    dataset: { categories: series, dates },
  };
}

function coursesIn(figures: Figures): Course[] {
  return figures.executions.flatMap((execution) => {
    const work = execution.glance();
    const begun = execution.manual.settings.start.slice(0, 10);
    return work.spaces.filter(figures.covers).flatMap(({ space, tasks }) =>
      tasks.map((task) => {
        // A task without an answer yields undefined here; the empty object keeps the destructuring
        // from failing, and the course stays unapproved.
        const { answer, evaluation } = work.answersTo(task).at(0) ?? {};
        // An approval counts for an answer with a photo; without one the task stays among those
        // begun but not approved.
        const isApproved = answer?.photo && evaluation?.action === 'AP';
        const approved = isApproved ? dateTime(evaluation.at).slice(0, 10) : null;
        return { category: space.category, begun, approved };
      }),
    );
  });
}

function qualityOn(day: string, courses: readonly Course[]): number | null {
  // The base grows as manuals begin, so the share can fall without any approval being lost. Null
  // means that nothing had begun yet, which is not the same as 0.
  const begun = courses.filter((course) => course.begun <= day);
  if (!begun.length) return null;
  return shareOf(begun.filter(({ approved }) => approved !== null && approved <= day).length, begun.length);
}

/** Evenly spread from the first day of the period on which anything had begun. */
function daysWith(courses: readonly Course[], { start, end }: StoreReport['period']): string[] {
  if (!courses.length) return [];
  const [earliest] = courses.map(({ begun }) => begun).sort();
  const today = dayjs().startOf('day');
  const last = end && dayjs(end).isBefore(today) ? dayjs(end) : today;
  // The spread starts at the later of the period's start and the first beginning. If that lies
  // after the last day, the difference is negative and is held at 0, which leaves one point.
  const days = Math.max(0, last.diff(start && start > earliest ? start : earliest, 'days'));
  const steps = Math.min(days, MOST_POINTS - 1);
  return Array.from({ length: steps + 1 }, (_, step) => {
    // Counted back from the last day, so that the final point falls exactly on it. For 30 days in
    // 12 steps the points lie 30, 28, 25 and so on to 0 days back. With 0 steps the divisor
    // becomes 1, since 0 / 0 would give an invalid date.
    const back = Math.round((days * (steps - step)) / (steps || 1));
    return last.subtract(back, 'days').format('YYYY-MM-DD');
  });
}
