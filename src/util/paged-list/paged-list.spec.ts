import { TestBed } from '@angular/core/testing';
import { ServerError } from '@/http-service/server-error';
import { FailureService } from '@/util/failure/failure.service';
import { type Page, PagedList } from './paged-list';

/** Three pages of two rows. A test answers each request when it likes. */
class Server {
  readonly requests: { page: number; answer: (search?: string) => void; fail: (status?: number) => void }[] =
    [];

  readonly load = (page: number): Promise<Page<string>> =>
    new Promise((resolve, reject) => {
      this.requests.push({
        page,
        answer: (search = '') =>
          resolve({ rows: [`${search}${page}a`, `${search}${page}b`], total: 6, lastPage: 3 }),
        fail: (status = 500) => reject(new ServerError(status, '')),
      });
    });

  get last() {
    return this.requests.at(-1)!;
  }
}

describe('PagedList', () => {
  const endSession = vi.fn();
  let server: Server;
  let list: PagedList<string>;

  beforeEach(() => {
    endSession.mockClear();
    server = new Server();
    TestBed.configureTestingModule({ providers: [{ provide: FailureService, useValue: { endSession } }] });
    list = TestBed.runInInjectionContext(() => new PagedList(server.load));
  });

  it('asks for a page that failed again', async () => {
    const first = list.restart();
    server.last.answer();
    await first;
    const second = list.loadMore();
    server.last.fail();
    await second;
    expect([list.hasFailed(), list.rows()]).toEqual([true, ['1a', '1b']]);

    const again = list.loadMore();
    server.last.answer();
    await again;
    expect(server.requests.map(({ page }) => page)).toEqual([1, 2, 2]);
    expect([list.hasFailed(), list.rows()]).toEqual([false, ['1a', '1b', '2a', '2b']]);
    expect(endSession).not.toHaveBeenCalled();
  });

  it.each(['answer', 'fail'] as const)('ignores the late %s of an earlier search', async (outcome) => {
    const old = list.restart();
    const late = server.last;
    const recent = list.restart();
    late[outcome]();
    await old;
    expect([list.isLoading(), list.rows()]).toEqual([true, []]);

    server.last.answer('new ');
    await recent;
    expect([list.hasFailed(), list.rows()]).toEqual([false, ['new 1a', 'new 1b']]);
  });

  it('loads all pages, sharing the one that is on its way, and no page beyond the last', async () => {
    const first = list.restart();
    const all = list.loadAll();
    for (let page = 1; page <= 3; page++) {
      await vi.waitUntil(() => server.last.page === page);
      server.last.answer();
    }
    await Promise.all([first, all]);
    await list.loadMore();
    expect(server.requests.map(({ page }) => page)).toEqual([1, 2, 3]);
    expect(await all).toHaveLength(6);
  });

  it('shows no more pages than the user has come to, also when all are there', async () => {
    const all = list.loadAll();
    for (let page = 1; page <= 3; page++) {
      await vi.waitUntil(() => server.last.page === page);
      server.last.answer();
    }
    await all;
    const shown = [list.shownRows().length];
    while (list.showsMore()) {
      await list.showMore();
      shown.push(list.shownRows().length);
    }
    expect(shown).toEqual([2, 4, 6]);
  });

  it('gives up loading all when another search begins', async () => {
    const all = list.loadAll();
    void list.restart();
    server.requests[0].answer();
    expect(await all).toEqual([]);
    expect(server.requests).toHaveLength(2);
  });

  it('stops loading all at a page that fails', async () => {
    const all = list.loadAll();
    server.last.fail();
    await all;
    expect(server.requests).toHaveLength(1);
  });

  it('ends a session that the server no longer knows', async () => {
    const first = list.restart();
    server.last.fail(401);
    await first;
    expect(endSession).toHaveBeenCalledOnce();
  });
});
