import dayjs from 'dayjs';
import type { DashIndicators } from '../../../src/interfaces/dashboard/dash-indicators.ts';
import { announcementsOf } from '../../company/announcements/announcements.ts';
import { timeInWords } from '../../company/announcements/results.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import type { Network } from '../../company/network.ts';
import type { Store } from '../../company/stores/stores.ts';
import { percentOf } from '../../percent.ts';
import { isDone } from '../manuals/manual-record.ts';

/** Whether something that ran between these two times counts. */
export type Period = (span: { readonly start: string; readonly end: string }) => boolean;

/** How long a store took over something, and whether it met the deadline. */
interface Completion {
  readonly minutes: number;
  readonly isOnTime: boolean;
}

export function manualIndicators(network: Network, store: Store, isInPeriod: Period): DashIndicators {
  const executions = manualsOf(network)
    .publishedFor(store)
    .filter(({ settings }) => isInPeriod(settings))
    .map((manual) => manual.executions.get(store.id)!);
  const done = executions
    .filter(isDone)
    .map(({ manual: { settings }, sentAt, changedAt }) =>
      completion(settings.start, sentAt ?? changedAt, settings.storeEnd),
    );
  const spaces = executions.flatMap((execution) => {
    const work = execution.glance();
    return work.spaces.map((space) => work.tally([space]));
  });
  const evaluations = sum(spaces.map((space) => space.evaluations));
  return {
    done: done.length,
    manualsTotal: executions.length,
    donePercent: percentOf(executions, isDone),
    ontimeDone: percentOf(done, ({ isOnTime }) => isOnTime),
    quality: evaluations && Math.round(sum(spaces.map(({ score }) => score)) / evaluations),
    textlateDoneTime: averageTime(done.filter(({ isOnTime }) => !isOnTime)),
    textOntimeDoneTime: averageTime(done.filter(({ isOnTime }) => isOnTime)),
    rework: spaces.filter(({ rejections }) => rejections).length,
    totalSpace: spaces.length,
    reworkPercent: percentOf(spaces, ({ rejections }) => rejections > 0),
  };
}

export function announcementIndicators(network: Network, store: Store, isInPeriod: Period): DashIndicators {
  const received = announcementsOf(network).filter((one) => one.readings.has(store.id) && isInPeriod(one));
  const completions = received.map(({ start, end, readings }) => {
    const { status, changedAt } = readings.get(store.id)!;
    return status === 'LD' ? completion(start, changedAt!, end) : null;
  });
  const read = completions.filter((one) => one !== null);
  return {
    reading: read.length,
    announcementsTotal: received.length,
    readingPercent: percentOf(completions, Boolean),
    readingOnTimePercent: percentOf(read, ({ isOnTime }) => isOnTime),
    textLateReadingTime: averageTime(read.filter(({ isOnTime }) => !isOnTime)),
    textOntimeReadingTime: averageTime(read.filter(({ isOnTime }) => isOnTime)),
  };
}

function completion(start: string, doneAt: number, deadline: string): Completion {
  return { minutes: dayjs(doneAt).diff(start, 'minutes'), isOnTime: !dayjs(doneAt).isAfter(deadline) };
}

/** Empty where there is nothing to take the average of. */
function averageTime(completions: readonly Completion[]): string {
  if (!completions.length) return '';
  const minutes = Math.max(1, Math.round(sum(completions.map((one) => one.minutes)) / completions.length));
  return timeInWords(minutes)!;
}

function sum(numbers: readonly number[]): number {
  return numbers.reduce((total, one) => total + one, 0);
}
