import { signal, type WritableSignal } from '@angular/core';
import type { Checklist } from '@/interfaces/shipments/checklist';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import type { StoreGroup } from '@/interfaces/stores/store-group';
import type { Tone } from '@/theme/tone';
import { DAY, HOUR, millisecondsUntil } from '@/util/dates/durations';
import { readDateTime } from '@/util/dates/local-date-time';

type Period = Pick<Checklist, 'startDate' | 'endDate'>;

/** The period as it is shown; a date that cannot be read is empty. */
export interface PeriodDisplay {
  readonly startDateDisplay: string;
  readonly endDateDisplay: string;
}

export interface TimeLeft {
  /** "3 dias" or "5 horas" until the start, or else the end; after a "+" since the end. */
  readonly timeLeft: string;
  readonly badgeTimeColor: Tone;
}

/** A shipment as a list shows it and hands it to the pages that it opens. Its dates stay the server's. */
export interface ChecklistRow extends Checklist, PeriodDisplay, Partial<TimeLeft> {
  readonly groups: readonly StoreGroup[];
  /** The ids of the groups marked in the stores filter, which finds them again as long as the row lives. */
  readonly markedGroups: WritableSignal<readonly number[]>;
}

/** A store's part as its receipt gets it: only the store's own list adds the period. */
export type ChecklistStoreRow = ChecklistStore & Partial<PeriodDisplay>;

/** For head office, which also sees the times of day and how near the deadline is. */
export function checklistRow(checklist: Checklist, now = Date.now()): ChecklistRow & TimeLeft {
  return {
    ...supplierChecklistRow(checklist),
    ...periodDisplay(checklist, 'DD/MM/YYYY [-] HH:mm'),
    ...timeLeftOf(checklist, now),
  };
}

export function supplierChecklistRow(checklist: Checklist): ChecklistRow {
  return { ...withPeriodDisplay(checklist), groups: checklist.groups ?? [], markedGroups: signal([]) };
}

/** With the days of its period, for a shipment or a store's part of one. */
export function withPeriodDisplay<Record extends Period>(record: Record): Record & PeriodDisplay {
  return { ...record, ...periodDisplay(record, 'DD/MM/YYYY') };
}

function periodDisplay({ startDate, endDate }: Period, pattern: string): PeriodDisplay {
  return {
    startDateDisplay: readDateTime(startDate)?.format(pattern) ?? '',
    endDateDisplay: readDateTime(endDate)?.format(pattern) ?? '',
  };
}

function timeLeftOf({ startDate, endDate }: Period, now: number): TimeLeft {
  const start = millisecondsUntil(startDate, now);
  const end = millisecondsUntil(endDate, now);
  if (start > 0) return { timeLeft: inDaysOrHours(start), badgeTimeColor: 'info' };
  if (end > 0) return { timeLeft: inDaysOrHours(end), badgeTimeColor: end > 2 * DAY ? 'neutral' : 'warning' };
  if (Number.isNaN(end)) return { timeLeft: '', badgeTimeColor: 'neutral' };
  return { timeLeft: `+${inDaysOrHours(-end)}`, badgeTimeColor: 'danger' };
}

function inDaysOrHours(duration: number): string {
  return duration > DAY ? `${Math.round(duration / DAY)} dias` : `${Math.round(duration / HOUR)} horas`;
}
