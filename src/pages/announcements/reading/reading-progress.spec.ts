/*
 * Checks how ReadingProgress is seeded from a record and then fed with metrics, along with the
 * second at which a medium resumes. No server or Angular set-up is needed, since the signals can
 * be read directly.
 */
import type { Announcement } from '@/interfaces/announcements/announcement';
import { getMediaProgress, ReadingProgress } from './reading-progress';

const VIDEO = { attachment_id: 1, type: 'video' } as const;
const IMAGE = { attachment_id: 2, type: 'image' } as const;

const announcement = (...attachments: object[]) =>
  ({ status: { code: 'AB' }, attachments }) as unknown as Announcement;

// Progress may come as a number or as text. '01:02:03' gives 3600 + 120 + 3 = 3723, while a
// complete medium starts again at 0 despite its stored time.
it.each([
  [null, 0],
  [{ progress: 40, time_progress: null }, 0],
  [{ progress: '40', time_progress: '01:02:03' }, 3723],
  [{ progress: '100', time_progress: '00:00:10' }, 0],
])('a medium with the metric %j goes on at second %i', (metric, second) => {
  expect(getMediaProgress(metric)).toBe(second);
});

it('counts each complete attachment once, and for good', () => {
  const progress = ReadingProgress.of(announcement({ ...VIDEO, metric: { progress: '100' } }, IMAGE));
  // The video's id is already in the set from the record, so the count stays at 1 of 2 and
  // confirming stays disabled.
  progress.takeMetric(VIDEO, { progress: 100 });
  expect(progress.disabledReadConfirmation()).toBe(true);
  progress.takeMetric(IMAGE, { visualized: true, progress: '100' });
  // Falling back to 5 changes the stored metric but leaves the id in the set, so 2 of 2 still
  // count.
  progress.takeMetric(VIDEO, { visualized: true, progress: 5 });
  expect(progress.disabledReadConfirmation()).toBe(false);
  expect(progress.medias().map(({ color }) => color)).toEqual(['green', 'yellow']);
});

// Progress is kept by object identity: the spread copy has equal fields, yet starts afresh from
// its own record.
it('remembers a reading for the record that was handed over, and for no other', () => {
  const record = announcement();
  ReadingProgress.of(record).read.set(true);
  expect([record, { ...record }].map((one) => ReadingProgress.of(one).read())).toEqual([true, false]);
});
