/*
 * Checks what a tapped push notification opens, with which parameters, and which requests go out
 * on the way. The routing service runs with its real helpers, while `fetch`, the navigation, the
 * notices and the storage are replaced and write into shared lists. `tap` sets the user, hands
 * over the push and waits; the tests then compare the lists. All of this is made anew before each
 * test, so a test may change the answers for itself alone.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { StorageService } from '@/providers/storage/storage.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { PushNotificationData } from './push-notification-data';
import { PushRoutingService } from './push-routing.service';

const MANUAL = { id: 5, storeId: 8, status: { code: 'EM' } };
const SEEN = { ...MANUAL, status: { code: 'VS' } };
/**
 * Has ids for several subjects at once, each a different number, so that one taken from the wrong
 * field shows up. The slash in `hash` proves the encoding: `h/1` must arrive in the path as
 * `h%2F1`.
 */
const PUSH = {
  hash: 'h/1',
  announcementId: 3,
  manualId: 5,
  storeId: 8,
  resourceId: 11,
  storeSpace_id: 12,
  checklistStoreId: 21,
  checklistId: 20,
  itemId: 22,
};

describe('a tapped push notification', () => {
  let user: object | null;
  // By method and path, without `/api`. A request that is not listed fails with status 500.
  let answers: Record<string, object>;
  let requests: string[];
  let opened: unknown[][];
  let told: string[];

  beforeEach(() => {
    vi.useFakeTimers();
    answers = {
      'GET /announcements/3/view': { data: { id: 3 } },
      'GET /manuals/5/get': { data: MANUAL },
      'PUT /manuals/5/8/visualize': { data: SEEN },
      'GET /checklists/20': { data: { id: 20 } },
      'GET /checklists/stores/21': { data: { id: 21 } },
      'PUT /notifications/h%2F1/readByHash': {},
    };
    requests = [];
    opened = [];
    told = [];
    vi.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
      const request = `${options?.method} ${new URL(String(address)).pathname.replace('/api', '')}`;
      requests.push(request);
      // Looks for the key, not the content: an empty object is a successful answer too.
      return request in answers ? Response.json(answers[request]) : new Response('', { status: 500 });
    });
    // Keeps the arguments just as they came: `push('SomePage', params)` adds `['push', 'SomePage',
    // params]`.
    const note =
      (kind: string) =>
      async (...call: unknown[]) =>
        void opened.push([kind, ...call]);
    // The storage proxy answers each method with null, except `getUser`. That one reads `user`
    // when it is called, so `tap` can still set it after this configuration.
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        {
          provide: NavigationService,
          useValue: { push: note('push'), setRoot: note('root'), openDialog: note('dialog') },
        },
        {
          provide: NoticeService,
          useValue: { showFeedback: (_title: string, text: string) => told.push(text) },
        },
        {
          provide: StorageService,
          useValue: new Proxy({}, { get: (_, name) => async () => (name === 'getUser' ? user : null) }),
        },
      ],
    });
  });

  afterEach(() => {
    vi.restoreAllMocks();
    vi.useRealTimers();
  });

  // A null `role` means that nobody is signed in.
  async function tap(role: string | null, push: PushNotificationData): Promise<void> {
    user = role === null ? null : { roleParent: role };
    const routed = TestBed.inject(PushRoutingService).redirectTo(push);
    // Time is faked, so a timer that the routing waits for fires only here. Awaiting `routed`
    // first could wait for ever.
    await vi.runAllTimersAsync();
    await routed;
  }

  // Each row holds the type, the role, the way of opening with the page's name, and the
  // parameters. The role can change the target: `newChecklistComment` leads `EXECUTOR` to record
  // 21, but `ADM` to shipment 20 with 21 as its store.
  it.each([
    [
      'announcementAdminNotRead',
      'ADM',
      'push AnnouncementsListingAdmDetailPage',
      { announcement: { id: 3 } },
    ],
    ['newAnnouncement', 'EXECUTOR', 'push AnnouncementListingStoreDetailPage', { announcement: { id: 3 } }],
    ['manualAdminExpiration', 'ADM', 'push ManualsDetailsActivePage', { manual: MANUAL }],
    [
      'newManual',
      'EXECUTOR',
      'push ManualsStoresViewDetailPage',
      { manual: MANUAL, statusSpacesStores: 'AT' },
    ],
    [
      'manualStoreExpiration',
      'EXECUTOR',
      'push ManualsStoresViewDetailPage',
      { manual: MANUAL, statusSpacesStores: null },
    ],
    [
      'manualSend',
      'APROVADOR',
      'push ManualsDetailsPage',
      { manual: MANUAL, manualStoreId: 8, statusSpacesStores: 'AA' },
    ],
    [
      'dailyManualRejection',
      'ADM',
      'push ManualsDetailsPage',
      { manual: MANUAL, manualStoreId: null, statusSpacesStores: null },
    ],
    [
      'newResourceComment',
      'EXECUTOR',
      'push ManualsStoresViewSpacePage',
      { manual: MANUAL, resourceId: 11, manualStoreId: 8, spaceId: 12, statusSpacesStores: 'EM' },
    ],
    [
      'newEvidenceComment',
      'ADM',
      'push ManualsDetailsPage',
      { manual: MANUAL, evidenceId: undefined, manualStoreId: 8, spaceId: 12 },
    ],
    ['newDelivery', 'EXECUTOR', 'push ChecklistListingStoreDetailPage', { checklist: { id: 21 } }],
    [
      'newChecklistComment',
      'EXECUTOR',
      'push ChecklistListingStoreDetailPage',
      { checklist: { id: 21 }, itemId: 22 },
    ],
    [
      'newChecklistComment',
      'ADM',
      'push ChecklistSupplierItemsPage',
      { checklist: { id: 20 }, store: { id: 21 }, itemId: 22 },
    ],
    ['manualStoresToApprove', 'ADM', 'root ManualsListingActivePage', { isNotification: true }],
    ['manualStoresToApprove', 'EXECUTOR', 'root ManualsStoresViewListingPage', undefined],
    ['manualInactivity', 'ADM', 'root ManualsCreatePage', { isNotification: true }],
    ['manualEndReport', 'DIRETOR', 'dialog FiltersModal', { mode: 'manual-report', profileType: 'DIRETOR' }],
  ])('%s for %s: %s', async (type, role, page, params) => {
    await tap(role, { ...PUSH, type });
    const [how, name] = page.split(' ');
    // `toEqual` compares the lengths of arrays, so a page without parameters needs the shorter
    // one.
    expect(opened).toEqual([params ? [how, name, params] : [how, name]]);
    expect(requests).toContain('PUT /notifications/h%2F1/readByHash');
  });

  it('shows a store its new manual only once the server knows that it was seen', async () => {
    // This status calls for the `visualize` request, whereas the `EM` of `MANUAL` lets the table's
    // row open the manual as it was read.
    answers['GET /manuals/5/get'] = { data: { ...MANUAL, status: { code: 'NI' } } };
    await tap('EXECUTOR', { ...PUSH, type: 'newManual' });
    // The order counts here: read, report as seen, and mark the notification last.
    expect(requests).toEqual([
      'GET /manuals/5/get',
      'PUT /manuals/5/8/visualize',
      'PUT /notifications/h%2F1/readByHash',
    ]);
    // The page gets the manual from the answer to `visualize`, not the one that was read first.
    expect(opened).toEqual([
      ['push', 'ManualsStoresViewDetailPage', { manual: SEEN, statusSpacesStores: 'AT' }],
    ]);
  });

  // An answer without `data` means a manual that has not started, a failed request gives the
  // general error, and an unknown type says nothing. The notices are bare keys because no
  // translations are loaded.
  it.each([
    [
      'a manual that is not open yet',
      'manualSend',
      { 'GET /manuals/5/get': {} },
      ['common.manual_not_started'],
    ],
    ['a record that cannot be read', 'newDelivery', {}, ['common.error_message']],
    ['an unknown type', 'newPrize', {}, []],
  ])('opens nothing for %s and leaves it unread', async (_, type, available, notices) => {
    // Replaces the whole set, which `fetch` looks up at each call. Requests are noted before they
    // are answered, so even a failing attempt to mark the notification read would be seen below.
    answers = available;
    await tap('ADM', { ...PUSH, type });
    expect(opened).toEqual([]);
    expect(told).toEqual(notices);
    expect(requests).not.toContain('PUT /notifications/h%2F1/readByHash');
  });

  // `manualInactivity` needs no record, so only the missing session can keep its page shut.
  it('opens nothing without a session', async () => {
    await tap(null, { ...PUSH, type: 'manualInactivity' });
    expect(opened).toEqual([]);
  });
});
