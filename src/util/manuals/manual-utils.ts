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

/** What all screens of manuals derive from the server's records. The records themselves stay as they are. */
export const ManualUtils = {
  /** The manual has ended and takes no more answers, sendings or evaluations. */
  isBlocked({ block_dt_end, dtEnd }: Pick<Manual, 'block_dt_end' | 'dtEnd'>): boolean {
    return block_dt_end === 1 && dayjs(dtEnd).isBefore(dayjs());
  },

  /** Null where stores may send as often as they like, which the server says in several ways. */
  sendLimitOf({ send_limit }: Pick<Manual, 'send_limit'>): number | null {
    return Number(send_limit) || null;
  },

  hasSendingsLeft(manual: Pick<Manual, 'send_limit' | 'reproval_qty'>): boolean {
    return (manual.reproval_qty ?? 0) < (ManualUtils.sendLimitOf(manual) ?? Infinity);
  },

  /** The instructions without their markup. */
  simpleOrientation({ orientation }: Pick<Manual, 'orientation'>): string {
    return (orientation ?? '').replace(/<[^>]*>/g, '').replaceAll('&nbsp;', ' ');
  },

  /** The manual with the time until it starts, or else until it ends. */
  mapPeriodManual<Timed extends Pick<Manual, 'dtStart' | 'dtEnd'>>(
    manual: Timed,
    texts: Texts,
  ): Timed & { readonly isFuture: boolean; readonly timeLeft: string } {
    const start = timeUntil(manual.dtStart);
    if (start) {
      const timeLeft = `${texts.instant('common.starts_in')} ${start.count} ${texts.instant(start.word)} `;
      return { ...manual, isFuture: true, timeLeft };
    }
    const end = timeUntil(manual.dtEnd);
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
