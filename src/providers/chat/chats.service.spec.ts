/*
 * Checks `ChatsService` against fakes of the realtime database, the server and the session, in
 * which the user is number 1 of company 1. Chats and messages come from the database, names from
 * the server, and most tests watch how the two are joined. Others fix an order of events: live
 * messages, double taps, delayed forwards, and a write that a read must wait for. Promises from
 * `pending` let a test decide when an answer arrives.
 */
import { TestBed } from '@angular/core/testing';
import { HttpService } from '@/http-service/http.service';
import type { ChatData, ChatMessage, ChatMessageView, RealtimeItem } from '@/interfaces/chat/chat';
import { SessionService } from '@/providers/session/session.service';
import { ChatsService } from './chats.service';
import { RealtimeService } from './realtime.service';

const COMPANY = '/companies/1';

const privateChat = (key: string, members: string[]): RealtimeItem<ChatData> => ({
  key,
  path: `${COMPANY}/chats/${key}`,
  type: 'private',
  members,
  messagesPath: `/messages-of/${key}`,
});

const message = (key: string, from: string): RealtimeItem<ChatMessage> => ({
  key,
  path: `/m/messages/${key}`,
  body: key,
  type: 'text',
  from,
  sendDate: '2026-03-05T09:05:00',
});

/** A promise with its two ends. */
function pending<Value>() {
  // The executor runs at once, inside `new Promise`, so `ends` is set before the return line
  // spreads it.
  let ends!: { resolve: (value: Value) => void; reject: (error: Error) => void };
  const promise = new Promise<Value>((resolve, reject) => (ends = { resolve, reject }));
  return { promise, ...ends };
}

function setUp() {
  // By default the database is empty: searches and lists give null. The faked writes return the
  // path plus `/new`, which is where the key `new` and the path `chats_messages/new` in later
  // tests come from.
  const realtime = {
    getCompanyPath: (id: number) => `/companies/${id}`,
    addValue: vi.fn(async (path: string, _record: object) => `${path}/new`),
    addOrQueueValue: vi.fn(async (path: string, _record: object) => `${path}/new`),
    findBy: vi.fn().mockResolvedValue(null),
    getValue: vi.fn(),
    getValueOrderBy: vi.fn().mockResolvedValue(null),
    getValuePaginated: vi.fn(),
    onValueAdded: vi.fn().mockReturnValue(() => undefined),
    updateValue: vi.fn(),
  };
  const post = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: RealtimeService, useValue: realtime },
      { provide: HttpService, useValue: { post } },
      { provide: SessionService, useValue: { user: () => ({ id: 1, company: { id: 1 } }) } },
    ],
  });
  return { chats: TestBed.inject(ChatsService), realtime, post };
}

beforeEach(() => {
  // It is 5 March 2026, 14:00 local time, as months count from 0. The messages' dates carry no
  // offset and are read as local too, so the results do not depend on the machine's time zone.
  vi.useFakeTimers({ now: new Date(2026, 2, 5, 14), toFake: ['Date', 'setTimeout'] });
  vi.spyOn(console, 'debug').mockReturnValue();
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('lists what still exists, with the partners of one request', async () => {
  const { chats, realtime, post } = setUp();
  expect(await chats.getMyMostRecentChats(1, '1')).toBeNull();

  // User 1 stands second in one chat and first in the other, so the partners, 4 and 9, must be
  // found by id and not by position.
  const stored = [privateChat('a', ['4', '1']), privateChat('b', ['1', '9'])];
  realtime.getValue.mockImplementation(async (path) => stored.find((chat) => chat.path === path) ?? null);
  // The entry `gone` leads to no stored chat and has to drop out. An empty last message stays
  // empty, while the missing one of `b` gets the placeholder text.
  realtime.getValueOrderBy.mockResolvedValue([
    { key: 'entry-a', path: '/index/entry-a', id: 'a', lastMessageBody: '' },
    { key: 'entry-x', path: '/index/entry-x', id: 'gone' },
    { key: 'entry-b', path: '/index/entry-b', id: 'b' },
  ]);
  // Answers for contact 4 but not for 9, whose chat must be listed all the same.
  post.mockResolvedValue({ data: [{ id: 4, name: 'Ana', role: 'EXECUTOR', store: 'Centro' }] });

  expect(await chats.getMyMostRecentChats(1, '1')).toMatchObject([
    {
      key: 'entry-a',
      path: stored[0].path,
      lastMessageBody: '',
      name: 'Ana',
      typeUser: 'location',
      typeUserDescription: 'Centro',
    },
    { key: 'entry-b', friendId: '9', lastMessageBody: 'Nenhuma mensagem nesta conversa' },
  ]);
  // Both partners are asked for in one request, and its `size` equals the number of ids.
  expect(post.mock.calls).toEqual([['/chat/contacts', { ids: ['4', '9'] }, { size: 2 }]]);
});

it("shows a page of messages with their senders, today's by their time", async () => {
  const { chats, realtime, post } = setUp();
  // Sent three days and one hour before the faked now, hence `3 dias`; the others are from today
  // and show 09:05.
  const old = { ...message('a', '2'), sendDate: '2026-03-02T13:00:00' };
  realtime.getValuePaginated.mockResolvedValue([old, message('b', '9'), message('c', '2')]);
  post.mockResolvedValue({ data: [{ id: 2, name: 'Marcos' }] });

  const page = await chats.getMessagePaginated('/m');
  expect(page.map(({ sendDate, fromUser }) => [sendDate, fromUser?.name])).toEqual([
    ['3 dias', 'Marcos'],
    ['09:05', undefined],
    ['09:05', 'Marcos'],
  ]);
  // Sender 2 wrote two of the messages but is asked for once. The server's numeric id 2 still has
  // to match the text '2' in the message.
  expect(post.mock.calls[0][1]).toEqual({ ids: ['2', '9'] });
});

it('hands live messages on in their order, also one whose sender cannot be looked up, until it is cancelled', async () => {
  const { chats, realtime, post } = setUp();
  const heard: ChatMessageView[] = [];
  const cancel = chats.getMessagesOnAdded('/m', null, (view) => heard.push(view));
  // Each message gets its own unanswered lookup. The third argument given to `onValueAdded` is the
  // listener, called here as the database would call it.
  const [slow, failing, quick, late] = ['a', 'b', 'c', 'd'].map((key) => {
    const lookup = pending<object>();
    post.mockReturnValueOnce(lookup.promise);
    realtime.onValueAdded.mock.calls[0][2](message(key, '2'));
    return lookup;
  });

  quick.resolve({ data: [] });
  failing.reject(new Error('No answer'));
  await vi.runAllTimersAsync();
  // `b` has failed and `c` is answered, yet both must wait, because `a` arrived before them.
  expect(heard).toEqual([]);
  slow.resolve({ data: [{ id: 2 }] });
  await vi.runAllTimersAsync();
  // The lookup for `d` is still open here; its answer comes after the cancel and must not be
  // handed on.
  cancel();
  late.resolve({ data: [] });
  await vi.runAllTimersAsync();
  // The found sender's id has become text. A failed lookup and an empty answer both give an empty
  // sender, so neither message is lost.
  expect(heard.map(({ key, fromUser }) => [key, fromUser])).toEqual([
    ['a', { id: '2' }],
    ['b', {}],
    ['c', {}],
  ]);
});

// The order of members does not matter, but both must be there and nobody else: three members are
// a different conversation, and 1 twice has the right length but lacks 2.
it.each([
  { members: ['2', '1'], opened: 'old' },
  { members: ['1', '2', '3'], opened: 'new' },
  { members: ['1', '1'], opened: 'new' },
])('takes a conversation of $members for the $opened one of 1 and 2', async ({ members, opened }) => {
  const { chats, realtime } = setUp();
  realtime.findBy.mockResolvedValue([privateChat('old', members)]);
  expect((await chats.goToChatPrivate(COMPANY, '1', '2')).key).toBe(opened);
});

it('creates one conversation for two quick taps', async () => {
  const { chats, realtime } = setUp();
  await Promise.all([chats.goToChatPrivate(COMPANY, '1', '2'), chats.goToChatPrivate(COMPANY, '1', '2')]);
  // Two writes in all, not four. The messages' place is created first, because the chat record has
  // to hold its path.
  expect(realtime.addValue.mock.calls).toEqual([
    [`${COMPANY}/chats_messages`, { type: 'private' }],
    [
      `${COMPANY}/chats`,
      { type: 'private', members: ['1', '2'], messagesPath: `${COMPANY}/chats_messages/new` },
    ],
  ]);
});

it('forwards a bare copy, to contacts a moment later, and tells of each that is lost', async () => {
  const { chats, realtime } = setUp();
  const onLost = vi.fn();
  realtime.findBy.mockResolvedValue([privateChat('known', ['1', '2'])]);
  // Contact 3 has no conversation yet, and creating one fails. Contact 2 has one, so it needs no
  // such write.
  realtime.addValue.mockRejectedValue(new Error('Refused'));
  // The first send, to the open chat, succeeds; the second, to contact 2, is refused later.
  realtime.addOrQueueValue.mockResolvedValueOnce('/sent').mockRejectedValueOnce(new Error('Refused'));
  // Carries a name, an earlier forward and a reply, none of which may survive in the copy.
  const reply = { ...message('a', '7'), fromName: 'Otávio', fromForward: '8', replyTo: message('b', '1') };

  const paths = await chats.forwardMessage(
    [{ messagesPath: '/m' }],
    [{ id: '2' }, { id: '3' }],
    reply,
    1,
    '1',
    onLost,
  );
  // Chats come first, then contacts in their given order; the one that could not be opened leaves
  // undefined in its place.
  expect(paths).toEqual(['/m', '/messages-of/known', undefined]);
  expect(realtime.findBy).toHaveBeenCalledOnce();
  // So far just the open chat has its copy. `from` is the user who forwards, and `fromForward`
  // names sender 7 of the forwarded message, not the 8 that it carried.
  expect(realtime.addOrQueueValue.mock.calls.map(([, copy]) => copy)).toEqual([
    {
      body: 'a',
      type: 'text',
      from: '1',
      fromForward: '7',
      sendDate: expect.stringMatching(/^2026-03-05T14:00:00[+-]\d\d:\d\d$/),
    },
  ]);
  // This one is contact 3; the send to contact 2 has not been tried yet.
  expect(onLost).toHaveBeenCalledOnce();

  // Lets the delayed send to contact 2 run. It is refused, which brings the second call of
  // `onLost`.
  await vi.advanceTimersByTimeAsync(200);
  expect(realtime.addOrQueueValue.mock.lastCall?.[0]).toBe('/messages-of/known/messages');
  expect(onLost).toHaveBeenCalledTimes(2);
});

it('reads the list only after an unread count is back at 0', async () => {
  const { chats, realtime } = setUp();
  const write = pending<void>();
  realtime.findBy.mockResolvedValue([{ path: '/index/entry' }]);
  realtime.updateValue.mockReturnValue(write.promise);

  // Not awaited on purpose: the list is requested while the write is still open.
  void chats.setZeroToNoReadCount(1, '1', 'a');
  const list = chats.getMyMostRecentChats(1, '1');
  await vi.runAllTimersAsync();
  expect(realtime.updateValue).toHaveBeenCalledWith('/index/entry', { noReadCount: 0 });
  // Reading now could still bring the old unread count, so the list has to wait for the write.
  expect(realtime.getValueOrderBy).not.toHaveBeenCalled();
  write.resolve();
  expect(await list).toBeNull();
});

it('lets only its admin change a group', async () => {
  const { chats, realtime } = setUp();
  // The session's user is 1, so this group belongs to somebody else.
  realtime.getValue.mockResolvedValue({ adminId: '2' });
  await expect(chats.setMembers('/g', ['1'])).rejects.toThrow();
  await expect(chats.updateChat('/g', { name: 'Meu', image: '' })).rejects.toThrow();
  realtime.getValue.mockResolvedValue({ adminId: '1' });
  await chats.setMembers('/g', ['1', '3']);
  // One write in all: the two refused calls must not have reached the database.
  expect(realtime.updateValue.mock.calls).toEqual([['/g', { members: ['1', '3'] }]]);
});
