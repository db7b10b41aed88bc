/*
 * Formats a date string by the session's language, day before month in either case, and gives an
 * empty string when the date can't be read.
 */
import { inject, Pipe, type PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { SessionService } from '@/providers/session/session.service';
import { readDateTime } from '@/util/dates/local-date-time';

/** A moment on a manual's card: "05/03 às 14:07", or "05 Mar at 2:07 PM". */
@Pipe({ name: 'dayAtTime' })
export class DayAtTimePipe implements PipeTransform {
  private readonly session = inject(SessionService);
  private readonly translate = inject(TranslateService);

  transform(date: string): string {
    const time = this.session.language() === 'en' ? 'h:mm A' : 'HH:mm';
    // The square brackets keep the translated word literal; bare, the "a" of "at" would be
    // formatted as am or pm.
    return readDateTime(date)?.format(`DD/MM [${this.translate.instant('store.at')}] ${time}`) ?? '';
  }
}
