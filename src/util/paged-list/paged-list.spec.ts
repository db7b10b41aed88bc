/*
 * Tests the paged list by what it asks of a server and which rows it then holds or shows. The
 * first tests use a `Server` that leaves a request open until the test answers it, so that answers
 * can come late, fail or arrive out of order. The later ones cut their pages from an array that
 * changes between requests, as when records are removed elsewhere. The numbers of the pages asked
 * for are compared too, since a superfluous request would not show in the rows. Last come the
 * places in which `readPage` finds its paging record.
 */
import { TestBed } from '@angular/core/testing';
import { ServerError } from '@/http-service/server-error';
import { FailureService } from '@/util/failure/failure.service';
import { type Page, readPage } from './page';
import { PagedList } from './paged-list';

/** Three pages of two rows. A test answers each request when it likes. */
class Server {
  /**
   * Kept in the order of asking and not removed when answered, so a test can answer any of them
   * late and count them at the end.
   */
  readonly requests: { page: number; answer: (search?: string) => void; fail: (status?: number) => void }[] =
    [];

  /**
   * An arrow function, so that it can be handed over as `server.load` without losing `this`. The
   * body of a promise runs at once, so the request is noted as soon as `load` is called.
   */
  readonly load = (page: number): Promise<Page<string>> =>
    new Promise((resolve, reject) => {
      this.requests.push({
        page,
        // `search` is put before the names to tell the rows of two searches apart: 'new ' makes
        // '1a' into 'new 1a'.
        answer: (search = '') =>
          resolve({ rows: [`${search}${page}a`, `${search}${page}b`], total: 6, lastPage: 3 }),
        fail: (status = 500) => reject(new ServerError(status, '')),
      });
    });

  /**
   * There must have been a request already; before the first one this is undefined in spite of the
   * `!`.
   */
  get last() {
    return this.requests.at(-1)!;
  }
}

/**
 * Taken from the constructor, so the tests follow when its options change.
 */
type Options<Row> = ConstructorParameters<typeof PagedList<Row>>[1];

/**
 * A list is made with `new`, not by the injector, and `inject` works in a constructor only within
 * such a context.
 */
function create<Row>(load: (page: number) => Promise<Page<Row>>, options?: Options<Row>): PagedList<Row> {
  return TestBed.runInInjectionContext(() => new PagedList(load, options));
}

describe('PagedList', () => {
  const endSession = vi.fn();
  let server: Server;
  let list: PagedList<string>;

  beforeEach(() => {
    // The mock is shared by the tests, so calls from an earlier one would otherwise be counted.
    endSession.mockClear();
    server = new Server();
    TestBed.configureTestingModule({ providers: [{ provide: FailureService, useValue: { endSession } }] });
    list = create(server.load);
  });

  it('asks for a page that failed again', async () => {
    const first = list.restart();
    server.last.answer();
    await first;
    const second = list.loadMore();
    server.last.fail();
    await second;
    // The failure leaves the first page in place and is reported by `hasFailed`, not by a rejected
    // promise.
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
    // Held before the second `restart`, after which `last` means the newer request.
    const late = server.last;
    const recent = list.restart();
    late[outcome]();
    await old;
    // The late outcome neither brings rows nor ends the loading, which now belongs to the newer
    // search.
    expect([list.isLoading(), list.rows()]).toEqual([true, []]);

    server.last.answer('new ');
    await recent;
    expect([list.hasFailed(), list.rows()]).toEqual([false, ['new 1a', 'new 1b']]);
  });

  it('loads all pages, sharing the one that is on its way, and no page beyond the last', async () => {
    const first = list.restart();
    const all = list.loadAll();
    for (let page = 1; page <= 3; page++) {
      // The next request is sent only after the former answer has been taken in, so the test has
      // to wait for it before it answers.
      await vi.waitUntil(() => server.last.page === page);
      server.last.answer();
    }
    await Promise.all([first, all]);
    // Page 3 was the last, so this adds no request to those compared below.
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
    // Six rows are there by now, but only the two of the first page are shown.
    const shown = [list.shownRows().length];
    while (list.showsMore()) {
      await list.showMore();
      shown.push(list.shownRows().length);
    }
    expect(shown).toEqual([2, 4, 6]);
  });

  it('asks again for a page that failed beyond those that the user has come to', async () => {
    const all = list.loadAll();
    for (const outcome of ['answer', 'answer', 'fail'] as const) {
      // The length is read before the answer, as the next request raises it. After a failure none
      // follows, and waiting for one would run into the timeout.
      const { length } = server.requests;
      server.last[outcome]();
      if (outcome === 'answer') await vi.waitUntil(() => server.requests.length > length);
    }
    await all;
    const again = list.retry();
    server.last.answer();
    await again;
    expect(server.requests.map(({ page }) => page)).toEqual([1, 2, 3, 3]);
    // The retry asked for page 3, but the user goes on by one page only, so its rows are held and
    // not yet shown.
    expect([list.hasFailed(), list.shownRows()]).toEqual([false, ['1a', '1b', '2a', '2b']]);
  });

  it('gives up loading all when another search begins', async () => {
    const all = list.loadAll();
    void list.restart();
    // Answers the page that `loadAll` had asked for, now outdated. The search that replaced it
    // stays open, hence the empty result.
    server.requests[0].answer();
    expect(await all).toEqual([]);
    // One request for each of the two starts; `loadAll` did not go on to a second page.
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

  it('leaves a 401 to the page that has its own answer to failures', async () => {
    const onFailure = vi.fn();
    const first = create(server.load, { onFailure }).restart();
    server.last.fail(401);
    await first;
    // A list with its own `onFailure` calls that instead of ending the session.
    expect([onFailure.mock.calls.length, endSession.mock.calls.length]).toEqual([1, 0]);
  });

  it('keeps the rows and the number of its page when another fails, and asks for that one again', async () => {
    const first = list.showPage(1);
    server.last.answer();
    await first;
    const third = list.showPage(3);
    // The number changes as soon as the page is asked for and goes back to 1 when the request
    // fails, so that it fits the rows again.
    expect(list.page()).toBe(3);
    server.last.fail();
    await third;
    expect([list.page(), list.rows()]).toEqual([1, ['1a', '1b']]);

    const again = list.retry();
    server.last.answer();
    await again;
    // The retry is for page 3, the one that failed, and its rows replace those of page 1 instead
    // of joining them.
    expect([list.page(), list.rows(), list.hasFailed()]).toEqual([3, ['3a', '3b'], false]);
  });

  it('shows the numbered page that was chosen last', async () => {
    const loads = [list.showPage(2), list.showPage(3)];
    // Page 3 is answered first, so the answer for page 2 comes last and must not win.
    server.requests[1].answer();
    server.requests[0].answer();
    await Promise.all(loads);
    expect([list.page(), list.rows()]).toEqual([3, ['3a', '3b']]);
  });

  describe('on a server whose records change', () => {
    let records: { id: number; name?: string }[];
    let asked: number[];
    let stock: PagedList<(typeof records)[number]>;
    // Reads `records` when it is called, so a page shows what the server holds at that moment.
    // Tests can replace a single answer of this mock.
    const read = vi.fn(async (page: number) => readPage(answer(page)));

    function answer(page: number) {
      asked.push(page);
      const [total, per_page] = [records.length, 3];
      // With ten records page 2 is the slice from 3 to 6, ids 4 to 6, and page 4 holds id 10
      // alone.
      const data = records.slice((page - 1) * per_page, page * per_page);
      return { data, meta: { total, per_page, current_page: page, last_page: Math.ceil(total / per_page) } };
    }

    // Removes the record on both sides, on the server and then in the list.
    function remove(id: number): void {
      records = records.filter((record) => record.id !== id);
      stock.remove(id);
    }

    beforeEach(() => {
      records = Array.from({ length: 10 }, (_, index) => ({ id: index + 1 }));
      asked = [];
      stock = create(read);
    });

    it.each([
      { removed: [2], pages: [2, 3] },
      { removed: [1, 2, 3, 4], pages: [1, 2] },
      { removed: [1, 2, 3, 4, 5, 6], pages: [1, 2] },
    ])('skips and repeats no row after $removed were removed', async ({ removed, pages }) => {
      // Rows 1 to 6 are held when the removals begin. Without row 2 five are left, so the next one
      // lies at index 5, on page 2, which is asked for again before page 3. Without rows 1 to 4
      // two are left, and the list goes back to page 1.
      await stock.restart();
      await stock.showMore();
      removed.forEach(remove);
      // Even with all six held rows gone the list is not empty, as the server has four more.
      expect([stock.total(), stock.isEmpty()]).toEqual([records.length, false]);

      await stock.showMore();
      expect(asked.slice(2)).toEqual(pages);
      expect([stock.shownRows(), stock.total(), stock.hasMore()]).toEqual([records, records.length, false]);
    });

    it('loses no row to a removal that a page on its way does not know of', async () => {
      await stock.restart();
      // This moves row 4 from the second page to the first. Page 2 now brings rows 5 to 7, and
      // simply adding them to rows 2 and 3 would lose row 4.
      records.shift();
      const more = stock.showMore();
      stock.remove(1);
      await more;
      expect(stock.shownRows()).toEqual(records.slice(0, 6));
    });

    // `come` is a function because `stock` is made only before each test, later than this table.
    // In the second row page 4 held id 10 alone; with nine records left there are three pages, so
    // the list moves to page 3.
    it.each([
      { come: () => stock.showMore(), rows: [2, 3, 4, 5, 6, 7], page: 2 },
      { come: () => stock.showPage(4), rows: [8, 9, 10], page: 3 },
    ])('renews the rows in their place, up to page $page', async ({ come, rows, page }) => {
      await stock.restart();
      await come();
      records.shift();
      expect(await stock.renew()).toBe(true);
      expect([stock.shownRows().map(({ id }) => id), stock.page()]).toEqual([rows, page]);
    });

    it('renews also the rows to which the user goes on meanwhile', async () => {
      await stock.restart();
      records.shift();
      const renewal = stock.renew();
      // The renewal began with three rows in view and has to cover six by the time it ends.
      await stock.showMore();
      expect(await renewal).toBe(true);
      expect(stock.shownRows()).toEqual(records.slice(0, 6));
    });

    it('renews also the pages that are there for an order or a choice, and shows no more of them', async () => {
      await stock.loadAll();
      records.shift();
      await stock.renew();
      // Nine rows are renewed while the view stays at the first three.
      expect([stock.rows(), stock.shownRows()]).toEqual([records, records.slice(0, 3)]);
    });

    it('keeps the rows of which one was ticked while others were on their way', async () => {
      let isTicked = false;
      stock = create(read, { renews: () => !isTicked });
      await stock.restart();
      const rows = stock.rows();
      const renewal = stock.renew();
      // Ticked after the renewal began, so `renews` now refuses what it would have allowed before.
      isTicked = true;
      // Compares the array itself, not its contents: a refused renewal does not even replace it by
      // an equal one.
      expect([await renewal, stock.rows() === rows]).toEqual([false, true]);
    });

    it('is as the later of two renewals finds it', async () => {
      await stock.restart();
      // Taken before the removal, so it still holds row 1. The earlier renewal gets this answer,
      // the later one reads the changed records, and the latter must prevail.
      const former = readPage(answer(1));
      read.mockResolvedValueOnce(former);
      const earlier = stock.renew();
      records.shift();
      expect(await Promise.all([earlier, stock.renew()])).toEqual([true, true]);
      expect(stock.shownRows()).toEqual(records.slice(0, 3));
    });

    it('stays as it is when it cannot be renewed, or another search has begun meanwhile', async () => {
      await stock.restart();
      read.mockRejectedValueOnce(new ServerError(500, ''));
      expect(await stock.renew()).toBe(false);
      // Unlike a failed page, a failed renewal does not show in `hasFailed`; only its result tells
      // of it.
      expect([stock.shownRows(), stock.hasFailed()]).toEqual([records.slice(0, 3), false]);
      const renewal = stock.renew();
      await stock.showPage(2);
      expect([await renewal, stock.page()]).toEqual([false, 2]);
    });

    it('shows page after page where each that has come asks for the next', async () => {
      const onLoaded = () => void stock.showMore();
      stock = create(async (page) => readPage(answer(page)), { onLoaded });
      await stock.restart();
      await vi.waitUntil(() => stock.shownRows().length === records.length);
      // Ten rows make four pages, and the `showMore` after the fourth asks for nothing.
      expect(asked).toEqual([1, 2, 3, 4]);
    });

    it('changes one row', async () => {
      await stock.restart();
      stock.change(2, (row) => ({ ...row, name: 'new' }));
      expect(stock.rows()).toEqual([{ id: 1 }, { id: 2, name: 'new' }, { id: 3 }]);
    });

    it('goes to the last page when the one shown is no more', async () => {
      await stock.showPage(4);
      remove(10);
      await stock.showPage(stock.page());
      // Nine records are left, three pages. The first row of page 3 is number (3 - 1) * 3 + 1 = 7.
      expect([stock.page(), stock.from(), stock.rows()]).toEqual([3, 7, records.slice(6)]);
    });

    // Two rows do not fill a page, so page 1 is asked for again. Seven fill two pages, so it goes
    // on with page 3, whose first row is already held. Ten reach the total and need no request.
    it.each([
      { held: 2, pages: [1, 2, 3, 4] },
      { held: 7, pages: [3, 4] },
      { held: 10, pages: [] },
    ])('goes on from $held rows that were handed over', async ({ held, pages }) => {
      stock.startWith(records.slice(0, held), { total: 10, perPage: 3 });
      expect(await stock.loadAll()).toEqual(records);
      expect(asked).toEqual(pages);
    });

    it('adds a page only once that the server sends for two numbers', async () => {
      // `page - 1 || 1` gives 1 for both page 1 and page 2, then 2 for page 3, so the first three
      // rows come twice.
      const fromZero = create(async (page) => readPage(answer(page - 1 || 1)));
      expect(await fromZero.loadAll()).toEqual(records);
    });

    // With 12 the total is never reached, as there are only ten records; loading must come to an
    // end all the same.
    it.each([10, 12])('ends where the server tells only a total, of %i', async (total) => {
      const counted = create(async (page) => readPage({ data: answer(page).data, meta: { total } }));
      expect(await counted.loadAll()).toEqual(records);
    });
  });
});

describe('readPage', () => {
  const data = [1, 2];
  const paging = { total: 40, per_page: 20, current_page: 1 };

  // The first answer has a `total` of its own beside `meta`, which must not be taken for the
  // count. The second names its last page `total_pages`, and the third has no `meta` at all.
  it.each([
    { data, meta: { ...paging, last_page: 2 }, total: { received: 3 } },
    { data, meta: { pagination: { ...paging, total_pages: 2 } } },
    { data, ...paging, last_page: 2 },
  ])('finds the paging record in %j', (answer) => {
    expect(readPage(answer, String)).toEqual({
      rows: ['1', '2'],
      total: 40,
      lastPage: 2,
      currentPage: 1,
      perPage: 20,
      answer,
    });
  });
});
