/*
 * Derives a list card's counters and its send limit text from a manual. These are plain functions
 * that get the translation as `say`, so they run without Angular.
 */
import type { CardCounter, Manual } from '@/interfaces/manuals/manual';
import { ManualUtils } from '@/util/manuals/manual-utils';

type Say = (key: string) => string;

const STORE_COUNTERS = [
  { counter: 'notInitiated', status: 'NI', label: 'common.not_started' },
  { counter: 'visualized', status: 'VS', label: 'common.seen' },
  { counter: 'building', status: 'EM', label: 'common.in_assembly' },
  { counter: 'waiting', status: 'AA', label: 'common.awaiting_approval' },
  { counter: 'do', status: 'RP', label: 'common.rejected_sing' },
  { counter: 'approved', status: 'AP', label: 'common.approved_sing' },
] as const;

export function countersOf(
  { spaces_stores, for_details }: Manual,
  isStore: boolean,
  say: Say,
): CardCounter[] {
  // A store gets its three counters just as the record holds them; without the record there are
  // none.
  if (isStore) return spaces_stores ? [spaces_stores.do, spaces_stores.waiting, spaces_stores.approved] : [];
  if (!for_details) return [];
  // The spread comes first, so the status and label given here win over any of the same name in
  // the record.
  return STORE_COUNTERS.map(({ counter, status, label }) => ({
    ...for_details[counter],
    status,
    label: say(label),
  }));
}

/** How often a store may send; a store itself hears of it only while a limit can still stop it. */
export function sendLimitText(
  manual: Pick<Manual, 'send_limit' | 'reproval_qty'> & { readonly status: { readonly code: string } },
  isStore: boolean,
  say: Say,
): string | null {
  const limit = ManualUtils.sendLimitOf(manual);
  // The comparison is strict: the number 1 takes the singular, while the string '1' takes the
  // plural, as in '1 of 1 trials'.
  const isOne = manual.send_limit === 1;
  if (isStore) {
    if (!limit || manual.status.code === 'AP') return null;
    return `${ManualUtils.sendingsOf(manual)} ${say('common.of')} ${limit} ${say(isOne ? 'common.trial' : 'common.trials')}`;
  }
  if (!limit) return say('common.unlimited_attempts');
  return `${say('store.store_has')} ${limit} ${say(isOne ? 'store.sending_attempt' : 'store.sending_attempts')}`;
}
