import { type Area, holds } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

export const EVALUATION = {
  EvaluationReasonsPage: {
    load: () => import('@/pages/evaluation/evaluation-reasons/evaluation-reasons.page'),
    access: holds('manage_evaluation_reasons'),
  },
  ManualsDetailsPage: { load: unbuilt },
  ApproveWithReasonsModal: { load: unbuilt },
  CommentsModal: { load: () => import('@/modals/evaluation/comments/comments.modal') },
  NewEvaluationReasonModal: {
    load: () => import('@/modals/evaluation/new-evaluation-reason/new-evaluation-reason.modal'),
  },
  NewNotApplyModal: { load: () => import('@/modals/evaluation/new-not-apply/new-not-apply.modal') },
  ToggleApproveEvidenceModal: { load: unbuilt },
} satisfies Area;
