interface QualityRow {
  readonly name: string;
  readonly img?: string | null;
  /** The average, 0 to 5. */
  readonly star: number;
  /** How often its tasks were sent back. */
  readonly rework: number;

  /** Percentages of its tasks. */
  readonly approved: number;
  readonly approvedCaveat: number;
  readonly reproved: number;
  readonly notDone: number;
  readonly notApply: number;
  readonly awaitingEvaluation: number;
}

/** A space or a category. */
interface SpaceRow extends QualityRow {
  readonly qualityNumber: number;
  /** Its executions follow it. Categories do without. */
  readonly dynamic?: boolean;
  readonly exec_dynamic?: undefined;
}

interface ExecutionRow extends QualityRow {
  readonly exec_dynamic: boolean;
  readonly dynamic?: undefined;
  /** "87%" */
  readonly quality: string;
  readonly row: number;
  /** How much of it is done. */
  readonly percent: number;
}

/** How well a space, a category or one execution of a dynamic space is done. */
export type SpaceQualityRow = SpaceRow | ExecutionRow;
