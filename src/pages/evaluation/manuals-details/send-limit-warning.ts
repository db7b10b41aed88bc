import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualStoreStatusCode } from '@/interfaces/manuals/status-codes';
import { ManualUtils } from '@/util/manuals/manual-utils';

/** The key of what is to be said about the attempts that a store has left, if anything. */
export function sendLimitWarning(
  manual: Pick<Manual, 'send_limit' | 'reproval_qty'>,
  status: ManualStoreStatusCode,
): string | undefined {
  const limit = ManualUtils.sendLimitOf(manual);
  if (limit === null || status === 'AA' || status === 'AP') return undefined;
  // A manual as head office has it does not tell how often this store was sent back.
  if (manual.reproval_qty === undefined) return undefined;
  if (manual.send_limit === 1 && manual.reproval_qty === 0) return 'store.one_submission_attempt';
  const left = limit - manual.reproval_qty;
  if (left === 1) return 'store.last_submission_attempt';
  return left <= 0 ? 'store.max_submission_reached' : undefined;
}
