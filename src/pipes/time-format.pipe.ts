import { Pipe, type PipeTransform } from '@angular/core';
import { dayjs } from '@/util/dates/dates';

/** The time between a date and now in words: in the user's language, or another. */
@Pipe({ name: 'timeFormat' })
export class TimeFormatPipe implements PipeTransform {
  transform(date: string | number | Date | null | undefined, locale = dayjs.locale()): string {
    const read = dayjs(date ?? null).locale(locale);
    return read.isValid() ? read.fromNow(true) : '';
  }
}
