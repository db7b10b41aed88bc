/*
 * Drives one replacement of a stored video through Attachments, with a promise in the test's own
 * hands keeping the upload open as long as needed. The stubs share the stored array, which plays
 * the server: reading returns it, uploading appends to it, removing filters it. The final
 * assertions can therefore compare the server's state with what the card shows.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { AnnouncementsCreateService } from '@/providers/announcements/announcements-create.service';
import { FileChoiceService } from '@/util/file/file-choice.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import type { EditedAnnouncement } from '../../edited-announcement';
import { Attachments } from './attachments';

it('takes no second video while the first is on its way, though its loading notice was tapped away', async () => {
  const upload = Promise.withResolvers<void>();
  const chooser = vi.fn(async () => ({ fileData: 'data:', fileName: 'a.mp4', type: 'video/mp4', size: 1 }));
  // Added since the page was opened: the new one takes its place, too.
  let stored = [{ id: 5, type: 'video', resource_display: 'b.mp4' }];
  // Waits before it writes, so until the upload resolves the list holds just id 5 and the first
  // call stays in its sending phase.
  const postAtt = async () => {
    await upload.promise;
    stored.push({ id: 6, type: 'video', resource_display: 'a.mp4' });
    return { data: { id: 6, resourceDisplay: 'a.mp4' } };
  };
  const removeAtt = async (_: number, removed: number) => {
    stored = stored.filter(({ id }) => id !== removed);
  };
  // Runs the work without covering anything, which lets a second call come in during the first. It
  // has no feedbackByKey, so a failed replacement would reject the first call.
  const notice = { whileLoading: (work: () => unknown) => work(), showSuccess: vi.fn() };
  TestBed.configureTestingModule({
    providers: [
      { provide: AnnouncementsCreateService, useValue: { postAtt, removeAtt } },
      {
        provide: AnnouncementsAdmService,
        useValue: { getAnnouncementsView: async () => ({ data: { attachments: stored } }) },
      },
      { provide: FileChoiceService, useValue: { chooser } },
      { provide: NoticeService, useValue: notice },
      ...[QuestionService, TranslateService].map((provide) => ({ provide, useValue: {} })),
    ],
  });
  const follow = (work: Promise<boolean>) => work;
  const edited = { announcementId: signal(7), follow } as unknown as EditedAnnouncement;
  const attachments = TestBed.runInInjectionContext(() => new Attachments(edited));

  const first = attachments.includeAttach('video');
  // The flag rises after the chooser has answered, not at the call itself. Calling again sooner
  // would open a second chooser.
  await vi.waitFor(() => expect(attachments.isAddingAttachs()).toBe(true));
  await attachments.includeAttach('video');
  expect(chooser).toHaveBeenCalledOnce();

  upload.resolve();
  await first;
  // The upload turned [5] into [5, 6], and the entry at the front was then removed.
  expect(stored.map(({ id }) => id)).toEqual([6]);
  expect([attachments.slot('video')?.name, attachments.isAddingAttachs()]).toEqual(['a.mp4', false]);
});
