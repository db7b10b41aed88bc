import { type Area, holds } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

export const EVALUATION = {
  EvaluationReasonsPage: { load: unbuilt, access: holds('manage_evaluation_reasons') },
  ManualsDetailsPage: { load: unbuilt },
  ApproveWithReasonsModal: { load: unbuilt },
  CommentsModal: { load: () => import('@/modals/evaluation/comments/comments.modal') },
  NewEvaluationReasonModal: { load: unbuilt },
  NewNotApplyModal: { load: unbuilt },
  ToggleApproveEvidenceModal: { load: unbuilt },
} satisfies Area;
