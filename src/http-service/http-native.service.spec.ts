/*
 * Exercises HttpNativeService against a fake of the Cordova HTTP plugin, so that no request leaves
 * the test. Each test first calls `givePhone`, which puts the fake on the global object and
 * returns the list that it fills as it is called. The stored token is fixed at `t-1`, and globals
 * and spies are undone after each test.
 */
import { TestBed } from '@angular/core/testing';
import { CONFIG } from '@/config/config';
import { StorageService } from '@/providers/storage/storage.service';
import { HttpNativeService } from './http-native.service';

interface Answer {
  readonly status: number;
  readonly data?: string;
  readonly error?: string;
}

/** Stands in for the phone's HTTP client, and notes what it was asked. */
function givePhone(answer: Answer): unknown[] {
  // One flat list in the order of the calls: setting the trust mode adds one entry, a request adds
  // two, its address and its options.
  const asked: unknown[] = [];
  const http = {
    setServerTrustMode: (mode: string, done: () => void) => {
      asked.push(mode);
      done();
    },
    sendRequest: (url: string, options: object, done: (_: Answer) => void, failed: (_: Answer) => void) => {
      asked.push(url, options);
      // The callback depends on the status alone: 406 and -2 both end in `failed`, while 200 with
      // an HTML text still ends in `done`.
      if (answer.status >= 200 && answer.status <= 299) done(answer);
      else failed(answer);
    },
  };
  vi.stubGlobal('cordova', { plugin: { http } });
  return asked;
}

describe("the phone's own client", () => {
  let client: HttpNativeService;

  beforeEach(() => {
    // `send` logs a line for each request, which would clutter the test output.
    vi.spyOn(console, 'debug').mockReturnValue();
    const storage = { getToken: async () => 't-1' };
    TestBed.configureTestingModule({ providers: [{ provide: StorageService, useValue: storage }] });
    client = TestBed.inject(HttpNativeService);
  });

  afterEach(() => {
    // Restoring the mocks does not take back a stubbed global, so `cordova` needs this call of its
    // own.
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
  });

  it('trusts only the pinned certificates and sends what the browser sends', async () => {
    const asked = givePhone({ status: 200, data: '{"data":1}' });
    const body = { id: 'p-1' };
    expect(await client.send({ method: 'PUT', path: '/regid', params: { a: 1 }, body })).toEqual({ data: 1 });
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
        data: body,
      },
    ]);
  });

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
  ])('fails after %o as the browser does', async (answer, error) => {
    givePhone(answer);
    await expect(client.send({ method: 'GET', path: '/regid' })).rejects.toMatchObject(error);
  });
});
