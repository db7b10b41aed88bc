/*
 * Turns an announcement into the object that a list's card shows, for a store or for head office.
 * Both builders spread listingCard first and then lay their own fields over it, so the order of
 * the spreads decides which value stands. Times, tags and media marks come from AnnouncementUtils,
 * whose wording and colours depend on which of the two is looking.
 */
import type { TranslateService } from '@ngx-translate/core';
import { AnnouncementsStatusEnum } from '@/Enums/announcements-status.enum';
import type { Announcement, AnnouncementStatusCode } from '@/interfaces/announcements/announcement';
import { plainText } from '@/util/markup/plain-text';
import { firstTwoWords } from '@/util/texts/first-two-words';
import { AnnouncementUtils } from './announcement-utils';

interface View {
  readonly texts: Pick<TranslateService, 'instant'>;
  readonly isWeb: boolean;
}

/** An announcement as a store's list shows it: with how far the store is with it, and with each of its media. */
export function storeCard(announcement: Announcement, { texts, isWeb }: View) {
  const { status, attachments } = announcement;
  // The status below must come after the spreads, since listingCard copies the record's own. A
  // code without reading colours, such as "PB", gets an empty ground and a null text colour.
  return {
    ...listingCard(announcement),
    ...AnnouncementUtils.getTimeLeftAndFastTagStore(announcement, texts, { isWeb }),
    medias: AnnouncementUtils.getMediaAnnouncement(attachments),
    showBadge: true,
    status: {
      ...status,
      name: status.code === 'NV' ? (texts.instant('common.not_open') as string) : status.name,
      color: AnnouncementUtils.getColorBadgeStatus(status.code) ?? '',
      colorText: AnnouncementUtils.getColorTextBadgeStatus(status.code),
    },
  };
}

/** As head office's list shows it: a draft with its media, any other with its times and the way to its results. */
export function officeCard(
  announcement: Announcement,
  { texts, isWeb, tab, showMoreOptions }: View & { tab: AnnouncementStatusCode; showMoreOptions: boolean },
) {
  const { status, attachments } = announcement;
  // The second pair of colours steps in only for null or undefined; an empty text is kept.
  const card = {
    ...listingCard(announcement),
    showMoreOptions,
    status: {
      ...status,
      color: status.color ?? status.backColor,
      colorText: status.colorText ?? status.textColor,
    },
  };
  // The tab decides here, not the record's own status code. A draft leaves without timeLeft,
  // tagsInfo, showBadge or buttonFooter.
  if (tab === AnnouncementsStatusEnum.DRAFT) {
    return { ...card, medias: AnnouncementUtils.getMediaAnnouncement(attachments) };
  }
  // With isAdm the time keeps the default colour, and one that has ended reads as finished, never
  // as delayed.
  return {
    ...card,
    ...AnnouncementUtils.getTimeLeftAndFastTagStore(announcement, texts, { isWeb, isAdm: true }),
    showBadge: true,
    buttonFooter: { type: 'chart', title: texts.instant('announcement.view_metrics') as string },
  };
}

/**
 * Copies the record and its user, so the shortened name does not reach the announcement passed in.
 * Without covers the image is null.
 */
function listingCard(announcement: Announcement) {
  const { user, content, covers, attachments } = announcement;
  return {
    ...announcement,
    user: { ...user, userName: firstTwoWords(user.userName) },
    description: plainText(content),
    image: covers.at(0)?.url ?? null,
    hasVideo: attachments.some(({ type }) => type === 'video'),
  };
}
