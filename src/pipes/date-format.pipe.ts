import { Pipe, type PipeTransform } from '@angular/core';
import { dayjs } from '@/util/dates/dates';

/** Writes a date by a pattern; a missing or unreadable one as nothing. */
@Pipe({ name: 'dateFormat' })
export class DateFormatPipe implements PipeTransform {
  transform(date: string | number | Date | null | undefined, pattern: string, inputPattern?: string): string {
    const read = inputPattern ? dayjs(date, inputPattern) : dayjs(date ?? null);
    return read.isValid() ? read.format(pattern) : '';
  }
}
