/** What an announcement carries beside its text. */
export interface AnnouncementAttachment {
  readonly attachment_id: number;
  readonly type: 'video' | 'audio' | 'file' | 'image';
  /** Where a video or an audio is played from. */
  readonly resource?: string;
  /** The name for display, with its extension. */
  readonly resource_display: string;
  /** Megabytes. */
  readonly resource_size?: number | string;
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
