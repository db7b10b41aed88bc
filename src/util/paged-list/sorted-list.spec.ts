/*
 * Checks the order and number of rows that a `SortedList` gives, over a real `PagedList` that
 * reads from an array of three pages. Each test starts with the first page loaded and in the
 * server's falling order; `failing` names a page that rejects from then on.
 */
import { TestBed } from '@angular/core/testing';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import { PagedList } from './paged-list';
import { SortedList } from './sorted-list';

describe('SortedList', () => {
  const notice = { whileLoading: (work: () => Promise<unknown>) => work() };
  const pages = [[9, 8], [7, 3], [1]];
  let failing: number | null;
  let ranking: SortedList<'rise', { rise: number }>;

  const shown = () => [ranking.sort(), ...ranking.rows().map(({ rise }) => rise)];

  beforeEach(async () => {
    failing = null;
    TestBed.configureTestingModule({
      providers: [
        { provide: FailureService, useValue: {} },
        { provide: NoticeService, useValue: notice },
      ],
    });
    ranking = TestBed.runInInjectionContext(() => {
      const list = new PagedList((page) =>
        page === failing
          ? Promise.reject(new Error())
          : Promise.resolve({ rows: pages[page - 1].map((rise) => ({ rise })), total: 5, lastPage: 3 }),
      );
      return new SortedList(list, '-rise');
    });
    await ranking.restart();
  });

  it('gives the first places among all rows, and then the next ones', async () => {
    expect(shown()).toEqual(['-rise', 9, 8]);
    await ranking.sortBy('rise');
    expect(shown()).toEqual(['rise', 1, 3]);
    // `sortBy` has already loaded all five rows, so this fetches nothing: it raises the number of
    // rows shown from 2 to 4.
    await ranking.list.showMore();
    expect(shown()).toEqual(['rise', 1, 3, 7, 8]);
    await ranking.restart();
    expect(shown()).toEqual(['-rise', 9, 8]);
  });

  it('keeps the order of the server while rows are missing', async () => {
    // Page 2 still arrives before page 3 rejects, so `hasMore` stays true and `sortBy` puts the
    // own sort back.
    failing = 3;
    await ranking.sortBy('rise');
    expect(shown()).toEqual(['-rise', 9, 8]);
  });
});
