import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { CONFIG } from '@/config/config';
import { deviceFiles } from '@/util/device/device-files';
import { deviceSystem } from '@/util/device/device-system';
import { photoAlbum } from '@/util/device/photo-album';
import { NoticeService } from '@/util/notice/notice.service';
import { PhotoLibraryService } from './photo-library.service';

const PHOTO = 'https://files.example/vitrine.JPG';
const showFeedback = vi.fn();
let photos: PhotoLibraryService;

beforeEach(() => {
  showFeedback.mockReset();
  CONFIG.APP = { PHOTO_LIBRARY_ALBUM_NAME: 'Pelomar', LINK_ITUNES: '', LINK_GOOGLE_PLAY: '', LINK_CHAT: '' };
  vi.spyOn(photoAlbum, 'save').mockResolvedValue();
  vi.spyOn(deviceFiles, 'folder').mockImplementation(async (_directory, path) => `file:///${path}/`);
  vi.spyOn(deviceFiles, 'download').mockResolvedValue();
  TestBed.configureTestingModule({
    providers: [
      { provide: NoticeService, useValue: { showFeedback } },
      { provide: TranslateService, useValue: { instant: (key: string) => key } },
    ],
  });
  photos = TestBed.inject(PhotoLibraryService);
});
afterEach(() => {
  vi.restoreAllMocks();
  CONFIG.APP = undefined;
});

it('saves into the album, on newer Androids as a file in its folder', async () => {
  const version = vi.spyOn(deviceSystem, 'androidVersion').mockResolvedValue(10);
  await photos.saveImage(PHOTO);
  expect(photoAlbum.save).toHaveBeenCalledExactlyOnceWith(PHOTO, 'Pelomar');
  expect(showFeedback).toHaveBeenCalledExactlyOnceWith('common.success', 'common.photo_saved', 'success');

  version.mockResolvedValue(11);
  await photos.saveImage(PHOTO, false);
  expect(deviceFiles.download).toHaveBeenCalledExactlyOnceWith(
    PHOTO,
    expect.stringMatching(/^file:\/\/\/Pictures\/Pelomar\/\d{4}(-\d\d){4}-\d{5}\.jpg$/),
  );
  expect(showFeedback).toHaveBeenCalledOnce();
});

it.each([
  [10, PHOTO, ['common.oops', 'common.unable_to_save_photo', 'error']],
  [11, PHOTO, ['common.warning', '(Cod.:01) common.unable_to_save_photo', 'error']],
  [11, 'https://files.example/foto.', ['common.warning', '(Cod.:04) common.unable_to_save_photo', 'error']],
])('tells a failure on Android %i with %s, also when success is not told', async (version, url, notice) => {
  vi.spyOn(deviceSystem, 'androidVersion').mockResolvedValue(version);
  vi.spyOn(photoAlbum, 'save').mockRejectedValue(new Error('refused'));
  vi.spyOn(deviceFiles, 'download').mockRejectedValue(new Error('refused'));
  await expect(photos.saveImage(url, false)).rejects.toThrow();
  expect(showFeedback).toHaveBeenCalledExactlyOnceWith(...notice);
});
