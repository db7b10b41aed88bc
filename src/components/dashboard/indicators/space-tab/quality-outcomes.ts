import type { Tone } from '@/theme/tone';
import type { QualityBars } from '@/util/dashboard/quality-rows';

interface QualityOutcome {
  readonly of: keyof QualityBars;
  /** A key of the texts. */
  readonly name: string;
  readonly tone: Tone;
}

/** What can become of a task, in the order in which a bar stacks the shares. */
export const QUALITY_OUTCOMES: readonly QualityOutcome[] = [
  { of: 'approvedData', name: 'common.approved', tone: 'success' },
  { of: 'approvedReservationData', name: 'common.approved_with_reservation', tone: 'warning' },
  { of: 'reprovedData', name: 'common.rejected', tone: 'danger' },
  { of: 'notDoneData', name: 'common.not_made_resume', tone: 'dark' },
  { of: 'notEvaluation', name: 'common.not_reviewed', tone: 'attention' },
];
