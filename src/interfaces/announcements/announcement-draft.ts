/** What the wizard saves of an announcement, but for its recipients and attachments. */
export interface AnnouncementDraft {
  readonly title: string;
  /** "YYYY-MM-DD HH:mm:00", or the day alone while no hour is chosen. */
  readonly startDate: string;
  readonly endDate: string;
  /** Markup. */
  readonly content: string;
  /** The cover as a data URL. A new announcement without one says null; a stored one keeps its own when left out. */
  readonly resource?: string | null;
  /** The cover's media type. */
  readonly resourceExtension?: string | null;
}

/** By their ids. */
export interface AnnouncementRecipients {
  readonly stores: readonly number[];
  readonly groups: readonly number[];
}

export interface AttachmentUpload {
  /** The content as a data URL. */
  readonly resource: string;
  /** The media type; from Android the name's extension. */
  readonly resourceExtension: string;
  readonly resourceName: string;
  /** Bytes; 0 from Android. */
  readonly resourceSize: number;
  readonly duration?: number;
}

export interface UploadedAttachment {
  readonly id: number;
  /** The name for display. */
  readonly resourceDisplay: string;
  /** Seconds. */
  readonly duration: number;
}
