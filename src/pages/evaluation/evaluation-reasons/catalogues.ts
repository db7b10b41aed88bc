import type { EvaluationAction } from '@/interfaces/evaluation/reasons';

/** The reasons for each action of an evaluator, and those why a task does not apply. */
export type Catalogue = EvaluationAction | 'NA';

/** What tells the catalogues apart on screen. */
export const CATALOGUES = {
  AP: {
    title: 'common.approval',
    emptyPicture: 'assets/imgs/empty-state-aprovacao.svg',
    emptyText: 'common.registred_first_reason_approved',
  },
  RP: {
    title: 'common.rejection',
    emptyPicture: 'assets/imgs/empty-state-reprovacao.svg',
    emptyText: 'common.registred_first_reason_rejected',
  },
  NA: {
    title: 'common.not_applicable',
    emptyPicture: 'assets/imgs/empty-state-not-apply.svg',
    emptyText: 'common.registred_first_reason_not_apply',
  },
} as const satisfies Record<Catalogue, object>;
