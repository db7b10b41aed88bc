/*
 * Checks that entering a conversation repeatedly does not read its newest messages again once that
 * has succeeded. A real Conversation runs on stubbed services: the first read fails, two entries
 * then overlap, and a last one follows.
 */
import { TestBed } from '@angular/core/testing';
import { ChatsService } from '@/providers/chat/chats.service';
import { UsersService } from '@/providers/chat/users.service';
import { FailureService } from '@/util/failure/failure.service';
import { Conversation } from './conversation';

it('its newest messages are read once, however often and soon the page is entered', async () => {
  const getMessagePaginated = vi.fn(async () => [{ key: 'a' }]);
  const chats = {
    getChatInfo: async () => ({ messagesPath: '/messages' }),
    getMessagePaginated,
    // Returns a function, since the subscription is expected to give back its own stop.
    getMessagesOnAdded: () => () => undefined,
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: ChatsService, useValue: chats },
      { provide: UsersService, useValue: { me: () => ({ id: '1' }) } },
      { provide: FailureService, useValue: {} },
    ],
  });
  const conversation = TestBed.runInInjectionContext(
    () =>
      new Conversation(
        () => '/chat',
        () => undefined,
      ),
  );
  // Only the next call fails, and later ones fall back to the message above.
  getMessagePaginated.mockRejectedValueOnce(new Error('No line'));
  await conversation.getChat();
  // Started together, so the second must find that the first has already read.
  await Promise.all([conversation.getChat(), conversation.getChat()]);
  await conversation.getChat();
  // One failed read and one successful one, out of four entries.
  expect(getMessagePaginated).toHaveBeenCalledTimes(2);
  expect(conversation.blocks()).toEqual([[{ key: 'a' }]]);
});
