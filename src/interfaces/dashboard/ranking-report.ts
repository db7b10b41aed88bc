/** What the older ranking report shows. The server writes some of its numbers as texts. */
type Figure = number | string;

/** Null where nobody has answered yet. */
export interface AverageAnswerTime {
  readonly dias: Figure | null;
  readonly horas: Figure | null;
}

/** Percentages of stores. */
export interface DoneRatio {
  readonly doneRatio: number;
  readonly notDoneRatio: number;
  readonly notApplyRatio: number;
}

/** Percentages of stores, and how many wait for an evaluation. */
export interface StoreProgress {
  readonly aprovedRatio: number;
  readonly reprovedRatio: number;
  readonly notAvaliatedRatio: number;
  readonly notInitiatedRatio: number;
  readonly doingRatio: number;
  readonly notAvaliatedOnTime: number;
  readonly notAvaliatedOffTime: number;
}

export interface ReasonCount {
  readonly name: string;
  readonly count: number;
}

export interface SpaceChart {
  /** Names of spaces. */
  readonly labels: readonly string[];
  /** One percentage for each space. */
  readonly datasets: readonly {
    readonly label: string;
    readonly data: readonly number[];
    readonly backgroundColor?: `#${string}` | `rgb${string}`;
  }[];
}

/** As text or number, shown as they come. */
export interface RankingReportFigures {
  readonly quantityStores: Figure;
  readonly done: Figure;
  readonly onTime: Figure;
  readonly quality: Figure;
  readonly rework: Figure;
  readonly storeExecutionTime: Figure;
  /** What waits for its evaluation, sent before and after the deadline. */
  readonly notEvaluatedOnTime: Figure;
  readonly notEvaluatedOffTime: Figure;
}

export interface RankingReportRow extends RankingReportFigures {
  readonly name: string;
  readonly photo: string | null;
  readonly myStore: boolean;
}

export interface RankingReportAnswer {
  readonly data: readonly RankingReportRow[];
  /** Over all rows. */
  readonly acc: RankingReportFigures;
  readonly meta: { readonly total: number };
}
