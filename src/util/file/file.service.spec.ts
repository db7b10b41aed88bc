import { TestBed } from '@angular/core/testing';
import { deviceFiles } from '@/util/device/device-files';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { FileService } from './file.service';

const feedbackByKey = vi.fn();

/**
 * A flag that is left out reads as undefined, so it counts as false.
 */
function serviceOn(platform: Partial<PlatformService>): FileService {
  TestBed.configureTestingModule({
    providers: [
      { provide: PlatformService, useValue: platform },
      { provide: NoticeService, useValue: { feedbackByKey } },
    ],
  });
  return TestBed.inject(FileService);
}

beforeEach(() => {
  feedbackByKey.mockReset();
  // The folder carries the name of the requested directory, so the resulting address shows which
  // one the service chose.
  vi.spyOn(deviceFiles, 'folder').mockImplementation(async (directory) => `file:///${directory}/`);
  vi.spyOn(deviceFiles, 'download').mockResolvedValue();
  vi.spyOn(deviceFiles, 'open').mockResolvedValue();
  vi.spyOn(Date, 'now').mockReturnValue(1700000000000);
});
afterEach(() => vi.restoreAllMocks());

// The time follows the whole name, so "7.pdf" becomes "7.pdf-1700000000000", which no longer ends
// in .pdf and gets it again. In the last row the address has no extension once its query is cut,
// so the name supplies it. In the third, neither has one.
it.each([
  ['https://files.example/a.xlsx', '42.xlsx', '42.xlsx-1700000000000.xlsx'],
  ['https://files.example/a.pdf', '../Loja #1/2', '.._Loja%20%231_2-1700000000000.pdf'],
  ['https://files.example/a.b/../c', 'a', 'a-1700000000000'],
  ['https://files.example/81f3?sig=a.b', '7.pdf', '7.pdf-1700000000000.pdf'],
])('saves %s under the name %s in the folder for downloads', async (url, name, saved) => {
  const files = serviceOn({ isApp: true, isAndroid: true });
  await expect(files.download(url, name)).resolves.toBe(`file:///DOCUMENTS/${saved}`);
});

// The missing folder makes the download throw before the step that reports failures, hence no
// notice.
it('has no folder outside the installed app and says nothing of it', async () => {
  const files = serviceOn({ isApp: false, isAndroid: true });
  await expect(files.getPath()).resolves.toBeNull();
  await expect(files.download('https://files.example/a.pdf', 'a')).rejects.toThrow();
  expect(feedbackByKey).not.toHaveBeenCalled();
});

it.each([
  [true, 'common.unable_attach_file_name'],
  [false, 'common.unable_attach_file'],
])('tells a failed download (downloads: %s) and hands the error on', async (downloadPath, text) => {
  const failure = new Error('no network');
  vi.spyOn(deviceFiles, 'download').mockRejectedValue(failure);
  const files = serviceOn({ isApp: true });
  // The very same error object must come back, not a wrapped one.
  await expect(files.download('https://files.example/a.pdf', 'a', downloadPath)).rejects.toBe(failure);
  expect(feedbackByKey).toHaveBeenCalledExactlyOnceWith('common.oops', text, 'info');
});

it('opens what the phone knows and refuses the rest', async () => {
  const files = serviceOn({ isApp: true });
  await files.open('file:///a.pdf', false);
  expect(feedbackByKey).not.toHaveBeenCalled();
  await expect(files.open('file:///a.zip')).rejects.toThrow();
  expect(feedbackByKey).toHaveBeenCalledExactlyOnceWith(
    'common.oops',
    'common.unsupported_file_type',
    'error',
  );
  // The zip is refused before the device is asked, so the PDF remains the one call.
  expect(deviceFiles.open).toHaveBeenCalledExactlyOnceWith('file:///a.pdf');
});
