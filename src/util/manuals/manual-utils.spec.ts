/*
 * Checks how ManualUtils turns server records into what the screens show: time texts, send limits
 * and gallery lists. The clock is frozen and dates are built relative to it, so each row of a
 * table has one exact result. Texts come back as their keys with the values as JSON, which lets an
 * expectation show the key that was chosen. The gallery case feeds the photos of one mapper into
 * the next, because they are shared objects whose rank changes in place.
 */
import type { ServerGalleryRow, ServerMedia } from '@/interfaces/gallery/server-media';
import type { Manual } from '@/interfaces/manuals/manual';
import { dayjs } from '@/util/dates/dates';
import { ManualUtils } from './manual-utils';

const texts = {
  instant: (key: string | string[], values?: object) => `${key}${values ? JSON.stringify(values) : ''}`,
};
/**
 * Adds seconds so that fractions of a minute survive: 1 / 3 becomes 20 seconds.
 */
const inMinutes = (minutes: number) =>
  dayjs()
    .add(minutes * 60, 'second')
    .format('YYYY-MM-DD HH:mm:ss');

describe('ManualUtils', () => {
  beforeEach(() => vi.setSystemTime(new Date(2026, 0, 12, 10)));
  afterEach(() => vi.useRealTimers());

  it.each([
    [36 * 60, 9000, true, 'common.starts_in 2 common.days '],
    [30 * 60, 9000, true, 'common.starts_in 1 common.day '],
    [24 * 60, 9000, true, 'common.starts_in 24 common.hours '],
    [90, 9000, true, 'common.starts_in 2 common.hours '],
    [1 / 3, 9000, true, 'common.starts_in 0 common.minute '],
    [0, 72 * 60, false, 'common.days_remaining{"days":3}'],
    [-5, 30 * 60, false, 'common.day_remaining{"days":1}'],
    [-5, 5 * 60, false, 'common.hours_remaining{"hours":5}'],
    [-5, 60, false, 'common.minutes_remaining{"minutes":60}'],
    [-5, 2 / 3, false, 'common.minute_remaining{"minutes":1}'],
    [-5, 0, false, ''],
  ])('tells the time of a manual from minute %d to %d', (start, end, isFuture, timeLeft) => {
    // Without a store the manual is never late. The unrounded time picks the unit: 36 hours are
    // 1.5 days and round to 2, exactly 24 hours are not above one day and stay hours, and 20
    // seconds still count as future though they round to 0.
    const manual = { dtStart: inMinutes(start), dtEnd: inMinutes(end) };
    expect(ManualUtils.mapPeriodManual(manual, texts)).toEqual({ ...manual, isFuture, timeLeft });
  });

  it.each([
    ['RP', 90, 300, 0, 'common.hours_remaining{"hours":2}'],
    ['RP', -1, 300, 1, 'home.late_masc'],
    ['AA', -1, 300, 1, ''],
    ['RP', -90, -1, 0, 'home.late_masc'],
    ['RP', -90, -1, 1, ''],
  ] as const)(
    'tells a store ("%s") whose deadline is in %d minutes, and the end in %d (blocked: %d): %s',
    (code, storeEnd, end, block_dt_end, timeLeft) => {
      const manual = {
        dtStart: inMinutes(-9000),
        dtStoreEnd: inMinutes(storeEnd),
        dtEnd: inMinutes(end),
        block_dt_end,
        status: { code } as Manual['status'],
      };
      // The store id makes dtStoreEnd the deadline, so 90 minutes read as 2 hours although the end
      // is 300 away. Once it has passed, a store in AA, or one that is blocked, gets no text.
      expect(ManualUtils.mapPeriodManual({ ...manual, storeId: 7 }, texts).timeLeft).toBe(timeLeft);
    },
  );

  it('reads the loose values of limit and block', () => {
    const left = (send_limit: Manual['send_limit']) =>
      ManualUtils.hasSendingsLeft({ send_limit, reproval_qty: 2 });
    // Two sendings are used: the first four values mean no limit, and 3 leaves one.
    expect([null, '', 0, '0', 3].map(left)).not.toContain(false);
    expect([2, '2', 1].map(left)).not.toContain(true);

    const blocked = (flag: unknown, end: number) =>
      ManualUtils.isBlocked({ block_dt_end: flag as 1, dtEnd: inMinutes(end) });
    // Only the number 1 blocks, and only after the end; the text '1' does not.
    expect([blocked(1, -1), blocked('1', -1), blocked(0, -1), blocked(1, 1)]).toEqual([
      true,
      false,
      false,
      false,
    ]);
  });

  it('takes the top ten from all rows and ranks them, while a space goes on with its own photos', () => {
    const media = (id: number) =>
      ({ id, views: '12', myStoreLike: id % 2, user: { id, photo: null } }) as ServerMedia;
    const row = (id: number, ids?: number[]): ServerGalleryRow => ({
      id,
      spaceId: id + 50,
      space: `Space ${id}`,
      totalBySpace: 30,
      medias: ids?.map(media),
    });
    // Eleven photos in all, with none in the second row, so the top ten drops the last.
    const answer = { data: [row(1, [1, 2, 3, 4]), row(2), row(3, [5, 6, 7, 8, 9, 10, 11])] };
    const manual = { id: 9 } as Manual;

    const top = ManualUtils.mapGalleryTop10(answer, 5);
    expect(top).toHaveLength(10);
    expect(top[4]).toMatchObject({ id: 5, myStore: true, spaceId: 3 });
    expect([top[4].liked(), top[4].viewsCount(), top[4].likesCount()]).toEqual([true, 12, 0]);
    const ranked = ManualUtils.mapInfosToDetailsPage(
      { index: 4, top10: true, photo: top[4] },
      top,
      manual,
      texts,
    );
    expect(ranked.dataRequestMedia).toEqual({ totalData: 10, manualId: null, spaceId: null });
    expect(ranked.evidences[9].ranking()).toBe(10);
    // Ranking sets a signal on the photo itself and makes no copy.
    expect(ranked.evidences[9]).toBe(top[9]);

    const [first] = ManualUtils.mapGallery(answer, 5);
    const space = ManualUtils.mapInfosToDetailsPage(
      { index: 0, top10: false, photo: top[0] },
      first,
      manual,
      texts,
    );
    // The total is the server's 30, not the four photos at hand.
    expect(space).toMatchObject({
      pageTitle: 'Space 1',
      dataRequestMedia: { totalData: 30, manualId: 9, spaceId: 51 },
    });
    expect(space.evidences[1].ranking()).toBeNull();
  });
});
