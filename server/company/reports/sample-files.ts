/*
 * Adds past requests to a download history, from a fixed table and a generated tail of expired
 * ones. Each entry gets a real order, built by the report functions from the network's own manuals
 * and announcements, while its status and times come from the sample and not from writing a file.
 * The entry's index runs through all of this: it shifts the hour of the request and steers what
 * the order is about.
 */
import { Dice } from '../../dice.ts';
import type { StoredUser } from '../account/users.ts';
import { announcementsOf } from '../announcements/announcements.ts';
import { startOfToday } from '../dates.ts';
import { manualsOf } from '../manuals/manuals.ts';
import type { Network } from '../network.ts';
import { announcementReport } from './announcement-report.ts';
import type { DownloadHistory } from './download-history.ts';
import type { GeneratedFile, Order } from './generated-file.ts';
import { photoArchive } from './photo-archive.ts';
import { photoReport } from './photo-report.ts';
import { OPTION } from './reports.ts';
import { resultsReport } from './results-report.ts';
import { photosIn } from './store-photos.ts';

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

interface Sample {
  readonly type: Order['type'];
  readonly daysAgo: number;
  readonly status: GeneratedFile['status'];
  /** It was removed before its time. */
  readonly isDeleted?: true;
}

/** Newest first. Older ones follow, all expired. */
const SAMPLES: readonly Sample[] = [
  { type: 'report_photos', daysAgo: 0, status: 'success' },
  { type: 'download_photos', daysAgo: 1, status: 'success' },
  { type: 'report_result', daysAgo: 2, status: 'error' },
  { type: 'report_announcement', daysAgo: 3, status: 'success' },
  { type: 'report_result', daysAgo: 4, status: 'success' },
  { type: 'report_photos', daysAgo: 4, status: 'success', isDeleted: true },
  { type: 'report_photos', daysAgo: 6, status: 'pre-expired' },
  { type: 'report_photos', daysAgo: 9, status: 'expired' },
  { type: 'download_photos', daysAgo: 13, status: 'error' },
];

const OLDER = 12;
const TYPES = ['report_photos', 'report_result', 'download_photos', 'report_announcement'] as const;
/**
 * An expired sample was deleted this long after its request. For 9 days ago at index 7 that is 2
 * days and 8 hours before today began.
 */
const LIFE = 7 * DAY;

/** The company's administrator and the supervisor of its first store asked for these before the server started. */
export function writeSamples(history: DownloadHistory, network: Network): void {
  const [{ supervisor }] = network.stores;
  const administrator = network.people.find(({ roleParent }) => roleParent === 'ADM')!;
  // These lie 16, 21 and so on up to 71 days back, beyond the 13 of the last fixed sample, and the
  // types take turns.
  const older = Array.from({ length: OLDER }, (_, age): Sample => ({
    type: TYPES[age % TYPES.length],
    daysAgo: 16 + 5 * age,
    status: 'expired',
  }));
  for (const [index, sample] of [...SAMPLES, ...older].entries()) add(administrator, sample, index);
  // The offset of 30 keeps these clear of the administrator's indices, 0 to 20, so their dice are
  // given other numbers.
  for (const [index, sample] of SAMPLES.slice(0, 3).entries()) add(supervisor, sample, index + 30);

  function add(user: StoredUser, { type, daysAgo, status, isDeleted }: Sample, index: number): void {
    // Counted back from the start of today, so that 0 days ago lies in the past too. The index
    // adds 6 to 10 hours: 6 at index 0, 10 at index 4.
    const requestedAt = startOfToday() - daysAgo * DAY - (6 + (index % 5)) * HOUR;
    // Expiry goes before early removal, which comes one day after the request. The rest, failed
    // ones included, have no deletion.
    const deletedAt = status === 'expired' ? requestedAt + LIFE : isDeleted ? requestedAt + DAY : null;
    history.add(user, orderOf(type, index, network), { status, requestedAt, deletedAt });
  }
}

/** Of a few stores, as most people ask for them. */
function orderOf(type: Order['type'], index: number, network: Network): Order {
  const dice = new Dice(index);
  const announcements = announcementsOf(network).filter(({ publishedAt }) => publishedAt !== null);
  if (type === 'report_announcement') return announcementReport(dice.pick(announcements));

  // At least one execution must be approved, or there would be nothing to draw the stores and
  // photos from below.
  const finished = manualsOf(network)
    .publishedFor(null)
    .filter(({ executions }) => [...executions.values()].some(({ status }) => status === 'AP'));
  const manual = dice.pick(finished);
  const approved = [...manual.executions.values()].filter(({ status }) => status === 'AP');
  const executions = dice.some(approved, 6);
  const stores = executions.map(({ store }) => store);
  if (type === 'report_result') return resultsReport(network, [manual], stores);
  if (type === 'download_photos') return photoArchive(network, executions.flatMap(photosIn));
  // Even indices ask for type 1, odd ones for type 2.
  const request = {
    format: 'pdf',
    manuals: [manual.id],
    type: 1 + (index % 2),
    profile: 1,
    stores: stores.map(({ id }) => id),
    responsibles: [],
    groups: [],
    spaces: [],
    customize: { [OPTION.cover]: true, [OPTION.stars]: true },
  };
  return photoReport(network, request, null);
}
