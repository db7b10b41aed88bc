/*
 * Drives the sending page through its real template, with the chat service and the navigation
 * replaced by mocks. A shared open function builds the page and returns the mocks with two
 * helpers, one to find an element and one to type. The first test follows a sending that succeeds
 * up to the opened conversation, the second one that is refused twice.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { addIcons } from 'ionicons';
import { happyOutline } from 'ionicons/icons';
import { DrawingsService } from '@/icons/pm-icon/drawings.service';
import { ChatsService } from '@/providers/chat/chats.service';
import { UsersService } from '@/providers/chat/users.service';
import { FailureService } from '@/util/failure/failure.service';
import { PhoneFrameService } from '@/util/lifetime/phone-frame.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { ModuleItemSendPage } from './module-item-send.page';

// Registers the drawing under its name, so that the icon is found without being fetched.
addIcons({ happyOutline });

/**
 * Without an argument the page gets no announcement and sends plain text.
 */
function open(announcement?: object) {
  const chats = {
    goToChatPrivate: vi.fn(async () => ({ path: '/chat', messagesPath: '/messages' })),
    sendMessage: vi.fn<ChatsService['sendMessage']>(async () => '/messages/1'),
  };
  const push = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: ChatsService, useValue: chats },
      {
        provide: UsersService,
        useValue: { me: () => ({ id: '1', userName: 'Ana', companyPath: '/company' }) },
      },
      { provide: NavigationService, useValue: { push } },
      { provide: DrawingsService, useValue: { load: async () => '' } },
      ...[FailureService, NoticeService, PageRef, PhoneFrameService].map((provide) => ({
        provide,
        useValue: {},
      })),
    ],
  });
  const page = TestBed.createComponent(ModuleItemSendPage);
  // A number on purpose: the page turns it into text, and the first test expects '7' from it.
  page.componentRef.setInput('userId', 7);
  page.componentRef.setInput('announcement', announcement);
  page.detectChanges();
  const find = (selector: string) => page.nativeElement.querySelector(selector);
  const type = (text: string) => {
    find('textarea').value = text;
    // Setting the value from code raises no input event, so the page would not learn of the text
    // without this one.
    find('textarea').dispatchEvent(new Event('input'));
    page.detectChanges();
  };
  return { chats, push, find, type };
}

it('sends an announcement without a comment, once for two presses, and opens the conversation', async () => {
  const { chats, push, find } = open({ id: 5, title: 'Horário', publicatedAt: new Date() });
  find('.send').click();
  // The second press follows before any promise has settled, so it meets a sending that is still
  // under way.
  find('.send').click();
  // Opening the conversation is the last step. Once it has happened, the calls before it can be
  // counted.
  await vi.waitFor(() => expect(push).toHaveBeenCalledWith('ChattingPage', { chatPath: '/chat' }));
  expect(chats.goToChatPrivate).toHaveBeenCalledExactlyOnceWith('/company', '1', '7');
  expect(chats.sendMessage).toHaveBeenCalledExactlyOnceWith(
    '/messages',
    {
      type: 'announcement',
      documentId: 5,
      body: '',
      from: '1',
      fromName: 'Ana',
      sendDate: expect.any(String),
    },
    expect.any(Function),
  );
});

it('wants a text where there is no announcement, and tells of each failure', async () => {
  const { chats, push, find, type } = open();
  chats.sendMessage.mockRejectedValue(new Error('Refused'));
  // Blanks alone do not count as a text, so the button stays disabled.
  type('  ');
  expect(find('.send').disabled).toBe(true);
  type(' Olá ');
  // Two rounds show that a second failure is told like the first. The alert has to be gone before
  // the next press, or the old one would be taken for the new.
  for (let attempt = 0; attempt < 2; attempt++) {
    find('.send').click();
    (await vi.waitUntil(() => find('[role="alert"] button'))).click();
    await vi.waitUntil(() => !find('[role="alert"]'));
  }
  // The second call still carries the text, so a failure has not cleared the field. The blanks
  // around it are kept, as trimming serves only the check.
  expect(chats.sendMessage.mock.calls[1][1]).toMatchObject({ type: 'text', body: ' Olá ' });
  expect(push).not.toHaveBeenCalled();
});
