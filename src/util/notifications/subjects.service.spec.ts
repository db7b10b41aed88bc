/*
 * Follows a notification from the tap to the page that it opens, by both ways in: pushed data goes
 * through PushRoutingService, a listed record through NotificationOpener. Navigation, notices,
 * storage and `fetch` are replaced, while the services between them run as they are. A test sets
 * `answers` and `page` before it taps, since they are read during the tap. What happened is then
 * found in `opened`, `requests` and `told`, in the order of the calls.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeDialogs } from '@/util/notice/notice-dialogs';
import { NoticeService } from '@/util/notice/notice.service';
import { ListedNotification } from '@/pages/notifications/listed-notification';
import { NotificationOpener } from '@/pages/notifications/notification-opener.service';
import { type PushNotificationData, PushRoutingService } from '@/app/push/push-routing.service';

/**
 * Its status is not 'NI', so a new manual opens without being marked as seen first. Its `storeId`
 * keeps head office on ManualsDetailsPage even where the notification names no store.
 */
const MANUAL = { id: 5, storeId: 8, status: { code: 'EM' } };
/**
 * Differs from MANUAL in the status alone, which is enough to tell which of the two records a page
 * was given.
 */
const SEEN = { ...MANUAL, status: { code: 'VS' } };
/**
 * The ids all differ, so that one passed in place of another fails a test. The slash in `hash`
 * shows that it is encoded in the path, as h%2F1. There is no evidence id, hence the undefined one
 * expected for 'newEvidenceComment'.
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
/**
 * The same ids in the form of a listed record. `user_id` differs from `store_id` because for
 * EvidenceInTop head office is led to the store numbered 9, not 8.
 */
const CONTENT = {
  title: '',
  body: '',
  announcement_id: 3,
  manual_id: 5,
  store_id: 8,
  user_id: 9,
  resource_id: 11,
  evidence_id: 13,
  storeSpace_id: 12,
  checklist_store_id: 21,
  checklist_id: 20,
  item_id: 22,
};

describe('a notification', () => {
  // What the storage gives for `getUser`; any other name yields null. Null here means that nobody
  // is signed in.
  let user: object | null;
  // Keyed by method and path. A request without an entry is answered with status 500, so taking an
  // entry away makes that call fail.
  let answers: Record<string, object>;
  let requests: string[];
  let opened: unknown[][];
  // The keys of the notice texts, without their titles.
  let told: string[];
  let page: string;

  beforeEach(() => {
    vi.useFakeTimers();
    answers = {
      'GET /announcements/3/view': { data: { id: 3 } },
      'GET /manuals/5/get': { data: MANUAL },
      'PUT /manuals/5/8/visualize': { data: SEEN },
      'GET /checklists/20': { data: { id: 20 } },
      'GET /checklists/stores/21': { data: { id: 21 } },
      'PUT /notifications/h%2F1/readByHash': {},
      'PUT /notifications/7/read': {},
    };
    requests = [];
    opened = [];
    told = [];
    // The list opens a page only while this one is active, so it has to be the default for the
    // tests of the list.
    page = 'NotificationsPage';
    // The address has to be absolute, as `new URL` gets no base here. A GET of /api/manuals/5/get
    // is noted as 'GET /manuals/5/get'; escapes such as %2F survive in `pathname`.
    vi.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
      const request = `${options?.method} ${new URL(String(address)).pathname.replace('/api', '')}`;
      requests.push(request);
      // An entry of {} is still a success, only one without `data`. That is how a manual that is
      // not open yet differs from a failed request.
      return request in answers ? Response.json(answers[request]) : new Response('', { status: 500 });
    });
    const note =
      (kind: string) =>
      async (...call: unknown[]) =>
        void opened.push([kind, ...call]);
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        {
          provide: NavigationService,
          useValue: {
            push: note('push'),
            setRoot: note('root'),
            openDialog: note('dialog'),
            // A function over the variable, not its value, so that a test can still change `page`
            // after the module is configured.
            activePage: () => page,
          },
        },
        {
          provide: NoticeService,
          useValue: {
            feedbackByKey: (_title: string, text: string) => told.push(text),
            // Hands back the promise of the work, so that whoever waits for it gets its result or
            // its failure.
            whileLoading: (work: () => Promise<unknown>) => work(),
          },
        },
        { provide: NoticeDialogs, useValue: {} },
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

  // The user has to be set before the push is routed, as the role is looked up on the way.
  async function tap(role: string | null, push: PushNotificationData): Promise<void> {
    user = role === null ? null : { roleParent: role };
    const routed = TestBed.inject(PushRoutingService).redirectTo(push);
    // Under fake timers nothing that waits for a timer would ever settle, so they have to run
    // before the promise is awaited.
    await vi.runAllTimersAsync();
    await routed;
  }

  // Unlike `tap` it loads the session itself, and does so after the user is set, as loading reads
  // the user from the storage.
  async function tapListed(role: string, type: string, content = {}): Promise<ListedNotification> {
    user = { roleParent: role };
    await TestBed.inject(SessionService).load();
    // `content` comes last, so its values win. An explicit undefined counts too: { manual_id:
    // undefined } takes the manual away from the record.
    const record = { id: 7, type, read: false, date: '', content: { ...CONTENT, ...content } };
    const notification = new ListedNotification(record);
    const routed = TestBed.inject(NotificationOpener).open(notification);
    await vi.runAllTimersAsync();
    await routed;
    return notification;
  }

  describe('that was pushed', () => {
    // The role decides as much as the type: 'newChecklistComment' leads a store to its own
    // shipment, 21, but head office to shipment 20 with 21 as the store.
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
        { manual: MANUAL, statusSpacesStores: null, sectionFilter: 'manual' },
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
      ['manualEndReport', 'DIRETOR', 'dialog FiltersModal', { mode: 'manual-report' }],
    ])('%s for %s: %s', async (type, role, page, params) => {
      await tap(role, { ...PUSH, type });
      const [how, name] = page.split(' ');
      // A row without params also demands that none were passed, because arrays of different
      // lengths are not equal, even if the surplus element is undefined.
      expect(opened).toEqual([params ? [how, name, params] : [how, name]]);
      expect(requests).toContain('PUT /notifications/h%2F1/readByHash');
    });

    it('shows a store its new manual only once the server knows that it was seen', async () => {
      // 'NI' is the status for which `newManual` has the manual marked as seen. With the 'EM' of
      // MANUAL the PUT to visualize would not be sent.
      answers['GET /manuals/5/get'] = { data: { ...MANUAL, status: { code: 'NI' } } };
      await tap('EXECUTOR', { ...PUSH, type: 'newManual' });
      // Compared as a whole because the order matters: the notification counts as read only after
      // the manual was loaded and marked.
      expect(requests).toEqual([
        'GET /manuals/5/get',
        'PUT /manuals/5/8/visualize',
        'PUT /notifications/h%2F1/readByHash',
      ]);
      // The page gets the record from the answer to the PUT, with status 'VS', not the one loaded
      // before it.
      expect(opened).toEqual([
        ['push', 'ManualsStoresViewDetailPage', { manual: SEEN, statusSpacesStores: 'AT' }],
      ]);
    });

    it('tells that a new manual did not come back as seen', async () => {
      // The PUT succeeds but brings no record back, so there is no seen manual to show.
      answers = {
        'GET /manuals/5/get': { data: { ...MANUAL, status: { code: 'NI' } } },
        'PUT /manuals/5/8/visualize': {},
      };
      await tap('EXECUTOR', { ...PUSH, type: 'newManual' });
      // Just one notice is expected, whichever step gives it: `open` reports a subject that throws
      // but keeps silent about one that is null.
      expect([opened, told]).toEqual([[], ['common.error_message']]);
    });

    // Three ways to open nothing, told apart by the notice. An answer without `data` makes
    // `loadManual` throw NotStarted, which has a text of its own; a status of 500 gives the
    // general text; an unknown type says nothing.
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
      answers = available;
      await tap('ADM', { ...PUSH, type });
      expect(opened).toEqual([]);
      expect(told).toEqual(notices);
      // The mock notes a request even when it has no answer for it, so the absence here means that
      // it was not sent.
      expect(requests).not.toContain('PUT /notifications/h%2F1/readByHash');
    });

    it('opens nothing without a session', async () => {
      // The same type opens ManualsCreatePage for ADM above, so it is the missing user that keeps
      // the page shut.
      await tap(null, { ...PUSH, type: 'manualInactivity' });
      expect(opened).toEqual([]);
    });
  });

  describe('of the list', () => {
    // Gives page and params as a pair to be spread into a row. `as const` keeps it a tuple,
    // without which the spread would not fit the typed columns of the table.
    const store = (name: string, statusSpacesStores: string | null, sectionFilter?: string) =>
      [
        `push ${name}`,
        { manual: MANUAL, statusSpacesStores, ...(sectionFilter && { sectionFilter }) },
      ] as const;
    // The store is 8 from `store_id`, 9 from `user_id`, or null where the reminder names none.
    const office = (manualStoreId: number | null, statusSpacesStores: string | null) =>
      ['push ManualsDetailsPage', { manual: MANUAL, manualStoreId, statusSpacesStores }] as const;
    // Types without their common ending, which the test adds. They stand apart because both roles
    // receive them and are led to different pages.
    const listing = ['ManualExpiration', 'ReprovedManual', 'ManualPendingSpaces', 'SendManualtoApprove'];
    const reminders = ['DailyManualRejection', 'ManualRejectionExpiration'];

    // The columns are role, types, page, params and changes to the content; the last two may be
    // missing.
    it.each<[string, string[], string, object?, object?]>([
      [
        'ADM',
        ['AnnouncementAdminNotRead', 'AnnouncementSupervisorNotRead'],
        'push AnnouncementsListingAdmDetailPage',
        { announcement: { id: 3 } },
      ],
      [
        'EXECUTOR',
        ['NewAnnouncement', 'AnnouncementStoreNotRead', 'AnnouncementFinished'],
        'push AnnouncementListingStoreDetailPage',
        { announcement: { id: 3 } },
      ],
      [
        'COMERCIAL',
        [
          'ManualViewerExpiration',
          'ManualCommercialExpiration',
          'ManualAdminExpiration',
          'ManualCommercialNotDone',
        ],
        'push ManualsDetailsActivePage',
        { manual: MANUAL },
      ],
      ['EXECUTOR', ['NewManual'], ...store('ManualsStoresViewDetailPage', 'AT')],
      ['EXECUTOR', listing, ...store('ManualsStoresViewDetailPage', 'AT', 'manual')],
      ['ADM', listing, ...office(8, 'AT')],
      ['ADM', ['ManualSend'], ...office(8, 'AA')],
      ['ADM', reminders, ...office(null, 'AT')],
      ['EXECUTOR', reminders, 'root ManualsStoresViewListingPage', undefined, { manual_id: undefined }],
      ['EXECUTOR', ['EvidenceInTop'], ...store('ManualsStoresViewDetailPage', null, 'gallery')],
      ['ADM', ['EvidenceInTop'], ...office(9, null)],
      [
        'EXECUTOR',
        ['NewResourceComment'],
        'push ManualsStoresViewSpacePage',
        { manual: MANUAL, resourceId: 11, manualStoreId: 8, spaceId: 12, statusSpacesStores: 'EM' },
      ],
      [
        'ADM',
        ['NewEvidenceComment'],
        'push ManualsDetailsPage',
        { manual: MANUAL, evidenceId: 13, manualStoreId: 8, spaceId: null },
        { storeSpace_id: undefined },
      ],
      ['ADM', ['ManualStoresToApprove'], 'root ManualsListingActivePage'],
      ['ADM', ['ManualActivity'], 'root ManualsCreatePage', { isNotification: true }],
      ['DIRETOR', ['ManualEndReport'], 'dialog FiltersModal', { mode: 'manual-report' }],
      ['EXECUTOR', ['NewDelivery'], 'push ChecklistListingStoreDetailPage', { checklist: { id: 21 } }],
      [
        'EXECUTOR',
        ['NewChecklistComment'],
        'push ChecklistListingStoreDetailPage',
        { checklist: { id: 21 }, itemId: 22 },
      ],
      [
        'ADM',
        ['NewChecklistComment'],
        'push ChecklistSupplierItemsPage',
        { checklist: { id: 20 }, store: { id: 21 }, itemId: 22 },
      ],
    ])('opens for %s %s: %s', async (role, types, page, params, content) => {
      // The types of a row share one test and thus one set of services, so the records of the
      // former tap have to be emptied first.
      for (const type of types) {
        opened = [];
        requests = [];
        const { read } = await tapListed(role, `${type}Notification`, content);
        expect(opened).toEqual([params ? [...page.split(' '), params] : page.split(' ')]);
        // The last request, not just one of them: the notification is marked as read after its
        // record was loaded.
        expect(requests.at(-1)).toBe('PUT /notifications/7/read');
        expect(read()).toBe(true);
      }
    });

    it('leads head office to the whole manual where no store is named', async () => {
      // With neither a store in the reminder nor one in the manual, `manual` falls back to the
      // follow-up page. JSON drops the undefined `storeId`, and `toEqual` treats a missing
      // property the same.
      const manual = { ...MANUAL, storeId: undefined };
      answers['GET /manuals/5/get'] = { data: manual };
      await tapListed('ADM', 'DailyManualRejectionNotification');
      expect(opened).toEqual([['push', 'ManualsDetailsActivePage', { manual }]]);
    });

    // With no answers left the delivery fails to load and the user is told. The other type leads
    // nowhere, which is no failure, so it stays silent.
    it.each([
      ['NewDeliveryNotification', ['common.error_message']],
      ['HistoryNotification', []],
    ])('leaves it unread when nothing opens: %s', async (type, notices) => {
      answers = {};
      const { read } = await tapListed('EXECUTOR', type);
      expect([opened, told, read()]).toEqual([[], notices, false]);
      expect(requests).not.toContain('PUT /notifications/7/read');
    });

    it('opens nothing above the page to which the user has gone on', async () => {
      // The delivery itself could be loaded, as `answers` is untouched; the other active page
      // alone prevents the opening, and the notification stays unread.
      page = 'HomePage';
      const { read } = await tapListed('EXECUTOR', 'NewDeliveryNotification');
      expect([opened, read()]).toEqual([[], false]);
    });
  });
});
