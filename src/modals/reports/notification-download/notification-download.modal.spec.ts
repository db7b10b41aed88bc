/*
 * Checks what a user of the installed app is told when a report cannot be downloaded or opened.
 * The same four cases run through two entrances, the dialog's button and the history service, and
 * both must end in the same single message. The notice and alert services are stubbed to write
 * into one list, while the history service itself runs for real on top of spied device file
 * functions.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { AlertService } from '@/util/alert/alert.service';
import { deviceFiles } from '@/util/device/device-files';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { DownloadHistoryService } from '@/util/reports/download-history.service';
import { wait } from '@/util/wait/wait';
import { NotificationDownloadModal } from './notification-download.modal';

function fromDialog(path: string): Promise<void> {
  TestBed.overrideTemplate(NotificationDownloadModal, '<button (click)="downloadReport()"></button>');
  const fixture = TestBed.createComponent(NotificationDownloadModal);
  // The input is required and the click handler reads it at once, so it has to be set before the
  // click.
  fixture.componentRef.setInput('data', { type: 'download', id: 1, path });
  fixture.nativeElement.querySelector('button').click();
  // The click hands back no promise, so the download gets a turn to settle before the messages are
  // read.
  return wait(0);
}

function fromHistory(path: string): Promise<void> {
  return TestBed.inject(DownloadHistoryService).downloadReport({ type: 'report', id: 1, path });
}

afterEach(() => vi.restoreAllMocks());

describe.each([
  ['dialog', fromDialog],
  ['history', fromHistory],
])('the installed app, asked for a report by the %s,', (_opener, download) => {
  it.each([
    ['download', 'reports/a.pdf', 'common.unable_attach_file_name'],
    ['open', 'reports/a.pdf', 'common.unable_open_file'],
    ['download', 'javascript:alert(1)', 'the general error'],
    // It is saved, and no application opens it.
    ['open', 'reports/photos.zip', 'done'],
  ] as const)('that cannot %s %s says only %s', async (step, path, text) => {
    const said: string[] = [];
    const notice = {
      feedbackByKey: (_title: string, key: string) => said.push(key),
      showError: () => said.push('the general error'),
      whileLoading: (work: () => unknown) => work(),
    };
    vi.spyOn(deviceFiles, 'folder').mockResolvedValue('file:///Documents/');
    vi.spyOn(deviceFiles, 'download').mockResolvedValue();
    // Comes after the two successes above because it replaces the one for the failing step: in a
    // download row, download now rejects while folder still resolves.
    vi.spyOn(deviceFiles, step).mockRejectedValue(new Error());
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        { provide: PlatformService, useValue: { isApp: true } },
        { provide: NoticeService, useValue: notice },
        { provide: AlertService, useValue: { showAlertModal: () => said.push('done') } },
        { provide: DialogRef, useValue: { close: vi.fn() } },
      ],
    });
    await download(path);
    // Comparing the whole list also catches a second message, or none.
    expect(said).toEqual([text]);
  });
});
