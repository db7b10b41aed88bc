import { Pipe, type PipeTransform } from '@angular/core';
import { dayjs } from '@/util/dates/dates';

/** The time between a date and now in words. The locale becomes the current one of all dates. */
@Pipe({ name: 'timeFormat' })
export class TimeFormatPipe implements PipeTransform {
  transform(date: string | number | Date | null | undefined, locale = 'pt-br'): string {
    dayjs.locale(locale);
    const read = dayjs(date ?? null);
    return read.isValid() ? read.fromNow(true) : '';
  }
}
