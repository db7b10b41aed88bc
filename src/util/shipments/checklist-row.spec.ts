/*
 * Runs `checklistRow` at a fixed moment, with periods given as hours from then, on and around the
 * limits where wording and tone change.
 */
import type { Checklist } from '@/interfaces/shipments/checklist';
import { dayjs } from '@/util/dates/dates';
import { HOUR } from '@/util/dates/durations';
import { checklistRow } from './checklist-row';

const NOW = new Date(2026, 5, 10, 12).getTime();

/**
 * NaN hours become a text that is no date, which stands for an unreadable end.
 */
const inHours = (hours: number) => dayjs(NOW + hours * HOUR).format('YYYY-MM-DD HH:mm:ss');

// 36 hours are 1.5 days and round to 2; exactly 24 are not yet more than a day and stay hours.
// Likewise an end in exactly 48 hours already warns.
it.each([
  [36, 500, '2 dias', 'info'],
  [25, 500, '1 dias', 'info'],
  [24, 500, '24 horas', 'info'],
  [0, 58, '2 dias', 'neutral'],
  [-90, 48, '2 dias', 'warning'],
  [-90, 10, '10 horas', 'warning'],
  [-90, 0, '+0 horas', 'danger'],
  [-90, -30, '+1 dias', 'danger'],
  [-90, NaN, '', 'neutral'],
])('a shipment that starts in %d hours and ends in %d reads "%s"', (start, end, timeLeft, badgeTimeColor) => {
  const checklist = { startDate: inHours(start), endDate: inHours(end) } as Checklist;
  expect(checklistRow(checklist, NOW)).toMatchObject({ ...checklist, timeLeft, badgeTimeColor, groups: [] });
});
