/*
 * Sums up how one set of manuals or announcements is going, in a shape that both share. The two
 * functions are independent: one reads finished figures, the other counts readers itself. Each
 * splits what was completed into on time and late, and gives the average time of either part in
 * words.
 */
import type { DashIndicators } from '../../../src/interfaces/dashboard/dash-indicators.ts';
import type { Announcement } from '../../company/announcements/announcements.ts';
import { averageMinutes, type Reader, readersOf, timeInWords } from '../../company/announcements/results.ts';
import { executionTime, type Figures, isOnTime } from '../../company/dashboard/figures.ts';
import type { Execution } from '../../company/manuals/execution.ts';
import type { Store } from '../../company/stores/stores.ts';
import { shareOf } from '../../percent.ts';

export function manualIndicators(figures: Figures): DashIndicators {
  const { total, done, tasks } = figures;
  // A store's own report has no place beside what is done for a manual of which nothing applied.
  const onTime = done.filter(isOnTime);
  // Without a time the text is empty, where the rankings show a dash.
  const averageTime = (executions: readonly Execution[]) => timeInWords(executionTime(executions)) ?? '';
  // Both percentages of done work go through figures.share and so have the same base. `rework` is
  // a count of tasks and `reworkPercent` comes from the figures ready made.
  return {
    done: done.length,
    manualsTotal: total,
    donePercent: figures.share(done.length),
    ontimeDone: figures.share(onTime.length),
    quality: tasks.quality,
    textlateDoneTime: averageTime(done.filter((execution) => !isOnTime(execution))),
    textOntimeDoneTime: averageTime(onTime),
    rework: tasks.sentBack,
    totalSpace: tasks.total,
    reworkPercent: tasks.rework,
  };
}

/**
 * The readers of an announcement may belong to other stores, so they are narrowed to this one and
 * to the status 'LD' before anything is counted.
 */
export function announcementIndicators(received: readonly Announcement[], store: Store): DashIndicators {
  const read = received.flatMap((announcement) =>
    readersOf(announcement).filter((reader) => reader.store === store && reader.status === 'LD'),
  );
  const onTime = read.filter(({ isOnTime }) => isOnTime);
  const averageTime = (readers: readonly Reader[]) => timeInWords(averageMinutes(readers)) ?? '';
  // The two percentages have different bases. With 10 received, 8 read and 6 of those on time,
  // reading stands at 80 percent and reading on time at 75, because the latter is measured against
  // what was read.
  return {
    reading: read.length,
    announcementsTotal: received.length,
    readingPercent: shareOf(read.length, received.length),
    readingOnTimePercent: shareOf(onTime.length, read.length),
    textLateReadingTime: averageTime(read.filter(({ isOnTime }) => !isOnTime)),
    textOntimeReadingTime: averageTime(onTime),
  };
}
