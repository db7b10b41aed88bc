import { dayjs } from '@/util/dates/dates';
import { queryDay } from '@/util/dates/days';
import { MINUTE } from '@/util/dates/durations';
import { Lifetime } from './lifetime';
import { whileShown } from './while-shown';

/** So long nobody has touched the application before it looks at the clock by itself. */
const PAUSE = 5 * MINUTE;

/**
 * In the constructor of a page, or of what it creates with itself: runs `renew` once the day on which it was entered
 * is over. That is when the user comes back to the application, or while it lies open and nobody uses it. Where
 * `renew` gives false, as on a phone that has no line yet as it wakes up, the next look tries again.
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
    const lookLater = lifetime.debounce(PAUSE, () => {
      void check();
      lookLater();
    });
    lookLater();
    const stops = [
      lifetime.listen(document, 'visibilitychange', () => void check()),
      lifetime.listen(document, 'pointerdown', () => lookLater()),
      lifetime.listen(document, 'keydown', () => lookLater()),
      lookLater.cancel,
    ];
    return () => stops.forEach((stop) => stop());
  });
}
