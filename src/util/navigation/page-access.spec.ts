/*
 * Checks what happens when the device's storage has changed since this window loaded its session.
 * Each case signs in USER, loads, rewrites user, token and company in storage, and then asks twice
 * for HomePage: the first answer tells whether the window must begin anew, the second what holds
 * afterwards.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { ServerSession } from '@/http-service/server-session';
import type { User } from '@/interfaces/account/user';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { PageAccess } from './page-access';
import { PAGE_REGISTRY } from './page-registry';
import { PageStack } from './page-stack';

const company = { id: 2 };
const USER = { id: 1, token: 't-1', company } as User;

afterEach(() => vi.unstubAllGlobals());

// Between users the id decides, not the token: id 1 with t-2 goes on without a reload, id 2 with
// t-2 needs one, and id 2 beside the old t-1 causes none yet.
it.each([
  { now: 'somebody else', stored: { id: 2, token: 't-2', company }, token: 't-2', reloads: 1 },
  {
    now: 'somebody else whose sign-in is under way',
    stored: { id: 2, token: 't-2', company },
    token: 't-1',
    reloads: 0,
  },
  {
    now: 'the same user by another sign-in',
    stored: { id: 1, token: 't-2', company },
    token: 't-2',
    reloads: 0,
  },
  { now: 'the same user in another company', stored: USER, token: 't-1', chosen: { id: 21 }, reloads: 1 },
  {
    now: 'the same user in the company for whose choice this window has waited',
    shown: { id: 0 },
    stored: USER,
    token: 't-1',
    chosen: { id: 21 },
    reloads: 0,
  },
  {
    now: 'the same user with a choice of company that has no answer',
    stored: USER,
    token: 't-1',
    chosen: { id: 0 },
    reloads: 1,
    opens: false,
  },
  { now: 'nobody', stored: null, token: null, reloads: 1, opens: false },
])(
  'begins anew $reloads times when the device has $now signed in',
  async ({ shown, stored, token, chosen, reloads, opens = true }) => {
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        { provide: PAGE_REGISTRY, useValue: { HomePage: {} } },
        { provide: PageStack, useValue: { holdsWriting: false } },
      ],
    });
    const access = TestBed.inject(PageAccess);
    const session = TestBed.inject(SessionService);
    const storage = TestBed.inject(StorageService);
    await storage.setUser(USER);
    await storage.set('current_company', shown);
    await session.load();
    // Written after the load, so that storage and the loaded session can disagree.
    await storage.set('current_user', stored);
    await storage.set('current_user_token', token);
    await storage.set('current_company', chosen);

    // Loading the session again from the changed storage lets the second question meet what a new
    // window would.
    const reload = vi.fn(() => session.load());
    vi.stubGlobal('location', { reload });
    expect(await access.admits('HomePage')).toBe(!reloads);
    expect(await access.admits('HomePage')).toBe(opens);
    // Counted after both questions: a second reload for the same change would fail here.
    expect(reload).toHaveBeenCalledTimes(reloads);
    expect(TestBed.inject(ServerSession).token).toBe(token);
  },
);
