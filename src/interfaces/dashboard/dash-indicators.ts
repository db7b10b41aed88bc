/** The times are averages, as ready-made texts. */
interface ManualIndicators {
  readonly done?: number;
  readonly manualsTotal?: number;
  readonly donePercent?: number;
  /** Percent. */
  readonly ontimeDone?: number;
  /** Percent. */
  readonly quality?: number;
  readonly textlateDoneTime?: string;
  readonly textOntimeDoneTime?: string;
  /** The tasks that were sent back at least once, of all tasks. */
  readonly rework?: number;
  readonly totalSpace?: number;
  readonly reworkPercent?: number;
}

interface AnnouncementIndicators {
  readonly reading?: number;
  readonly announcementsTotal?: number;
  readonly readingPercent?: number;
  readonly readingOnTimePercent?: number;
  readonly textOntimeReadingTime?: string;
  readonly textLateReadingTime?: string;
}

export type DashIndicatorsType = 'manuals' | 'announcements';

/** How one store has done in a period. An answer has the figures of the type that was asked for. */
export type DashIndicators = ManualIndicators & AnnouncementIndicators;
