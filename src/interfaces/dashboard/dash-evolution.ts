/** How the quality of one store has developed, in percent. "TODOS" stands for all categories together. */
export interface DashEvolution {
  readonly data: readonly DashCategoryQuality[];
  readonly dataset: {
    readonly categories: readonly DashQualitySeries[];
    /** Days like "2026-03-05". */
    readonly dates: readonly string[];
  };
}

export interface DashCategoryQuality {
  readonly name: string;
  readonly quality: number;
  /** By how much it has risen since the date before; null or missing where it has fallen. */
  readonly comparison?: number | null;
}

export interface DashQualitySeries {
  readonly name: string;
  /** One percentage for each date; null before there was anything to judge. */
  readonly data: readonly (number | null)[];
}
