/*
 * Runs the real `AuthService` and storage against a faked `fetch`, and checks what the device
 * holds after signing in and out. Each test starts signed out and may replace an entry of
 * `answers` to change or delay one reply. The last test matters most: it interleaves an old
 * sign-out with a new sign-in.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { ConfigCatService } from '@/providers/config-cat/config-cat.service';
import { StorageService } from '@/providers/storage/storage.service';
import { AuthService } from './auth.service';

const USER = { id: 1, email: 'a@b.example', permissions: ['x'], modules: [], avatar: null, token: 't-1' };
const CREDENTIALS = { email: 'a@b.example', password: 'secret', onesignal_id: '' };

describe('AuthService', () => {
  let auth: AuthService;
  let storage: StorageService;
  let answers: Record<string, () => Response | Promise<Response>>;

  beforeEach(async () => {
    answers = {
      '/login': () => Response.json({ data: USER }),
      '/app/config': () => Response.json({ value: 'https://api.example' }),
    };
    vi.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
      // A path that is not listed gets a 404. So does `/logout`, whose failure the service
      // ignores.
      const path = Object.keys(answers).find((name) => String(address).includes(name));
      return path ? answers[path]() : new Response('', { status: 404 });
    });
    TestBed.configureTestingModule({ providers: [provideTranslateService()] });
    auth = TestBed.inject(AuthService);
    storage = TestBed.inject(StorageService);
    await storage.clearAndSaveCredentials();
  });

  afterEach(() => vi.restoreAllMocks());

  it('keeps the session and of the form only the e-mail', async () => {
    await auth.login(CREDENTIALS, 'pt-br');
    expect(await storage.getToken()).toBe('t-1');
    expect(await storage.get('credentials_saved')).toEqual({ email: 'a@b.example' });
  });

  it('takes over nothing of a session that another window has begun meanwhile', async () => {
    // Stands for the other window's choice: `login` has to remove company 21 before it stores its
    // own user.
    await storage.set('current_company', { id: 21 });
    await auth.login(CREDENTIALS, 'pt-br');
    expect(await storage.getCompany()).toBeNull();
    expect(await auth.authenticated()).toEqual(USER);
  });

  it('leaves nobody signed in when the session cannot be completed', async () => {
    // This is asked after the user and the permissions are stored, so `login` has something to
    // take back.
    vi.spyOn(TestBed.inject(ConfigCatService), 'getNewUrlApi').mockRejectedValue(new Error());
    await expect(auth.login(CREDENTIALS, 'pt-br')).rejects.toThrow();
    expect(await auth.authenticated()).toBeNull();
  });

  it('clears the device at once, and a late request ends the old session, not the next', async () => {
    await auth.login(CREDENTIALS, 'pt-br');
    await storage.set('current_company', { id: 21 });
    const slow = Promise.withResolvers<Response>();
    // Signing out reads the configuration before it posts `/logout`, so holding this answer back
    // delays that request past the second sign-in.
    answers['/app/config'] = () => slow.promise;
    await auth.logout({ tellServer: true });
    expect(await auth.authenticated()).toBeNull();

    answers['/login'] = () => Response.json({ data: { ...USER, token: 't-2' } });
    await auth.login(CREDENTIALS, 'pt-br');
    slow.resolve(Response.json({}));
    // `logout` does not wait for this request, so the test has to poll for it.
    const [, request] = await vi.waitUntil(() =>
      vi.mocked(fetch).mock.calls.find(([address]) => String(address).endsWith('/logout')),
    );
    // The old token was read before the storage was cleared; by now t-2 is the stored one.
    expect(new Headers(request?.headers).get('Authorization')).toBe('Bearer t-1');
    expect(await storage.getToken()).toBe('t-2');
    expect(await storage.getCompany()).toBeNull();
  });
});
