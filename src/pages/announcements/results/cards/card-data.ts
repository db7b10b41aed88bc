/*
 * Turns rows of results into the data that the cards display. Rows of groups and people share
 * figuresOf and differ in how they are named; rows of stores go through storeCard, which adds the
 * status badges and the media marks. The functions keep no state, but a store's card depends on
 * the current time and on the language in force when it is built.
 */
import type { Signal } from '@angular/core';
import type { TranslateService } from '@ngx-translate/core';
import type { ShownProfile } from '@/components/info-profile/info-profile.component';
import { MediaTypeEnum } from '@/Enums/media-type.enum';
import type {
  Announcement,
  AnnouncementMedia,
  AnnouncementStoreStatus,
} from '@/interfaces/announcements/announcement';
import type { GroupingResult, StoreResult } from '@/interfaces/announcements/announcement-results';
import type { ResponsibleContact } from '@/modals/stores/manager/responsible-contact';
import { AnnouncementUtils } from '@/util/announcements/announcement-utils';
import { millisecondsUntil } from '@/util/dates/durations';
import { firstTwoWords } from '@/util/texts/first-two-words';

/** In place of a person's phone or e-mail. */
const MISSING = ' - ';
const SECOND = 1000;

/** How far the stores of one group or person are. */
export interface ReadingFigures {
  readonly id: number;
  readonly storesCount: number;
  /** `fraction` of `total` stores have read it, which is `percentage`. */
  readonly total: number;
  readonly fraction: number;
  readonly percentage: number;
  readonly averageReadTime: string | null;
  readonly notReadCount: number;
  readonly openCount: number;
  readonly readCount: number;
  /** The bar is empty until then. */
  readonly activateAnimations: Signal<boolean>;
}

export interface GroupCardData extends ReadingFigures {
  readonly title: string;
}

/** A commercial user or a supervisor. */
export interface EmployeeCardData extends ReadingFigures, Pick<GroupingResult, 'photo' | 'role'> {
  readonly name: string;
  readonly email: string;
  readonly phone: string;
}

export interface StoreStatusEntry {
  /** None for being late. */
  readonly code?: AnnouncementStoreStatus;
  readonly title: string;
  /**
   * Null leaves the pill neutral.
   */
  readonly color: 'RED' | 'YELLOW' | 'GREEN' | 'ORANGE' | null;
  /** What stands above the date. */
  readonly header: string;
  readonly date?: string | null;
}

export interface StoreCardData {
  readonly id: number;
  readonly name: string;
  readonly location: string;
  /**
   * The location in this profile is the store's name, while the address is in the location above.
   */
  readonly user: ShownProfile;
  readonly responsible: ResponsibleContact;
  /** How far the store is, and then that it is late. */
  readonly statusList: readonly StoreStatusEntry[];
  readonly readingTime: string | null;
  readonly medias: AnnouncementStoreMedias;
}

/** Null for a kind that the announcement does not carry. */
export type AnnouncementStoreMedias = Readonly<Record<'file' | 'audio' | 'video', AnnouncementMedia | null>>;

/**
 * The row as it was loaded, plus the signal that fills the bar. The signal is passed along by
 * reference, so cards already built follow it without being rebuilt.
 */
export type GroupedRow = GroupingResult & Pick<ReadingFigures, 'activateAnimations'>;

/** What a store's card needs beside its own row. */
export interface StoreCardContext {
  /**
   * Without attachments a card can still be built, but its three media are then null.
   */
  readonly announcement: Pick<Announcement, 'dtEnd'> & Partial<Pick<Announcement, 'attachments'>>;
  readonly timeLeft?: string;
  readonly texts: Pick<TranslateService, 'instant'>;
}

export function groupCard(row: GroupedRow): GroupCardData {
  return { ...figuresOf(row), title: row.name };
}

/**
 * Contact fields use || and not ??, so an empty string is replaced by the placeholder too. The
 * name is cut to two words: 'Ana de Souza' becomes 'Ana de'.
 */
export function employeeCard(row: GroupedRow): EmployeeCardData {
  const { name, photo, role, email, phone } = row;
  return {
    ...figuresOf(row),
    name: firstTwoWords(name),
    photo,
    role,
    email: email || MISSING,
    phone: phone || MISSING,
  };
}

export function profileOf({ name, photo, role }: EmployeeCardData): ShownProfile {
  return { userName: name, photo: { url: photo }, roleParentDesc: role };
}

/**
 * The person comes from userFull, but the e-mail and the phone come from the store's row. Of
 * several phones the first is taken, and with none the phone is undefined.
 */
export function storeCard(row: StoreResult, context: StoreCardContext): StoreCardData {
  const { id, userName, photo, roleParentDesc } = row.userFull;
  return {
    id: row.id,
    name: row.name,
    location: row.address,
    user: { userName, photo, location: row.name },
    responsible: {
      id,
      name: userName,
      image: photo?.url,
      role: roleParentDesc,
      email: row.email,
      phone: row.phones?.at(0),
    },
    statusList: getStatusStore(row, context),
    readingTime: row.readingTimeText,
    medias: getMediasAnnouncementStore(row, context),
  };
}

/**
 * One count feeds several fields: the row's total is both storesCount and total, and ldTotal is
 * both fraction and readCount. The percentage is converted to a number, so a text such as '75'
 * becomes 75.
 */
function figuresOf(row: GroupedRow): ReadingFigures {
  return {
    id: row.id,
    storesCount: row.total,
    total: row.total,
    fraction: row.ldTotal,
    percentage: Number(row.ldPercent),
    averageReadTime: row.readingTimeText,
    notReadCount: row.nvTotal,
    openCount: row.abTotal,
    readCount: row.ldTotal,
    activateAnimations: row.activateAnimations,
  };
}

/**
 * Gives one entry for the reading state and, for a late store, a second one after it. The order
 * matters to the pills, which are drawn in the order of this list.
 */
function getStatusStore(
  { statusCode: code, status, dateStatus }: StoreResult,
  { announcement, timeLeft, texts }: StoreCardContext,
): StoreStatusEntry[] {
  const color = AnnouncementUtils.getColorNameBadgeStatus(code);
  // An unopened store has no date to show, so its header and date are empty. For the others the
  // header joins the state with a translated word, as in 'Estado common.in' with the untranslated
  // keys.
  const reading =
    code === 'NV'
      ? { code, color, title: texts.instant('common.not_open'), header: '', date: '' }
      : { code, color, title: status, header: `${status} ${texts.instant('common.in')}`, date: dateStatus };
  // Late begins one full second after the end: for an end at 10:00:00, the difference is -999 at
  // 10:00:00.999, which is not late, and -1000 at 10:00:01, which is. A store that has read it is
  // not late, however old the end.
  const isLate = code !== 'LD' && millisecondsUntil(announcement.dtEnd, Date.now()) <= -SECOND;
  if (!isLate) return [reading];
  const [title, header] = [texts.instant('announcement.delayed'), texts.instant('announcement.delayed_for')];
  // The colour is fixed and there is no code, since lateness is not one of the reading states. The
  // text of the delay comes ready-made in timeLeft and may be undefined.
  return [reading, { title, color: 'ORANGE', header, date: timeLeft }];
}

function getMediasAnnouncementStore(
  { metrics }: StoreResult,
  { announcement: { attachments } }: StoreCardContext,
): AnnouncementStoreMedias {
  // The attachments decide whether a mark exists, and the metrics decide its colour. A video
  // attachment with a 'Video' metric at progress 50 gives a yellow mark; audio that was played but
  // is not attached gives null.
  const mark = (type: MediaTypeEnum, ...kinds: string[]) => {
    // Only the kind under test is lowered, so the kinds passed to mark must be written in lower
    // case.
    const isOfKind = (kind: string) => kinds.includes(kind.toLowerCase());
    if (!attachments?.some((attachment) => isOfKind(attachment.type))) return null;
    // The first metric of the kind counts. There may be none, and getColorMedia then receives
    // undefined.
    const metric = metrics.find(({ type_media }) => isOfKind(type_media));
    return { type, color: AnnouncementUtils.getColorMedia(metric) };
  };
  // Images count as files, so an announcement with just an image has the attachment mark.
  return {
    file: mark(MediaTypeEnum.ATTACH, 'file', 'image'),
    audio: mark(MediaTypeEnum.AUDIO, 'audio'),
    video: mark(MediaTypeEnum.VIDEO, 'video'),
  };
}
