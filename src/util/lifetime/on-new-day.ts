import { dayjs } from '@/util/dates/dates';
import { queryDay } from '@/util/dates/days';
import { Lifetime } from './lifetime';
import { whileShown } from './while-shown';

/**
 * In the constructor of a page: runs `renew` when the user comes back to the application, and finds the page as it
 * was left on an earlier day.
 */
export function onNewDay(renew: () => void): void {
  const lifetime = new Lifetime();
  whileShown(() => {
    let day = queryDay(dayjs());
    return lifetime.listen(document, 'visibilitychange', () => {
      const today = queryDay(dayjs());
      if (document.hidden || day === today) return;
      day = today;
      renew();
    });
  });
}
