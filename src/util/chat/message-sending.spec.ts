/*
 * Sends the same message before and after its page is destroyed, and checks the two ways in which
 * a loss is told once the page is gone. The first send is accepted without a path and fails later
 * through the callback given to the chat service; the second is refused at once. Both must end in
 * the notice with the text, not in the page's own error flag.
 */
import { createEnvironmentInjector, EnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import type { ChatInfo } from '@/interfaces/chat/chat';
import { ChatsService } from '@/providers/chat/chats.service';
import { UsersService } from '@/providers/chat/users.service';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import { MessageSending } from './message-sending';

it('a message that is lost after its page has gone is told of, and its text with it', async () => {
  const showMessage = vi.fn();
  const sendMessage = vi.fn<ChatsService['sendMessage']>(async () => null);
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: ChatsService, useValue: { sendMessage } },
      { provide: FailureService, useValue: {} },
      { provide: NoticeService, useValue: { showMessage, showToast: () => undefined } },
      { provide: UsersService, useValue: { me: () => ({ id: '1' }) } },
    ],
  });
  // A child injector plays the page: destroying it ends what was created in its context, while the
  // mocked services of the parent go on.
  const page = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
  const sending = runInInjectionContext(page, () => new MessageSending());
  const send = () =>
    sending.send(
      'Oi',
      async () => ({ chat: {} as ChatInfo, content: { body: 'Oi', type: 'text' } }),
      () => undefined,
    );
  await send();
  page.destroy();
  // The third argument of `sendMessage` is the callback for a later loss.
  sendMessage.mock.lastCall?.[2]();
  // No translations are loaded, so `instant` gives back the keys.
  expect(showMessage).toHaveBeenLastCalledWith('common.oops', 'chat.not_sent "Oi"');

  sendMessage.mockRejectedValue(new Error('Refused'));
  await send();
  expect(showMessage).toHaveBeenCalledTimes(2);
  expect(showMessage).toHaveBeenLastCalledWith('common.oops', 'chat.not_sent "Oi"');
  expect(sending.showErrorMessage()).toBe(false);
});
