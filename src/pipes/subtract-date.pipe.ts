import { Pipe, type PipeTransform } from '@angular/core';
import { dayjs } from '@/util/dates/dates';

/** How much time is left until a date, as a whole number; negative once it has passed. */
@Pipe({ name: 'subtractDate' })
export class SubtractDatePipe implements PipeTransform {
  transform(
    date: string | number | Date | null | undefined,
    unit: 'minutes' | 'hours' | 'days' | 'months' = 'days',
  ): string {
    const read = dayjs(date ?? null);
    return read.isValid() ? String(Math.round(read.diff(dayjs(), unit, true))) : '';
  }
}
