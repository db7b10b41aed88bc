import { inject, Pipe, type PipeTransform } from '@angular/core';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { SessionService } from '@/providers/session/session.service';

/** Day and time as the cards of tasks and answers write them, in the way of the user's language. */
@Pipe({ name: 'taskDate' })
export class TaskDatePipe implements PipeTransform {
  private readonly pattern = inject(SessionService).language() === 'en' ? 'DD/MM h:mm A' : 'DD/MM HH:mm';
  private readonly dates = new DateFormatPipe();

  transform(date: string): string {
    return this.dates.transform(date, this.pattern);
  }
}
