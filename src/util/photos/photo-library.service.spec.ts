/*
 * Runs `saveImage` against a stubbed album and a mocked notice service, to check which notices a
 * success and a failure give.
 */
import { TestBed } from '@angular/core/testing';
import { CONFIG } from '@/config/config';
import { photoAlbum } from '@/util/device/photo-album';
import { NoticeService } from '@/util/notice/notice.service';
import { PhotoLibraryService } from './photo-library.service';

const PHOTO = 'https://files.example/vitrine.JPG';
const feedbackByKey = vi.fn();
let photos: PhotoLibraryService;

beforeEach(() => {
  // Both tests share this mock; calls left from one would upset the exactly-once checks of the
  // other.
  feedbackByKey.mockReset();
  // `saveImage` reads the album's name from here at each call.
  CONFIG.APP = { PHOTO_LIBRARY_ALBUM_NAME: 'Pelomar', LINK_ITUNES: '', LINK_GOOGLE_PLAY: '', LINK_CHAT: '' };
  TestBed.configureTestingModule({ providers: [{ provide: NoticeService, useValue: { feedbackByKey } }] });
  photos = TestBed.inject(PhotoLibraryService);
});
afterEach(() => {
  vi.restoreAllMocks();
  CONFIG.APP = undefined;
});

it('saves into the album and says so unless it is asked not to', async () => {
  vi.spyOn(photoAlbum, 'save').mockResolvedValue();
  await photos.saveImage(PHOTO);
  // Has to stand before the second save, which would make it two calls.
  expect(photoAlbum.save).toHaveBeenCalledExactlyOnceWith(PHOTO, 'Pelomar');
  await photos.saveImage(PHOTO, false);
  // Two saves but one notice: the second was silent.
  expect(feedbackByKey).toHaveBeenCalledExactlyOnceWith('common.success', 'common.photo_saved', 'success');
});

it('tells a failure, also when success is not told', async () => {
  vi.spyOn(photoAlbum, 'save').mockRejectedValue(new Error('refused'));
  // The error is thrown on after the notice, so the caller learns of it too.
  await expect(photos.saveImage(PHOTO, false)).rejects.toThrow();
  expect(feedbackByKey).toHaveBeenCalledExactlyOnceWith(
    'common.oops',
    'common.unable_to_save_photo',
    'error',
  );
});
