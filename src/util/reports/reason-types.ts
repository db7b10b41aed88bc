import type { Tone } from '@/theme/tone';

/** Why a task does not apply, was approved with reservation, or was sent back. */
export type ReasonType = 'notApply' | 'approval' | 'rejection';

/** `title` is a key of the texts. */
export const REASON_TYPES: Readonly<Record<ReasonType, { readonly title: string; readonly tone: Tone }>> = {
  notApply: { title: 'common.reasons_not_applicable', tone: 'neutral' },
  approval: { title: 'common.reservation_reasons', tone: 'success' },
  rejection: { title: 'common.disapproval_reasons', tone: 'danger' },
};
