/*
 * Checks which pictures a reason shows and how a photo's position leads back to its evaluation.
 */
import type { DashReasonRow } from '@/interfaces/dashboard/dash-reason';
import { detailOfPhoto, mapReason } from './reasons';

/**
 * Position 1 is a video, so positions among photos and among details differ from there on.
 */
const details = ['image', 'video', 'image', 'image'].map((mediaType, at) => ({
  media: { mediaType, image: `${at}.jpg` },
})) as unknown as DashReasonRow['details'];
const row: DashReasonRow = { id: 1, name: 'Foto escura', totalSpaces: 4, total: 9, percent: 44.4, details };

it('shows the photos of a reason, and none of what does not apply to the store', () => {
  const paths = (type: 'rp' | 'notApply') => mapReason(row, type).photos.map(({ path }) => path);
  expect(paths('rp')).toEqual(['0.jpg', '2.jpg', '3.jpg']);
  // Compared as a set, so the number of placeholders is left open.
  expect(new Set(paths('notApply'))).toEqual(new Set(['assets/imgs/not-apply.svg']));
});

it('finds the evaluation to which a photo belongs', () => {
  // Photo 1 is detail 2, as the video is skipped; photo 9 does not exist and gives 0.
  expect([0, 1, 2, 9].map((photo) => detailOfPhoto(details, photo))).toEqual([0, 2, 3, 0]);
});
