/*
 * Runs the session checks against the real session and event services, with HTTP, storage,
 * registration and failure handling faked. `signedIn` builds a loaded session and hands out the
 * fakes, which a test primes before it calls a check. The tests cover the order of a permission
 * reload, an answer that comes too late, and the answers that end a session.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { HttpService } from '@/http-service/http.service';
import { AuthService } from '@/providers/account/auth.service';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { EventsService } from '@/util/events/events.service';
import { FailureService } from '@/util/failure/failure.service';
import { PlatformService } from '@/util/platform/platform.service';
import { SessionChecksService } from './session-checks.service';

async function signedIn() {
  const http = { get: vi.fn(), post: vi.fn() };
  const failure = { report: vi.fn(), endSession: vi.fn() };
  const checkRegId = vi.fn();
  const storage = {
    getUser: async () => ({ token: 'first' }),
    getPhoto: async () => null,
    getCompany: async () => null,
    getModules: async () => [{ code: 'form' }],
    getPermissions: async () => ['form_list'],
    setPermissions: vi.fn(),
  };
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: HttpService, useValue: http },
      { provide: AuthService, useValue: { checkRegId } },
      { provide: StorageService, useValue: storage },
      { provide: FailureService, useValue: failure },
      { provide: PlatformService, useValue: { isApp: true } },
    ],
  });
  const session = TestBed.inject(SessionService);
  // Fills the session from the faked storage: without it there would be neither the permission
  // `form_list` nor the module code `form` that the tests expect.
  await session.load();
  const heard: boolean[] = [];
  // Notes what the session grants at the moment of the event, so a publication ahead of the update
  // would leave false in `heard`.
  TestBed.inject(EventsService).subscribe('permission:reloaded', () =>
    heard.push(session.hasPermission('form_create')),
  );
  return { checks: TestBed.inject(SessionChecksService), session, http, checkRegId, storage, failure, heard };
}

it('permissions are right as soon as the session is read, and before their reload is published', async () => {
  const { checks, session, http, heard } = await signedIn();
  expect(session.hasPermission('form_list')).toBe(true);
  http.get.mockResolvedValue({ data: ['form_create'] });
  expect(await checks.reloadPermissions()).toBe(true);
  expect(heard).toEqual([true]);
  expect(session.hasPermission('form_list')).toBe(false);
});

it('permissions that arrive after the sign-out are nobody’s', async () => {
  const { checks, session, http, storage, heard } = await signedIn();
  http.get.mockResolvedValue({ data: ['form_create'] });
  // Not awaited yet, so that `clear` comes between request and answer; `ask` then finds the
  // session changed and gives null, which becomes false without an event.
  const reload = checks.reloadPermissions();
  session.clear();
  expect(await reload).toBe(false);
  expect(heard).toEqual([]);
  expect(storage.setPermissions).not.toHaveBeenCalled();
});

// A null registration counts as a refusal, since `ask` turns it into `holds: false`. An error
// gives no answer at all, which is not the same as false, so the session goes on.
it.each([
  { modules: true, registration: true, ends: false },
  { modules: false, registration: true, ends: true },
  { modules: true, registration: null, ends: true },
  { modules: new Error('offline'), registration: true, ends: false },
])('modules: $modules, registration: $registration', async ({ modules, registration, ends }) => {
  const { checks, http, checkRegId, failure } = await signedIn();
  // The rejection is made when the request is sent, so `ask` is there to catch it.
  http.post.mockImplementation(() => (modules instanceof Error ? Promise.reject(modules) : modules));
  checkRegId.mockResolvedValue(registration);
  await checks.verify();
  expect(http.post).toHaveBeenCalledWith('/modules/check', { modules: ['form'] });
  expect(failure.endSession).toHaveBeenCalledTimes(ends ? 1 : 0);
});
