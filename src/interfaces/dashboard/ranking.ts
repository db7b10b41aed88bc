import type { PagingMeta } from '@/interfaces/paging-meta';

/** A store, a person or a group of stores with its results, as ready-made texts. */
export interface RankingRow {
  readonly name: string;
  readonly user: {
    readonly userName: string;
    readonly photo: { readonly url: string } | null;
  } | null;
  readonly profile: string;
  /** It is the reader's own. */
  readonly myStore: boolean;
  readonly manuals: number;
  /** "3/5" */
  readonly done: string;
  readonly notApply: string;
  readonly quality: string;
  readonly rework: string;
  readonly pending: string;
  readonly ressalva: string;
  /** Empty where only `onTime` tells it. */
  readonly onTimePercent: string;
  readonly onTime: boolean;
  readonly runtime: string;
}

/** The results over all rows. All numbers but the first are percentages. */
export interface RankingAverages {
  readonly totalManuals: number;
  readonly doneAcc: number;
  readonly notApplyAcc: number;
  readonly qualityAcc: number;
  readonly reworkAcc: number;
  readonly pendingAcc: number;
  readonly ressalvaAcc: number;
  readonly taskDoneOntimeAcc: number;
  readonly timeExecutionAcc: string;
}

export interface RankingAnswer {
  readonly data: readonly RankingRow[];
  readonly acc: RankingAverages;
  readonly meta: PagingMeta;
}
