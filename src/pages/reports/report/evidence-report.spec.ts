/*
 * Tests EvidenceReport against a ReportService whose answers are held back, so that each test
 * chooses the order in which spaces and photos arrive. Requests are filed by their ids: '2' is the
 * request for the spaces of manual 2, '2/7' the one for the photos of its space 7. Before each
 * test, two manuals have come and the requests for their spaces are open.
 */
import { TestBed } from '@angular/core/testing';
import { ServerError } from '@/http-service/server-error';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import { ReportService } from '@/providers/reports/report.service';
import { SessionService } from '@/providers/session/session.service';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { FailureService } from '@/util/failure/failure.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { wait } from '@/util/wait/wait';
import { EvidenceReport } from './evidence-report';

const META = { total: 2, per_page: 2, current_page: 1, last_page: 1, from: 1, to: 2 };
/**
 * Compared by identity in getResources below, so the first load has to pass this very object.
 */
const FILTERS = DashboardUtils.defaultFilterData();

describe('EvidenceReport', () => {
  const close = vi.fn();
  const showError = vi.fn();
  let report: EvidenceReport;
  /** The requests that wait for an answer, by the ids of their manual and space. */
  let open: Map<string, PromiseWithResolvers<unknown>>;

  // The page number is not part of the key, so a second request for the same ids would replace the
  // first in the map.
  const ask = (...ids: unknown[]) => {
    const request = Promise.withResolvers<unknown>();
    open.set(ids.join('/'), request);
    return request.promise;
  };
  // Throws when the request was never made, so each call also checks that the report has asked.
  // The wait lets the pending promise callbacks run before the test looks at the result.
  const answer = async (request: string, data: readonly object[]) => {
    open.get(request)!.resolve({ data, meta: META });
    await wait(0);
  };
  const photo = (id: number) => ({ id, src: `${id}.jpg`, status: 'AP', lastComment: '', liked: false });

  beforeEach(async () => {
    // The two mocks are shared by all tests; without this, calls from one would be counted in the
    // next.
    vi.clearAllMocks();
    open = new Map();
    TestBed.configureTestingModule({
      providers: [
        {
          provide: ReportService,
          useValue: {
            getResources: (filters: FilterData) => ask(filters === FILTERS ? 'manuals' : 'others'),
            getSpaces: (_: FilterData, manual: number) => ask(manual),
            getImages: (_: FilterData, manual: number, space: number) => ask(manual, space),
          },
        },
        { provide: SessionService, useValue: { language: () => 'pt-br' } },
        { provide: FailureService, useValue: { report: (_: unknown, tell: () => void) => tell() } },
        {
          provide: NoticeService,
          useValue: { showLoading: () => ({ dismiss: () => Promise.resolve() }), showError },
        },
        { provide: PageRef, useValue: { close } },
      ],
    });
    // The report calls inject in its fields, which works only inside an injection context.
    report = TestBed.runInInjectionContext(() => new EvidenceReport());
    // Not awaited, since load ends only when spaces and photos have been answered, which is left
    // to the tests.
    void report.load(FILTERS);
    await answer('manuals', [{ id: 1 }, { id: 2 }]);
  });

  it('shows the first photos of the last manual before the others have answered', async () => {
    await answer('2', [{ id: 7 }]);
    // A space without photos is nothing to show yet.
    expect(report.hasReport()).toBe(false);
    await answer('2/7', [photo(1)]);
    expect([report.hasReport(), open.has('1')]).toEqual([true, true]);
  });

  it('shows what there is once all have answered, also when the last manual has nothing', async () => {
    await answer('1', [{ id: 7 }]);
    await answer('1/7', [photo(1)]);
    // Photos of the first manual are there, but the last manual is still awaited.
    expect(report.hasReport()).toBe(false);
    await answer('2', []);
    expect(report.hasReport()).toBe(true);
  });

  it('drops what comes for an earlier filter, failures too', async () => {
    await answer('1', [{ id: 7 }]);
    // A copy has the same content but another identity, which is enough to make the requests still
    // open, '1/7' and '2', belong to an earlier filter.
    void report.load({ ...FILTERS });
    await answer('1/7', [photo(1)]);
    open.get('2')!.reject(new ServerError(500, ''));
    await answer('others', [{ id: 3 }]);
    expect(report.manuals().map(({ id }) => id)).toEqual([3]);
    expect([report.gallerys(), close.mock.calls]).toEqual([[], []]);
  });

  it('leaves its page once, however many requests fail', async () => {
    // The first failure clears the report's filters, so the second no longer counts and neither
    // closes the page nor shows an error.
    for (const request of ['1', '2']) open.get(request)!.reject(new ServerError(500, ''));
    await wait(0);
    expect([close, showError].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
    expect(report.hasReport()).toBe(false);
  });
});
