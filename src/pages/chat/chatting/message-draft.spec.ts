/*
 * Walks one draft through several messages to show that clear removes just what the last toContent
 * has read. Between the two calls the test changes the text, the photo or the answered message, as
 * a user would during a slow upload. The steps build on each other, so their order matters.
 */
import { TestBed } from '@angular/core/testing';
import type { ChatMessageView } from '@/interfaces/chat/chat';
import { ChatsFilesService } from '@/providers/chat/chats-files.service';
import { UsersService } from '@/providers/chat/users.service';
import { FailureService } from '@/util/failure/failure.service';
import { FileChoiceService } from '@/util/file/file-choice.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { MessageDraft } from './message-draft';

it('what is written while a message goes out is kept for the next one', async () => {
  TestBed.configureTestingModule({
    providers: [
      { provide: ChatsFilesService, useValue: { store: async (photo: { data: string }) => photo.data } },
      { provide: FailureService, useValue: {} },
      { provide: FileChoiceService, useValue: {} },
      { provide: PhotoChoiceService, useValue: { fromCamera: async () => 'data:photo' } },
      { provide: UsersService, useValue: { me: () => null } },
    ],
  });
  const draft = TestBed.runInInjectionContext(() => new MessageDraft());
  draft.commentText.set('First');
  await draft.takePhoto();
  expect(await draft.toContent()).toMatchObject({ body: 'First', type: 'image', attach: 'data:photo' });
  // toContent has read 'First' by now. The text differs from that and stays, while the photo is
  // still the one that was read and goes, hence type 'text' next.
  draft.commentText.set('Second');
  draft.clear();
  expect(await draft.toContent()).toMatchObject({ body: 'Second', type: 'text' });
  draft.clear();
  expect(draft.canSend()).toBe(false);

  await draft.takePhoto();
  await draft.toContent();
  // The answer comes after the reading, so clear drops the photo and keeps the answer. The next
  // block turns it round: the photo is new and the answer goes.
  draft.answer({ key: 'answered' } as ChatMessageView);
  draft.clear();
  expect(await draft.toContent()).toMatchObject({ type: 'text', replyTo: { key: 'answered' } });
  await draft.takePhoto();
  draft.clear();
  expect(await draft.toContent()).toMatchObject({ type: 'image', replyTo: undefined });

  // The photo of the step before is still attached, so canSend is false here only because the
  // sending runs, and true again after it.
  const sent = draft.sending.run(() => draft.toContent());
  expect(draft.canSend()).toBe(false);
  await sent;
  expect(draft.canSend()).toBe(true);
});
