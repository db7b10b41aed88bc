import { dayjs } from '@/util/dates/dates';
import { queryDay } from '@/util/dates/days';
import { Lifetime } from './lifetime';
import { whileShown } from './while-shown';

/**
 * In the constructor of a page: runs `renew` when the user comes back to the application, and finds the page as it
 * was left on an earlier day. Where that gives false, as on a phone that has no line yet as it wakes up, the next
 * return tries again.
 */
export function onNewDay(renew: () => Promise<boolean> | void): void {
  const lifetime = new Lifetime();
  whileShown(() => {
    let day = queryDay(dayjs());
    const check = async () => {
      const [before, today] = [day, queryDay(dayjs())];
      if (document.hidden || before === today) return;
      day = today;
      if ((await renew()) === false) day = before;
    };
    return lifetime.listen(document, 'visibilitychange', () => void check());
  });
}
