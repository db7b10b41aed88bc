/*
 * Drives an export through the real stored-file and file services in the installed app, with the
 * device, the platform and the notices replaced. Each row ends in a boolean and a single notice,
 * whichever step fails.
 */
import { TestBed } from '@angular/core/testing';
import { deviceFiles } from '@/util/device/device-files';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { StoredFileService } from './stored-file.service';

afterEach(() => vi.restoreAllMocks());

// The second row fails while downloading. The third is turned down by the address check, before
// any download, so the phone is never asked to open it.
it.each([
  ['exports/a.xlsx', true, true, 'common.full_download'],
  ['exports/a.xlsx', false, false, 'common.unable_attach_file_name'],
  ['file:///data/session.txt', true, false, 'common.unable_open_file'],
])(
  'the installed app, given %s (online: %s), opens it (%s) and says %s',
  async (path, online, opens, text) => {
    const feedbackByKey = vi.fn();
    vi.spyOn(deviceFiles, 'folder').mockResolvedValue('file:///Documents/');
    vi.spyOn(deviceFiles, 'download').mockImplementation(() =>
      online ? Promise.resolve() : Promise.reject(new Error()),
    );
    vi.spyOn(deviceFiles, 'open').mockResolvedValue();
    TestBed.configureTestingModule({
      providers: [
        { provide: PlatformService, useValue: { isApp: true } },
        {
          provide: NoticeService,
          useValue: { feedbackByKey, whileLoading: (work: () => unknown) => work() },
        },
      ],
    });
    await expect(TestBed.inject(StoredFileService).openGenerated(path, 7)).resolves.toBe(opens);
    expect(deviceFiles.open).toHaveBeenCalledTimes(Number(opens));
    // Comparing the whole list of text keys also catches a second notice for the same failure.
    expect(feedbackByKey.mock.calls.map(([, said]) => said)).toEqual([text]);
  },
);
