import type { Pagination, PagingMeta } from '@/interfaces/paging-meta';

/** One answer of a list that the server sends page by page. */
export interface Page<Row, Answer = unknown> {
  readonly rows: readonly Row[];
  /** Count over all pages. */
  readonly total?: number;
  /** Without it the list goes on until it holds `total` rows. */
  readonly lastPage?: number;
  /** Which page the server says this is. */
  readonly currentPage?: number;
  readonly perPage?: number;
  /** For what the server sends beside the rows, such as counters and averages. */
  readonly answer?: Answer;
}

type Paging = Partial<PagingMeta & Pagination>;

/** The paging record stands in `meta`, in `pagination` of `meta`, or in the answer itself. */
type PagedAnswer = { readonly data: readonly unknown[] } & (
  { readonly meta: Paging & { readonly pagination?: Paging } } | (Paging & { readonly meta?: undefined })
);

/** The page in an answer of the server; `toRow` makes each record into what the list holds. */
export function readPage<Answer extends PagedAnswer, Row = Answer['data'][number]>(
  answer: Answer,
  toRow = (record: Answer['data'][number]) => record as Row,
): Page<Row, Answer> {
  const { total, last_page, total_pages, current_page, per_page } = pagingOf(answer);
  return {
    rows: answer.data.map((record) => toRow(record)),
    total,
    lastPage: last_page ?? total_pages,
    currentPage: current_page,
    perPage: per_page,
    answer,
  };
}

function pagingOf(answer: PagedAnswer): Paging {
  return answer.meta ? (answer.meta.pagination ?? answer.meta) : answer;
}
