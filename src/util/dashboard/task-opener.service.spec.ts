/*
 * Checks where TaskOpenerService leads for each type of task, for a store and for head office, and
 * what the user is told when the answer is empty or the request fails. Only the edges are faked:
 * the HTTP `get`, the navigation and the notices. The services between them run as they are, so a
 * case covers the whole path from the answer to the page.
 */
import { TestBed } from '@angular/core/testing';
import { HttpService } from '@/http-service/http.service';
import type { DashTaskType } from '@/interfaces/dashboard/dash-task';
import { SessionService } from '@/providers/session/session.service';
import { FailureService } from '@/util/failure/failure.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { TaskOpenerService } from './task-opener.service';

describe('opening a task', () => {
  const data = { id: 7 };
  const page = 'dashboard';

  /** Gives the page that was opened with its parameters, or the text that the user was told. */
  async function open(type: string, isAdm: boolean, answer: unknown): Promise<unknown[]> {
    // Pages and messages share one list, so a case also fails when both a page and a message come,
    // or when either comes twice.
    const happened: unknown[] = [];
    // An Error stands for a failed request; any other value is the body that the server sends.
    const get = () => (answer instanceof Error ? Promise.reject(answer) : Promise.resolve(answer));
    const notice = {
      // Runs the work at once and hands back its promise, so a rejection still reaches the opener.
      whileLoading: (work: () => unknown) => work(),
      feedbackByKey: (_title: string, text: string) => happened.push(text),
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: HttpService, useValue: { get } },
        { provide: FailureService, useValue: {} },
        { provide: NoticeService, useValue: notice },
        { provide: SessionService, useValue: {} },
        {
          provide: NavigationService,
          useValue: { push: (...opened: unknown[]) => happened.push(...opened) },
        },
      ],
    });
    // The cast lets a case pass a type outside the union, such as 'SURVEY'.
    await TestBed.inject(TaskOpenerService).goToTask(
      { id: 7, title: 'Vitrine', type: type as DashTaskType },
      { isAdm },
    );
    return happened;
  }

  // `{}` is an answer without a record: for a manual it means "not started", for a store's
  // announcement or form an error. The CHECKLIST case with an Error still opens its page, because
  // head office's list needs no request.
  it.each([
    ['MANUAL', true, { data }, ['ManualsDetailsActivePage', { manual: data, forcePop: true }]],
    ['MANUAL', false, {}, ['common.manual_not_started']],
    [
      'ANNOUNCEMENT',
      false,
      { data },
      ['AnnouncementListingStoreDetailPage', { announcement: data, isAdm: null, page }],
    ],
    ['ANNOUNCEMENT', false, {}, ['common.error_message']],
    ['CHECKLIST', false, { data }, ['ChecklistListingStoreDetailPage', { checklist: data }]],
    ['CHECKLIST', true, new Error(), ['ChecklistListingAdmPage', { status: 'AT', page }]],
    ['SHIPPING', false, { data: {} }, ['FormStoreDetailsPage', { form: { id: 7, name: 'Vitrine' } }]],
    ['SHIPPING', false, {}, ['common.error_message']],
    ['SHIPPING', true, { data }, ['FormAdmListingPage', { page }]],
    ['SHIPPING', true, new Error(), ['common.error_message']],
    ['SURVEY', false, { data }, []],
  ])('of type %s, for head office: %s, answered %j', async (type, isAdm, answer, expected) => {
    expect(await open(type, isAdm, answer)).toEqual(expected);
  });
});
