/*
 * Lists the report files that a user has asked for and lets them have one generated again. Both
 * routes start from filesOf, so they reach only the caller's own files. The list is filtered,
 * sorted and then paged, and only the page is turned into records. Filter and sorting read the
 * status through the same function, so they agree on what counts as success.
 */
import type {
  ReportData,
  ReportDataPage,
  ReportStatus,
} from '../../../src/interfaces/reports/report-data.ts';
import { is } from '../../body.ts';
import { dateTime } from '../../company/dates.ts';
import { downloadHistoryOf } from '../../company/reports/download-history.ts';
import type { GeneratedFile } from '../../company/reports/generated-file.ts';
import { matches, pageOf, type SortColumns, sortedBy } from '../../paging.ts';
import { findById } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { MEGABYTE } from '../../uploads.ts';

const PER_PAGE = 10;

/**
 * The keys are the column names that a request may sort by, and each function gives the value to
 * compare. A file that is not stored yet has no size and gives undefined.
 */
const COLUMNS: SortColumns<GeneratedFile> = {
  created_at: ({ requestedAt }) => requestedAt,
  type: ({ order }) => order.type,
  user: ({ user }) => user.userName,
  status: ({ status }) => asFiltered(status),
  size: ({ stored }) => stored?.bytes,
};

export default function downloadHistoryEndpoints(router: Router): void {
  router.on('GET /history/downloads', async (call): Promise<ReportDataPage> => {
    const { query } = call;
    // Both parameters are lists separated by commas, and empty pieces are dropped: "success,"
    // gives one entry. A missing parameter gives an empty list, which lets everything through.
    const [statuses, types] = ['status', 'type'].map(
      (name) => query.get(name)?.split(',').filter(Boolean) ?? [],
    );
    const found = (await filesOf(call)).filter(
      ({ status, order, user }) =>
        (!statuses.length || statuses.includes(asFiltered(status))) &&
        (!types.length || types.includes(order.type)) &&
        matches(query.get('search'), user.userName),
    );
    const { data, meta } = pageOf(sortedBy(found, COLUMNS, query.get('sort')), query.get('page'), PER_PAGE);
    return { data: data.map(asReportData), meta };
  });

  router.on('POST /history/generateHistoryLink', { body: { id: is.number } }, async (call) => {
    // Somebody else's file is refused just like an unknown id, because the search covers only the
    // caller's files.
    const file = findById(await filesOf(call), call.body.id, 'Arquivo não encontrado');
    downloadHistoryOf(call.network).regenerate(file);
    return { message: 'Estamos gerando o arquivo de novo. Avisaremos quando estiver pronto.' };
  });
}

/** Those that the user has asked for. */
async function filesOf({ network, user }: Caller): Promise<GeneratedFile[]> {
  const files = await downloadHistoryOf(network).all();
  // Compares the user objects themselves, so a file must hold the same object as the caller, not a
  // copy.
  return files.filter((file) => file.user === user);
}

/** Whoever looks for the ready files wants those too that will soon be removed. */
function asFiltered(status: ReportStatus): ReportStatus {
  // Filtering by "success" thus finds "completed" and "pre-expired" files, while the record sent
  // out still shows the status as it is.
  return status === 'completed' || status === 'pre-expired' ? 'success' : status;
}

function asReportData({
  id,
  user,
  order,
  status,
  stored,
  requestedAt,
  deletedAt,
}: GeneratedFile): ReportData {
  // Counts that the order does not have become null below. A count of 0 stays 0, because ??
  // replaces only null and undefined.
  const { manuals, announcements, photos, stars, stores } = order.covers;
  // Until the file is stored its path is an empty string. The time zone named beside the creation
  // date is that of the server process.
  return {
    id: String(id),
    type: order.type,
    status,
    tp_media: order.format,
    path: stored?.url ?? '',
    size: stored && sizeText(stored.bytes),
    manuals_qtd: manuals ?? null,
    announcements_qtd: announcements ?? null,
    evidences_qtd: photos ?? null,
    stars_qtd: stars ?? null,
    stores_qtd: stores ?? null,
    created_at: {
      date: `${dateTime(requestedAt)}.000000`,
      timezone_type: 3,
      timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    },
    deleted_at: deletedAt === null ? null : dateTime(deletedAt),
    user_id: user.id,
    full_name: user.userName,
    role: user.roleParentDesc,
    thumb: user.avatar?.url ?? null,
  };
}

/**
 * Kilobytes are rounded up, so a single byte shows as 1 KB and 1025 bytes as 2 KB. From MEGABYTE
 * upwards there are two decimals: one and a half times that reads "1.50 MB".
 */
function sizeText(bytes: number): string {
  return bytes < MEGABYTE ? `${Math.ceil(bytes / 1024)} KB` : `${(bytes / MEGABYTE).toFixed(2)} MB`;
}
