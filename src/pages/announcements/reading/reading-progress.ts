import { computed, signal, type WritableSignal } from '@angular/core';
import type { AnnouncementMedia, ShownAnnouncement } from '@/interfaces/announcements/announcement';
import type {
  AnnouncementAttachment,
  AttachmentMetric,
} from '@/interfaces/announcements/announcement-attachment';
import { AnnouncementUtils } from '@/util/announcements/announcement-utils';
import { secondsOf } from '@/util/dates/durations';

const RECOLORINGS = {
  video: AnnouncementUtils.updateColorVideo,
  audio: AnnouncementUtils.updateColorAudio,
  file: AnnouncementUtils.updateColorFile,
  image: AnnouncementUtils.updateColorFile,
};

const KNOWN = new WeakMap<ShownAnnouncement, ReadingProgress>();

/** How far a store has come with an announcement: what the record says, and what the server has answered since. */
export class ReadingProgress {
  /** A conversation hands over the same record at each tap, and finds it as far as the store has come. */
  static of(announcement: ShownAnnouncement): ReadingProgress {
    const progress = KNOWN.get(announcement) ?? new ReadingProgress(announcement);
    KNOWN.set(announcement, progress);
    return progress;
  }

  readonly open: WritableSignal<boolean>;
  readonly read: WritableSignal<boolean>;
  /** Each with its latest metric. */
  readonly attachments: WritableSignal<readonly AnnouncementAttachment[]>;
  readonly medias: WritableSignal<readonly AnnouncementMedia[]>;
  /** The ids of what has been complete once: going back in a medium takes nothing away. */
  private readonly progressAtt: WritableSignal<ReadonlySet<number>>;

  readonly video = computed(() => AnnouncementUtils.firstOfEachKind(this.attachments()).video);
  readonly disabledReadConfirmation = computed(() => this.progressAtt().size < this.attachments().length);

  private constructor({ open, read, status, attachments, medias }: ShownAnnouncement) {
    this.open = signal(!!open);
    this.read = signal(!!read || status.code === 'LD');
    this.attachments = signal(attachments);
    this.medias = signal(medias ?? AnnouncementUtils.getMediaAnnouncement(attachments));
    this.progressAtt = signal(completeIn(attachments));
  }

  /** Takes what is to be seen and heard by now. */
  follow(attachments: readonly AnnouncementAttachment[]): void {
    this.attachments.set(attachments);
    this.medias.set(AnnouncementUtils.getMediaAnnouncement(attachments));
    this.progressAtt.set(completeIn(attachments));
  }

  takeMetric({ attachment_id: id, type }: ReportedAttachment, metric: AttachmentMetric): void {
    this.attachments.update((all) => all.map((one) => (one.attachment_id === id ? { ...one, metric } : one)));
    this.medias.update((medias) => RECOLORINGS[type](medias, metric));
    if (isComplete(metric)) this.progressAtt.update((ids) => new Set([...ids, id]));
  }
}

export type ReportedAttachment = Pick<AnnouncementAttachment, 'attachment_id' | 'type'>;

export function isComplete(metric: AnnouncementAttachment['metric']): boolean {
  return Number(metric?.progress) === 100;
}

function completeIn(attachments: readonly AnnouncementAttachment[]): ReadonlySet<number> {
  const complete = attachments.filter(({ metric }) => isComplete(metric));
  return new Set(complete.map(({ attachment_id }) => attachment_id));
}

/** The second at which a medium goes on. One that is complete begins anew. */
export function getMediaProgress(metric: AnnouncementAttachment['metric']): number {
  return isComplete(metric) ? 0 : secondsOf(metric?.time_progress);
}
