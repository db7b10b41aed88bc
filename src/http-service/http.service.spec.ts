/*
 * Runs HttpService with its storage and platform replaced, and with a stubbed `fetch` or a fake of
 * the phone's HTTP plugin at the far end. An empty platform object leads to the browser's client,
 * one with `isApp` and `isAndroid` to the phone's. The stored token is a variable that is read
 * anew at each `getToken`, so a test can change the user while a request is under way.
 */
import { TestBed } from '@angular/core/testing';
import { CONFIG } from '@/config/config';
import { StorageService } from '@/providers/storage/storage.service';
import { PlatformService } from '@/util/platform/platform.service';
import { Turns } from '@/util/wait/turns';
import { HttpService } from './http.service';
import { ServerSession } from './server-session';

interface PhoneAnswer {
  readonly status: number;
  readonly data?: string;
  readonly error?: string;
}

let token: string;

function makeService(platform: object): HttpService {
  TestBed.configureTestingModule({
    providers: [
      { provide: StorageService, useValue: { getToken: async () => token } },
      { provide: PlatformService, useValue: platform },
    ],
  });
  return TestBed.inject(HttpService);
}

beforeEach(() => (token = 't-1'));
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('does not end a session for the late refusal of an earlier one', async () => {
  const http = makeService({});
  const refusal = new Response('', { status: 401 });
  // A response's body can be read only once, so the first request gets a clone and the second one
  // the original.
  const request = vi.spyOn(globalThis, 'fetch').mockResolvedValue(refusal.clone());
  await expect(http.get('/regid')).rejects.toMatchObject({ status: 401 });
  request.mockImplementation(async () => {
    // The request was sent with `t-1`, and storage holds `t-2` by the time its 401 is judged. It
    // therefore counts as no answer, with status 0, whereas the first 401 found the same token
    // before and after.
    token = 't-2';
    return refusal;
  });
  await expect(http.get('/regid')).rejects.toMatchObject({ status: 0 });
});

it('speaks for the user of its own window, whoever signs in in another', async () => {
  const http = makeService({});
  const request = vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  // The session's token goes before the stored `t-1`.
  TestBed.inject(ServerSession).token = 't-0';
  await http.get('/regid');
  expect(request.mock.lastCall![1]!.headers).toMatchObject({ Authorization: 'Bearer t-0' });
});

it('a session ends with all that it has under way, and its queues go on with the next', async () => {
  const http = makeService({});
  // This request never settles, so only the end of the session can make the first change fail.
  const request = vi.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => undefined));
  const turns = new Turns();
  const changes = [1, 2, 3].map((photo) => turns.take(() => http.post('/user/photo', photo)));
  // `fetch` is called only after the stored token has been awaited, so the session must not end
  // before that.
  await vi.waitUntil(() => request.mock.calls.length);
  // The session counts as ending until this callback settles. The first change is dropped at once;
  // the others get their turn while it is still ending and are turned away before they reach
  // `fetch`, hence the single call below.
  const outcomes = await TestBed.inject(ServerSession).end(() => Promise.allSettled(changes));
  expect(outcomes).toMatchObject(changes.map(() => ({ status: 'rejected', reason: { status: 0 } })));
  expect(request).toHaveBeenCalledOnce();

  request.mockResolvedValue(Response.json({ data: 1 }));
  expect(await turns.take(() => http.get('/regid'))).toEqual({ data: 1 });
});

describe('in the Android app', () => {
  let http: HttpService;
  let asked: unknown[];
  let answer: PhoneAnswer;
  let canPin: boolean;

  beforeEach(() => {
    asked = [];
    canPin = true;
    vi.spyOn(console, 'debug').mockReturnValue();
    const client = {
      setServerTrustMode: (mode: string, done: () => void, failed: () => void) => {
        // Noted before the outcome is decided, so failed attempts count as well.
        asked.push(mode);
        if (canPin) done();
        else failed();
      },
      sendRequest: (
        url: string,
        options: object,
        done: (_: PhoneAnswer) => void,
        failed: (_: PhoneAnswer) => void,
      ) => {
        asked.push(url, options);
        if (answer.status >= 200 && answer.status <= 299) done(answer);
        else failed(answer);
      },
    };
    vi.stubGlobal('cordova', { plugin: { http: client } });
    http = makeService({ isApp: true, isAndroid: true });
  });

  it('trusts only the pinned certificates and sends what the browser sends', async () => {
    answer = { status: 200, data: '{"data":1}' };
    expect(await http.put('/regid', { id: 'p-1' }, { a: 1 })).toEqual({ data: 1 });
    expect(asked).toEqual([
      'pinned',
      `${CONFIG.API.URL}/regid?a=1`,
      {
        method: 'put',
        headers: {
          Authorization: 'Bearer t-1',
          'Cache-control': 'no-cache',
          Pragma: 'no-cache',
          Expires: '0',
        },
        responseType: 'text',
        connectTimeout: 600,
        readTimeout: 600,
        serializer: 'json',
        data: { id: 'p-1' },
      },
    ]);
  });

  it('sets its trust once, and again only after a failure', async () => {
    answer = { status: 200, data: '1' };
    canPin = false;
    await expect(http.get('/regid')).rejects.toMatchObject({ status: 0 });
    canPin = true;
    await http.get('/regid');
    await http.get('/regid');
    // The first request notes one attempt, which fails and is forgotten; the second notes another,
    // which succeeds; the third reuses it and notes nothing.
    expect(asked.filter((what) => what === 'pinned')).toHaveLength(2);
  });

  // The 406 keeps its status and yields the server's message. The negative status becomes 0 and
  // its text is dropped. The 200 fails only when its text is parsed as JSON, so it has status 0
  // but keeps the body.
  it.each([
    [
      { status: 406, error: '{"message":"Não"}' },
      { status: 406, body: '{"message":"Não"}', message: 'Não' },
    ],
    [
      { status: -2, error: 'TLS connection could not be established' },
      { status: 0, body: '' },
    ],
    [
      { status: 200, data: '<html>' },
      { status: 0, body: '<html>' },
    ],
  ])('fails after %o as the browser does', async (given, error) => {
    answer = given;
    await expect(http.get('/regid')).rejects.toMatchObject(error);
  });
});
