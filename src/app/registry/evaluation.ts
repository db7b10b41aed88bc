/*
 * Ties the evaluation pages and dialogs to their loaders. The page of reasons asks for a
 * permission, the manual's details carry `needsRecord`, and the dialogs have no condition of their
 * own.
 */
import { type Area, holds } from '@/util/navigation/page-registry';

export const EVALUATION = {
  EvaluationReasonsPage: {
    // `NewEvaluationReasonModal` below repeats no permission, so this rule is the one in this
    // table that guards the reasons.
    load: () => import('@/pages/evaluation/evaluation-reasons/evaluation-reasons.page'),
    access: holds('manage_evaluation_reasons'),
  },
  ManualsDetailsPage: {
    load: () => import('@/pages/evaluation/manuals-details/manuals-details.page'),
    needsRecord: true,
  },
  ApproveWithReasonsModal: {
    load: () => import('@/modals/evaluation/approve-with-reasons/approve-with-reasons.modal'),
  },
  CommentsModal: { load: () => import('@/modals/evaluation/comments/comments.modal') },
  NewEvaluationReasonModal: {
    load: () => import('@/modals/evaluation/new-evaluation-reason/new-evaluation-reason.modal'),
  },
  NewNotApplyModal: { load: () => import('@/modals/evaluation/new-not-apply/new-not-apply.modal') },
  ToggleApproveEvidenceModal: {
    load: () => import('@/modals/evaluation/toggle-approve-evidence/toggle-approve-evidence.modal'),
  },
} satisfies Area;
