import type { TranslateService } from '@ngx-translate/core';
import { MediaTypeEnum } from '@/Enums/media-type.enum';
import { TagInfoIconEnum } from '@/Enums/tag-info-icon.enum';
import type { Announcement, AnnouncementMedia, TagInfo } from '@/interfaces/announcements/announcement';
import type {
  AnnouncementAttachment,
  AttachmentMetric,
} from '@/interfaces/announcements/announcement-attachment';
import { dayjs } from '@/util/dates/dates';
import { DAY, daysAndHours, HOUR, millisecondsUntil, MINUTE } from '@/util/dates/durations';

type Texts = Pick<TranslateService, 'instant'>;
type Timed = Pick<Announcement, 'dtStart' | 'dtEnd'> & { readonly status: { readonly code: string } };
type TimeColor = NonNullable<TagInfo['color']>;
type Medium = Pick<AnnouncementAttachment, 'type' | 'metric'>;

interface ReadingColors {
  readonly ground: string;
  readonly text: string;
  readonly name: 'RED' | 'YELLOW' | 'GREEN';
}

/** They go into a status chip in place of the server's colours. */
const READING_COLORS: Readonly<Record<string, ReadingColors | undefined>> = {
  NV: { ground: 'var(--pm-danger-soft)', text: 'var(--pm-danger-text)', name: 'RED' },
  AB: { ground: 'var(--pm-warning-soft)', text: 'var(--pm-warning-text)', name: 'YELLOW' },
  LD: { ground: 'var(--pm-success-soft)', text: 'var(--pm-success-text)', name: 'GREEN' },
};

/** The keys of one wording, for one and for several of each unit. */
type TimeWords = Readonly<Record<'days' | 'hours' | 'minutes', readonly [one: string, several: string]>>;

const REMAINING: TimeWords = {
  days: ['common.day_remaining', 'common.days_remaining'],
  hours: ['common.hour_remaining_not_abbr', 'common.hours_remaining_not_abbr'],
  minutes: ['common.minute_remaining', 'common.minutes_remaining'],
};
const FINISHED: TimeWords = {
  days: ['common.day_finished', 'common.days_finished'],
  hours: ['common.hour_finished', 'common.hours_finished'],
  minutes: ['common.minute_finished', 'common.minutes_finished'],
};
const DELAYED: TimeWords = {
  days: ['common.day_delay', 'common.days_delay'],
  hours: ['common.hour_delay', 'common.hours_delay'],
  minutes: ['common.minute_delay', 'common.minutes_delay'],
};

/** What all screens of announcements derive from the server's records. */
export const AnnouncementUtils = {
  /** The attachments that are shown: the first of each kind. An image counts as a file. */
  firstOfEachKind<Attachment extends Medium>(attachments: readonly Attachment[]) {
    const first = (...types: Medium['type'][]) => attachments.find(({ type }) => types.includes(type));
    return { file: first('file', 'image'), video: first('video'), audio: first('audio') };
  },

  getMediaAnnouncement(attachments: readonly Medium[]): AnnouncementMedia[] {
    const { audio, video, file } = AnnouncementUtils.firstOfEachKind(attachments);
    return AnnouncementUtils.updateMediaAnnouncement(audio, video, file);
  },

  /** A mark for each that is given, in the order in which cards show them. */
  updateMediaAnnouncement(
    audio?: Medium | null,
    video?: Medium | null,
    file?: Medium | null,
  ): AnnouncementMedia[] {
    const kinds = [
      [MediaTypeEnum.ATTACH, file],
      [MediaTypeEnum.VIDEO, video],
      [MediaTypeEnum.AUDIO, audio],
    ] as const;
    return kinds.flatMap(([type, medium]) =>
      medium ? [{ type, color: AnnouncementUtils.getColorMedia(medium.metric) }] : [],
    );
  },

  updateColorAudio: recoloring(MediaTypeEnum.AUDIO),
  updateColorVideo: recoloring(MediaTypeEnum.VIDEO),
  updateColorFile: recoloring(MediaTypeEnum.ATTACH),

  /** The colour of a medium by how far the store has seen or heard it; none before that. */
  getColorMedia(metric?: AttachmentMetric | null): AnnouncementMedia['color'] {
    if (!metric?.visualized || !metric.progress) return undefined;
    return Number(metric.progress) === 100 ? 'green' : 'yellow';
  },

  getColorBadgeStatus: (statusCode: string) => READING_COLORS[statusCode]?.ground ?? null,
  getColorTextBadgeStatus: (statusCode: string) => READING_COLORS[statusCode]?.text ?? null,
  getColorNameBadgeStatus: (statusCode: string) => READING_COLORS[statusCode]?.name ?? null,

  /** The time until it starts, until it ends, or since it ended. Only a store sees it in a colour. */
  getTimeLeft(
    { dtStart, dtEnd, status }: Timed,
    texts: Texts,
    { isStore = true, now = Date.now() } = {},
  ): { readonly timeLeft: string; readonly color: TimeColor } {
    const start = millisecondsUntil(dtStart, now);
    const end = millisecondsUntil(dtEnd, now);
    const timeLeft =
      start > 0
        ? startsIn(start, texts)
        : end > 0
          ? inLargestUnit(end, end >= DAY ? Math.round(end / DAY) : 0, REMAINING, texts)
          : endedSince(-end, isStore && status.code !== 'LD' ? DELAYED : FINISHED, texts);
    return { timeLeft, color: isStore ? colorOfTime(status.code, start, end) : 'default' };
  },

  /** The tags of a card. Only the desktop has room for the reading time. */
  getTimeLeftAndFastTagStore(
    announcement: Timed & Pick<Announcement, 'readingTime'>,
    texts: Texts,
    { isWeb, isAdm = false }: { readonly isWeb: boolean; readonly isAdm?: boolean },
  ): { readonly timeLeft: string; readonly tagsInfo: readonly TagInfo[] } {
    const { timeLeft, color } = AnnouncementUtils.getTimeLeft(announcement, texts, { isStore: !isAdm });
    const day = dayjs(announcement.dtStart).format('DD MMM YYYY');
    const tagsInfo = [
      { icon: TagInfoIconEnum.TIME, text: timeLeft, color },
      { icon: TagInfoIconEnum.CALENDAR, text: `${texts.instant('common.published_on')}: ${day}` },
      ...(isWeb ? [AnnouncementUtils.readingTimeTag(announcement, texts)] : []),
    ];
    return { timeLeft, tagsInfo };
  },

  readingTimeTag({ readingTime }: Pick<Announcement, 'readingTime'>, texts: Texts): TagInfo {
    const text = `${texts.instant('common.read_time')} ${readingTime} ${texts.instant('common.minute_shortening')}.`;
    return { icon: TagInfoIconEnum.FILE, text };
  },
};

/** Gives the marks anew, with the one of this kind in the colour of a new metric. */
function recoloring(kind: MediaTypeEnum) {
  return (listMedia: readonly AnnouncementMedia[], metric: AttachmentMetric): AnnouncementMedia[] =>
    listMedia.map((media) =>
      media.type === kind ? { ...media, color: AnnouncementUtils.getColorMedia(metric) } : media,
    );
}

function startsIn(start: number, texts: Texts): string {
  const [unit, word] = start > DAY ? [DAY, 'common.days'] : [HOUR, 'common.hours'];
  return `${texts.instant('common.starts_in')} ${Math.round(start / unit)} ${texts.instant(word)}`;
}

function endedSince(since: number, words: TimeWords, texts: Texts): string {
  // Half a day late is not yet counted as a whole one.
  return inLargestUnit(since, since > DAY ? Math.ceil(since / DAY - 0.5) : 0, words, texts);
}

/** Nothing for less than a minute. */
function inLargestUnit(duration: number, days: number, words: TimeWords, texts: Texts): string {
  const counts = {
    days,
    hours: daysAndHours(duration).hours,
    minutes: Math.floor((duration % HOUR) / MINUTE),
  };
  const unit = (['days', 'hours', 'minutes'] as const).find((name) => counts[name] > 0);
  return unit ? texts.instant(words[unit][counts[unit] > 1 ? 1 : 0], { [unit]: counts[unit] }) : '';
}

function colorOfTime(code: string, start: number, end: number): TimeColor {
  const hasEnded = start <= 0 && end <= 0;
  if (code === 'LD') return hasEnded ? 'default' : 'green';
  const urgentFrom = ['PB', 'FZ', 'RS'].includes(code) ? 3 * HOUR : HOUR;
  return start <= 0 && end < urgentFrom ? 'red' : 'default';
}
