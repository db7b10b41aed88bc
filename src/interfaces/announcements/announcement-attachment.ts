/** What an announcement carries beside its text. */
export interface AnnouncementAttachment {
  /** The same number under both names. */
  readonly id: number;
  readonly attachment_id: number;
  readonly type: 'video' | 'audio' | 'file' | 'image';
  /** Where a video or an audio is played from. */
  readonly resource?: string;
  /** Where a file or an image is downloaded from. */
  readonly url?: string;
  /** The name for display, with its extension. */
  readonly resource_display: string;
  /** Megabytes. */
  readonly resource_size?: number | string;
  /** Seconds. */
  readonly duration?: number;
  /** For a store user, from the store's first report on. */
  readonly metric?: AttachmentMetric | null;
}

/** How far one store has seen or heard one attachment. */
export interface AttachmentMetric {
  readonly visualized?: boolean;
  /** Percent. */
  readonly progress?: number | string | null;
  /** The last position: hours, minutes and seconds between colons. */
  readonly time_progress?: string | null;
}

/** Where a store's player stands, in seconds. An opened file stands at 1 of 1. */
export interface MediaProgress {
  readonly currentTime: number;
  readonly duration: number;
}
