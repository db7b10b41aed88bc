/** How a company's stores do with their manuals: one part for each card. Shares are percentages. */
export interface IndicatorsSummary {
  /** Counts stores. */
  readonly resume: {
    readonly done: number;
    readonly notDone: number;
    readonly notApply: number;
    readonly percentDone: number;
    readonly percentNotDone: number;
    readonly percentNotApply: number;
  };
  /** Counts stores. */
  readonly progress: {
    readonly approve: number;
    readonly reprove: number;
    readonly awaitingEvaluation: number;
    /** Not begun. */
    readonly pendingSend: number;
    /** Begun, but not sent. */
    readonly inAssembly: number;
    readonly percentApprove: number;
    readonly percentReprove: number;
    readonly percentAwaitingEvaluation: number;
    readonly percentPendingSend: number;
    readonly percentInAssembly: number;
  };
  /** Of what still waits for its evaluation, the shares sent before and after the deadline. */
  readonly evaluation: {
    readonly percentTaskDoneOntimeNotEvaluation: number;
    readonly percentTaskDoneLateNotEvaluation: number;
  };
  /** Average times, as ready-made texts: until a store has sent, and from then until the evaluation. */
  readonly return: { readonly store: string; readonly evaluation: string };
  readonly rework: { readonly percent: number };
  readonly quality: { readonly value: number };
  /** 0 to 5. */
  readonly stars: { readonly value: number };
  readonly execution: {
    readonly taskDoneOnetime: number;
    readonly totalStore: number;
    readonly percentTaskDoneOntime: number;
  };
  /** The latest manual, where neither manuals nor a period were asked for: then the figures are its own. */
  readonly manual?: SummaryManual;
}

export interface SummaryManual {
  readonly id: number;
  readonly nm_manual: string;
  readonly dt_start: string;
}
