import type { TranslateService } from '@ngx-translate/core';
import type { Dayjs } from 'dayjs/esm';
import { DAY, HOUR, MINUTE } from '@/util/dates/durations';

/** The keys for one and for several, until the deadline and after it. */
const UNITS = [
  {
    name: 'days',
    length: DAY,
    left: ['common.day_remaining', 'common.days_remaining'],
    late: ['dashboard.delayed_day', 'dashboard.delayed_days'],
  },
  {
    name: 'hours',
    length: HOUR,
    left: ['common.hour_remaining_not_abbr', 'common.hours_remaining_not_abbr'],
    late: ['dashboard.delayed_hour', 'dashboard.delayed_hours'],
  },
  {
    name: 'minutes',
    length: MINUTE,
    left: ['dashboard.minute_remaining', 'dashboard.minutes_remaining'],
    late: ['dashboard.delayed_minute', 'dashboard.delayed_minutes'],
  },
] as const;

/** How long an unfinished task has left, or by how much it is late, in whole days, hours or minutes. */
export function deadlineText(
  deadline: Dayjs | null,
  texts: Pick<TranslateService, 'instant'>,
  now = Date.now(),
): string {
  const left = deadline ? deadline.valueOf() - now : 0;
  const unit = UNITS.find(({ length }) => Math.abs(left) >= length);
  if (!unit) return '-';
  const count = Math.trunc(Math.abs(left) / unit.length);
  const [one, several] = left > 0 ? unit.left : unit.late;
  return texts.instant(count === 1 ? one : several, { [unit.name]: count });
}
