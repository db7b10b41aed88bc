/*
 * Renders the bubble once for each row of a table and compares the text of one element with what
 * the row expects. A row is laid over the same plain text message, so it names only the fields
 * that its case is about. The services are stand-alone objects with no more than the bubble
 * touches while it is built and drawn.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import type { ChatMessageView } from '@/interfaces/chat/chat';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { UsersService } from '@/providers/chat/users.service';
import { FailureService } from '@/util/failure/failure.service';
import { MessageChatComponent } from './message-chat.component';

const TEXT: ChatMessageView = { key: 'k', path: '/k', type: 'text', body: '', from: '2', sendDate: '09:05' };
const letters = (count: number) => 'a'.repeat(count);
const quoting = (quoted: Partial<ChatMessageView>) => ({ replyTo: { ...TEXT, ...quoted } });

beforeEach(() => {
  // The bubble watches its own size from the constructor on. This observer never reports one, so
  // no row depends on a measured height.
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe = vi.fn();
      disconnect = vi.fn();
    },
  );
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: UsersService, useValue: { me: () => ({ id: '1' }) } },
      { provide: AnnouncementsAdmService, useValue: {} },
      { provide: FailureService, useValue: {} },
    ],
  });
});
afterEach(() => vi.unstubAllGlobals());

// The two lengths in each pair stand on either side of a limit. A body of 299 letters stays whole,
// and one of 300 becomes 287 letters and three dots, 290 characters in all. A quote turns at 100
// in the same way, to 87 and the dots.
it.each<[string, Partial<ChatMessageView>, string, string | undefined]>([
  ['a text of 299 characters whole', { body: letters(299) }, '.body', letters(299)],
  ['no link behind it', { body: letters(299) }, '.pm-link', undefined],
  ['a text of 300 cut', { body: letters(300) }, '.body', `${letters(287)}...`],
  ['a quote of 99 whole', quoting({ body: letters(99) }), '.quote .text', letters(99)],
  ['a quote of 100 cut', quoting({ body: letters(100) }), '.quote .text', `${letters(87)}...`],
  ['the author of a quote', quoting({ fromName: 'Ana' }), '.quote b', 'Ana'],
  ['the user as its author', quoting({ from: '1', fromName: 'Eu' }), '.quote b', 'chat.you'],
  ['the user as the sender', { from: '1', fromUser: { name: 'Eu' } }, '.detail b', 'chat.you'],
  ['a sender without a name, be it the user', { from: '1', fromUser: {} }, '.detail b', 'chat.user'],
  ['no frame for a photo without an address', { type: 'image' }, '.frame', undefined],
])('shows %s', (_, message, selector, expected) => {
  const bubble = TestBed.createComponent(MessageChatComponent);
  bubble.componentRef.setInput('message', { ...TEXT, ...message });
  bubble.componentRef.setInput('user', message.fromUser);
  // The id '1' is also that of the signed-in user above, so the row's sender decides the side of
  // the bubble.
  bubble.componentRef.setInput('send', message.from === '1');
  bubble.detectChanges();
  // An expected undefined means that the element is absent: the chain stops at the null of
  // querySelector. An element without text would give '' and fail.
  expect(bubble.nativeElement.querySelector(selector)?.textContent.trim()).toBe(expected);
});
