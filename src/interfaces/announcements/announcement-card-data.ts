/** An announcement with how it is being read, as the results page sums it up and hands it to the chat. */
export interface AnnouncementCardData {
  readonly id: number;
  readonly title: string;
  /** The address of the cover. */
  readonly image?: string | null;
  readonly publicatedAt: Date;
  readonly timeLeft?: string;
  /** The average, in words; "-" while nobody has read it. */
  readonly readTime?: string | number;
  readonly notOpenPercentage: number;
  readonly openPercentage: number;
  readonly readPercentage: number;
  /** The percentages have arrived. */
  readonly activateAnimations: boolean;
}
