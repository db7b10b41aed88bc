import type { TranslateService } from '@ngx-translate/core';
import { GalleryMedia, type GallerySection, type GallerySpaceRow } from '@/interfaces/gallery/gallery-media';
import type {
  GalleryDetailsData,
  GalleryManual,
  GalleryPageData,
  GalleryTap,
} from '@/interfaces/gallery/gallery-pages';
import type { ServerGalleryRow, ServerMedia } from '@/interfaces/gallery/server-media';
import type { Manual } from '@/interfaces/manuals/manual';
import { dayjs } from '@/util/dates/dates';

type Texts = Pick<TranslateService, 'instant'>;

interface GalleryAnswer {
  readonly data: readonly ServerGalleryRow[];
}

/** What tells how a manual stands with its deadline. What only a published one has may be missing. */
type Timed = Pick<Manual, 'dtStart' | 'dtEnd'> &
  Partial<Pick<Manual, 'block_dt_end' | 'dtStoreEnd' | 'status' | 'storeId'>>;

/** In these statuses of a store, head office has its work or has approved it. */
const HANDED_IN = ['AA', 'PA', 'AP'];

/** What all screens of manuals derive from the server's records. The records themselves stay as they are. */
export const ManualUtils = {
  /** The manual has ended and takes no more answers, sendings or evaluations. */
  isBlocked({ block_dt_end, dtEnd }: Pick<Timed, 'block_dt_end' | 'dtEnd'>): boolean {
    return block_dt_end === 1 && dayjs(dtEnd).isBefore(dayjs());
  },

  hasEnded({ status, dtEnd }: Pick<Timed, 'status' | 'dtEnd'>): boolean {
    return status?.code === 'FZ' || dayjs(dtEnd).isBefore(dayjs());
  },

  isHandedIn({ status }: { readonly status: { readonly code: string } }): boolean {
    return HANDED_IN.includes(status.code);
  },

  /** The end, or to a store the deadline that the author has set for the stores. */
  deadlineOf({ storeId, dtStoreEnd, dtEnd }: Timed): string {
    return (storeId && dtStoreEnd) || dtEnd;
  },

  /** The store has let its deadline pass, and can still hand its work in. */
  isLate(manual: Timed): boolean {
    const { status, storeId } = manual;
    if (!storeId || !status || status.code === 'FZ' || ManualUtils.isHandedIn({ status })) return false;
    return !ManualUtils.isBlocked(manual) && dayjs(ManualUtils.deadlineOf(manual)).isBefore(dayjs());
  },

  /** Null where stores may send as often as they like, which the server says in several ways. */
  sendLimitOf({ send_limit }: Pick<Manual, 'send_limit'>): number | null {
    return Number(send_limit) || null;
  },

  hasSendingsLeft(manual: Pick<Manual, 'send_limit' | 'reproval_qty'>): boolean {
    return (manual.reproval_qty ?? 0) < (ManualUtils.sendLimitOf(manual) ?? Infinity);
  },

  /** How often the store has sent its work, be it returned, under review or approved. */
  sendingsOf(work: { readonly reproval_qty?: number; readonly status: { readonly code: string } }): number {
    return (work.reproval_qty ?? 0) + Number(ManualUtils.isHandedIn(work));
  },

  /** The instructions without their markup. */
  simpleOrientation({ orientation }: Pick<Manual, 'orientation'>): string {
    return (orientation ?? '').replace(/<[^>]*>/g, '').replaceAll('&nbsp;', ' ');
  },

  /** The manual with the time until it starts, or else until its deadline, or that the store is late. */
  mapPeriodManual<Mapped extends Timed>(
    manual: Mapped,
    texts: Texts,
  ): Mapped & { readonly isFuture: boolean; readonly timeLeft: string } {
    const start = timeUntil(manual.dtStart);
    if (start) {
      const timeLeft = `${texts.instant('common.starts_in')} ${start.count} ${texts.instant(start.word)} `;
      return { ...manual, isFuture: true, timeLeft };
    }
    if (ManualUtils.isLate(manual))
      return { ...manual, isFuture: false, timeLeft: texts.instant('home.late_masc') };
    const end = timeUntil(ManualUtils.deadlineOf(manual));
    const timeLeft = end ? texts.instant(end.remaining, { [end.unit]: end.count }) : '';
    return { ...manual, isFuture: false, timeLeft };
  },

  /** The label of an evaluated answer, in capitals; the empty text for any other. */
  getStatusEvidence(status: string, reservation: boolean, texts: Texts): string {
    if (status === 'RP') return texts.instant('common.rejected_sing').toUpperCase();
    if (status !== 'AP' && status !== 'AN') return '';
    return texts
      .instant(reservation ? 'common.approved_with_reservation_sing' : 'common.approved_sing')
      .toUpperCase();
  },

  mapMedia(media: ServerMedia, row: ServerGalleryRow, userId: number): GalleryMedia {
    return new GalleryMedia(media, row, userId);
  },

  mapGallery({ data }: GalleryAnswer, userId: number): GallerySpaceRow[] {
    return data.map((row) => ({
      ...row,
      medias: (row.medias ?? []).map((media) => ManualUtils.mapMedia(media, row, userId)),
    }));
  },

  mapGalleryTop10(answer: GalleryAnswer, userId: number): GalleryMedia[] {
    return allMedias(answer, userId).slice(0, 10);
  },

  mapMediaGallery(answer: GalleryAnswer, userId: number): GalleryMedia[] {
    return allMedias(answer, userId).map((media) => ManualUtils.mapFiveStarDetailData(media, 0, false));
  },

  /** The same photo, so that what a viewer changes in it shows in the list that it came from. */
  mapFiveStarDetailData(media: GalleryMedia, index: number, top10: boolean): GalleryMedia {
    media.ranking.set(top10 ? index + 1 : null);
    return media;
  },

  mapInfosToDetailsPage(
    { index, top10, photo }: GalleryTap,
    section: GallerySection,
    manual: Manual,
    texts: Texts,
  ): GalleryDetailsData {
    const { photos, totalData, spaceId } = contentOf(section);
    return {
      index,
      pageTitle: top10 ? ManualUtils.getTranslateSpaceTop10(texts) : photo.spaceName,
      dataRequestMedia: { totalData, manualId: top10 ? null : manual.id, spaceId },
      evidences: photos.map((media, place) => ManualUtils.mapFiveStarDetailData(media, place, top10)),
    };
  },

  mapManualDataToGallery(manual: Manual, isStore: boolean): GalleryManual {
    return {
      id: manual.id,
      image: manual.manualCover[0]?.url,
      title: manual.manualName,
      type: 'MANUAL',
      dtStart: manual.dtStart,
      dtEnd: isStore ? manual.dtStoreEnd : manual.dtEnd,
    };
  },

  mapDataGalleryPage(
    section: GallerySection,
    isTop10: boolean,
    manual: Manual,
    isStore: boolean,
    texts: Texts,
  ): GalleryPageData {
    const { photos, totalData, spaceId } = contentOf(section);
    return {
      manualData: ManualUtils.mapManualDataToGallery(manual, isStore),
      top10: isTop10,
      spaceName: 'space' in section ? section.space : ManualUtils.getTranslateSpaceTop10(texts),
      spaceId,
      totalData,
      listPhotos: photos,
    };
  },

  getTranslateSpaceTop10(texts: Texts): string {
    return texts.instant('common.top_10_likes');
  },
};

/** Each unit with its texts for one and for several. */
const UNITS = [
  {
    unit: 'days',
    above: 1,
    word: ['common.day', 'common.days'],
    remaining: ['common.day_remaining', 'common.days_remaining'],
  },
  {
    unit: 'hours',
    above: 1,
    word: ['common.hour', 'common.hours'],
    remaining: ['common.hour_remaining', 'common.hours_remaining'],
  },
  {
    unit: 'minutes',
    above: 0,
    word: ['common.minute', 'common.minutes'],
    remaining: ['common.minute_remaining', 'common.minutes_remaining'],
  },
] as const;

/** In the largest unit of which it is more than one; null for a time that has passed. */
function timeUntil(date: string): { unit: string; count: number; word: string; remaining: string } | null {
  const now = dayjs();
  for (const { unit, above, word, remaining } of UNITS) {
    const amount = dayjs(date).diff(now, unit, true);
    const count = Math.round(amount);
    const form = count > 1 ? 1 : 0;
    if (amount > above) return { unit, count, word: word[form], remaining: remaining[form] };
  }
  return null;
}

function allMedias(answer: GalleryAnswer, userId: number): GalleryMedia[] {
  return ManualUtils.mapGallery(answer, userId).flatMap(({ medias }) => medias);
}

function contentOf(section: GallerySection): {
  photos: readonly GalleryMedia[];
  totalData: number;
  spaceId: number | null;
} {
  return 'space' in section
    ? { photos: section.medias, totalData: section.totalBySpace, spaceId: section.spaceId }
    : { photos: section, totalData: section.length, spaceId: null };
}
