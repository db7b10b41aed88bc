import type { TranslateService } from '@ngx-translate/core';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { AttachmentMetric } from '@/interfaces/announcements/announcement-attachment';
import { DAY, daysAndHours, HOUR, millisecondsUntil, MINUTE } from '@/util/dates/durations';

type Texts = Pick<TranslateService, 'instant'>;
type Timed = Pick<Announcement, 'dtStart' | 'dtEnd'> & { readonly status: { readonly code: string } };
type TimeColor = 'default' | 'red' | 'green';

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
  /** The colour of a medium by how far the store has seen or heard it; none before that. */
  getColorMedia(metric?: AttachmentMetric | null): 'yellow' | 'green' | undefined {
    const progress = Number(metric?.progress);
    if (!metric?.visualized || !progress) return undefined;
    return progress === 100 ? 'green' : 'yellow';
  },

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
};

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
