/*
 * Lets a caller narrow the photos of the stores from manuals to spaces to single photos, and
 * orders downloads of photos and of the results report. The first three routes each rebuild a
 * ReportedPhotos from the filters in the body and answer with one page of it. Nothing is kept
 * between those requests, so the filters must come along each time. The last two routes build
 * their report, put it into the caller's download history and answer only that this was done.
 */
import type { ReportManual } from '../../../src/interfaces/reports/report-lists.ts';
import type { ReportPhoto, ReportSpace } from '../../../src/interfaces/reports/report-photo.ts';
import { is, type Read } from '../../body.ts';
import { dateTime } from '../../company/dates.ts';
import { manualsFor, storesFor } from '../../company/dashboard/question.ts';
import { threadOf } from '../../company/evaluation/comments.ts';
import { evidenceStatus } from '../../company/evaluation/evidence.ts';
import { downloadHistoryOf } from '../../company/reports/download-history.ts';
import { photoArchive } from '../../company/reports/photo-archive.ts';
import { ReportedPhotos } from '../../company/reports/reported-photos.ts';
import { resultsReport } from '../../company/reports/results-report.ts';
import { photosIn, type StorePhoto } from '../../company/reports/store-photos.ts';
import { pageOf } from '../../paging.ts';
import type { Caller, Router } from '../../router.ts';
import { FILTER_DATA, questionOf } from '../dashboard/asked-figures.ts';
import { findEvidence, findPublishedManual } from '../manuals/finders.ts';

const MANUALS_PER_PAGE = 10;
const SPACES_PER_PAGE = 8;
const PHOTOS_PER_PAGE = 12;

/** One kind of photos, or a list of them. */
const kinds = (value: unknown, name: string) => new Set(is.list(is.text)([value ?? []].flat(), name));

/**
 * The photosStatus filter may be one text, a list or absent: 'a' gives a set of one, ['a', 'b'] a
 * set of two, and no value an empty set.
 */
const PHOTOS = {
  filters: is.record({ ...FILTER_DATA, photosStatus: kinds, manual: is.optional(is.number) }),
};

const RESULTS = {
  filters: is.record({
    ...FILTER_DATA,
    indicators: is.list(is.text),
    donePercent: is.optional(is.flag),
  }),
};

/** The photos of the stores, to look through and to download, and the results report. */
export default function evidenceReportEndpoints(router: Router): void {
  const needs = 'view_photo_report';

  router.on('POST /reports/approvedresources/manuals', { needs, body: PHOTOS }, (call) => {
    // Built once before the filter, so that all manuals are tested against the same
    // ReportedPhotos.
    const photos = photosFor(call, call.body);
    const found = manualsFor(call.network, call.store, questionOf(call.body)).filter((manual) =>
      photos.isIn(manual),
    );
    // Paging comes after the filter, so meta counts only the manuals that are really listed.
    const { data, meta } = pageOf(found, call.query.get('page'), MANUALS_PER_PAGE);
    return { data: data.map(({ id, settings }): ReportManual => ({ id, manualName: settings.name })), meta };
  });

  router.on('POST /reports/approvedresources/spaces', { needs, body: PHOTOS }, (call) => {
    // A body without a manual goes through the same lookup with id 0.
    const manual = findPublishedManual(call, call.body.filters.manual ?? 0);
    const spaces = photosFor(call, call.body).spacesIn(manual);
    const { data, meta } = pageOf(spaces, call.query.get('page'), SPACES_PER_PAGE);
    return { data: data.map(({ space }): ReportSpace => ({ id: space.id, spaceName: space.name })), meta };
  });

  router.on(
    'POST /reports/approvedresources/evidences/:manual/:space/:kinds',
    { needs, body: PHOTOS },
    (call) => {
      const { params, query } = call;
      const manual = findPublishedManual(call, params.manual);
      // The kinds in the path take the place of photosStatus from the body. Empty pieces are
      // dropped: 'a,,b' gives a and b.
      const wanted = new Set(params.kinds.split(',').filter(Boolean));
      // The path gives the space as text, hence the conversion. Text that is no number becomes
      // NaN, which equals no id, and the page is then empty.
      const photos = [...photosFor(call, call.body, wanted).in(manual)].filter(
        ({ space }) => space.space.id === Number(params.space),
      );
      const { data, meta } = pageOf(photos, query.get('page'), PHOTOS_PER_PAGE);
      return { data: data.map(photoRecord), meta };
    },
  );

  router.on(
    'POST /reports/approvedresources/send',
    { needs, body: { evidences: is.ids, type: is.oneOf('manual', 'favorite', 'date') } },
    (call) => {
      // An evidence leads to its execution, whose photos are then cut down to those of this
      // evidence. As the ids form a set, an id sent twice adds its photos once.
      const photos = [...call.body.evidences].flatMap((id) =>
        photosIn(findEvidence(call, id).execution).filter(({ evidence }) => evidence.id === id),
      );
      downloadHistoryOf(call.network).add(call.user, photoArchive(call.network, photos));
      return { data: true };
    },
  );

  router.on(
    'POST /indicatorsStores/report/exportPdf',
    { needs: 'generate_end_report', body: RESULTS },
    ({ network, user, store, body }) => {
      const question = questionOf(body);
      const { filterType, indicators, donePercent } = body.filters;
      // A caller that is a store gets the profile 'store' whatever filterType says. Head office
      // gets its filterType, or 'store' if it sent none.
      const report = resultsReport(
        network,
        manualsFor(network, store, question),
        storesFor(network, store, question),
        {
          profile: (!store && filterType) || 'store',
          groups: question.groups,
          indicators,
          donePercent: donePercent ?? false,
        },
      );
      downloadHistoryOf(network).add(user, report);
      return { data: true };
    },
  );
}

/**
 * Without a third argument the kinds come from the body's own filters. The evidences route passes
 * those of its path instead.
 */
function photosFor(
  { network, store }: Caller,
  body: Read<typeof PHOTOS>,
  wanted = body.filters.photosStatus,
): ReportedPhotos {
  // The same question picks the stores and goes on into ReportedPhotos, so both work from one
  // reading of the filters.
  const question = questionOf(body);
  return new ReportedPhotos(storesFor(network, store, question), question, wanted);
}

/**
 * The id is that of the evidence, which the send route takes back in its evidences. With an empty
 * thread, at(-1) gives undefined and lastComment becomes an empty text instead of an object. Only
 * a vote of exactly 5 sets isStar.
 */
function photoRecord({ evidence, picture }: StorePhoto): ReportPhoto {
  const last = threadOf(evidence).at(-1);
  return {
    id: evidence.id,
    src: picture.url,
    urlThumb: picture.url,
    w: picture.width,
    h: picture.height,
    title: evidence.task.orientation,
    status: evidenceStatus(evidence),
    isStar: evidence.vote === 5,
    store: evidence.execution.store.name,
    lastComment: last ? { dateComment: dateTime(last.at) } : '',
    liked: evidence.isFavorite,
  };
}
