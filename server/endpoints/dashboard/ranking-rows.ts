/*
 * Provides the new ranking with its sort columns, its rows and its averages, all read from the
 * figures of a standing or of the whole. The columns give raw numbers to sort by, while the rows
 * give the texts to show, so the two must be changed together. countsOf decides for all three
 * whether tasks or executions are counted, and the older report uses it too.
 */
import type { FilterProfile } from '../../../src/interfaces/dashboard/filter-data.ts';
import type { RankingAverages, RankingRow } from '../../../src/interfaces/dashboard/ranking.ts';
import { timeInWords } from '../../company/announcements/results.ts';
import { executionTime, type Figures } from '../../company/dashboard/figures.ts';
import type { Standing } from '../../company/dashboard/profiles.ts';
import type { Store } from '../../company/stores/stores.ts';
import type { SortColumns } from '../../paging.ts';
import { shareOf } from '../../percent.ts';

/** By the names of the application's columns. */
export function rankingColumns(profile: FilterProfile): SortColumns<Standing> {
  // Sorts by the ratio and not by the text shown. 3/4 gives 0.75 and comes above 6/12 with 0.5,
  // though 6 is more than 3. A total of 0 yields 0, since 0 / 0 would be NaN, which has no place
  // in an order.
  const done = (part: 'done' | 'notApplicable') => (standing: Standing) => {
    const counts = countsOf(standing.figures, profile);
    // A store has no task while it has yet to choose its space.
    return counts.total && counts[part] / counts.total;
  };
  // The keys are what a request may name in `sort`. Renaming one breaks the defaults '-quality'
  // and '-done' of the two rankings.
  return {
    quality: ({ figures }) => figures.tasks.quality,
    userName: ({ name }) => name,
    manuals: ({ figures }) => manualsDone(figures),
    done: done('done'),
    notApply: done('notApplicable'),
    rework: ({ figures }) => figures.tasks.rework,
    // `pending` stands for rejected tasks, not for those still to be done.
    pending: ({ figures }) => figures.tasks.share(figures.tasks.rejected),
    ressalva: ({ figures }) => figures.tasks.share(figures.tasks.withReservation),
    onTimePercent: ({ figures }) => figures.share(figures.onTime.length),
    // Sorted by minutes; the words of the row would not sort by length of time.
    runtime: ({ figures }) => executionTime(figures.done),
  };
}

export function rankingRow(
  { name, user, store, figures }: Standing,
  profile: FilterProfile,
  reader: Store | null,
): RankingRow {
  const { tasks, onTime, total } = figures;
  // The count from countsOf is renamed, because `total` of the figures is still needed for the
  // on-time columns, which count executions under every profile.
  const { done, notApplicable, total: counted } = countsOf(figures, profile);
  // The reader is null for callers without a store, and so is the store of a person's standing.
  // The check for null keeps those two from matching as `myStore`.
  return {
    name,
    user: user && { userName: user.userName, photo: user.avatar },
    profile,
    myStore: store !== null && store === reader,
    manuals: manualsDone(figures),
    done: `${done}/${counted}`,
    notApply: `${notApplicable}/${counted}`,
    quality: `${tasks.quality}%`,
    rework: `${tasks.rework}%`,
    pending: `${tasks.share(tasks.rejected)}%`,
    ressalva: `${tasks.share(tasks.withReservation)}%`,
    // One store in one manual was on time or was not.
    onTimePercent: total > 1 ? `${figures.share(onTime.length)}%` : '',
    onTime: onTime.length === total,
    runtime: timeInWords(executionTime(figures.done)) ?? '-',
  };
}

export function rankingAverages(figures: Figures, profile: FilterProfile): RankingAverages {
  const { tasks } = figures;
  // The same measures as in a row, but as numbers without a percent sign, and taken over the whole
  // figures. They are not a mean of the rows' percentages.
  const { done, notApplicable, total } = countsOf(figures, profile);
  return {
    totalManuals: manualsDone(figures),
    doneAcc: shareOf(done, total),
    notApplyAcc: shareOf(notApplicable, total),
    qualityAcc: tasks.quality,
    reworkAcc: tasks.rework,
    pendingAcc: tasks.share(tasks.rejected),
    ressalvaAcc: tasks.share(tasks.withReservation),
    taskDoneOntimeAcc: figures.share(figures.onTime.length),
    timeExecutionAcc: timeInWords(executionTime(figures.done)) ?? '-',
  };
}

/** A store is judged by its tasks, everybody else by their stores. */
export function countsOf(figures: Figures, profile: FilterProfile) {
  // The fields keep their names while the unit changes, so callers can divide them without knowing
  // the profile. For executions `notApplicable` is a list and has to be counted.
  if (profile === 'store') return figures.tasks;
  const { made, notApplicable, total } = figures;
  return { done: made, notApplicable: notApplicable.length, total };
}

/** By one store at least. */
function manualsDone({ done }: Figures): number {
  // Three stores that are done with the same manual count as one manual here.
  return new Set(done.map(({ manual }) => manual)).size;
}
