/*
 * Works out from a store's status, last delivery and problem count which badges to show. The
 * conditions are tested first, and the form then selects the list of candidates that they filter.
 */
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import type { Tone } from '@/theme/tone';

/** For the store's own list, or for a shipment's stores as cards or as a table. */
export type BadgesForm = 'store' | 'card' | 'table';

export type BadgedStore = Pick<ChecklistStore, 'badgeStatus' | 'lastDelivery' | 'items'>;

interface Badge {
  readonly key: string;
  readonly tone: Tone;
}

export function deliveryBadges({ badgeStatus, lastDelivery, items }: BadgedStore, form: BadgesForm): Badge[] {
  // Only this status looks at the delivery: `confirmed` 0 counts as on carriage and 1 as
  // delivered. Without a last delivery the value is undefined, which matches neither.
  const unchecked = badgeStatus === 'Falta conferir' ? lastDelivery?.confirmed : null;
  const isOnCarriage = !badgeStatus || badgeStatus === 'Em transporte' || unchecked === 0;
  const isDelivered = badgeStatus === 'Entregue' || unchecked === 1;
  const isResent = badgeStatus === 'Reenviado';
  const isReported = badgeStatus === 'Problema reportado';
  // The count may be a text: '2' gives true and '0' false, though both are truthy strings.
  const hasProblem = Number(items.hasProblem) > 0;

  // Rows can hold together, and their order is that of the chips: 'Entregue' with 1 problem gives
  // delivered and problem on a card. The table has one row for both kinds of problem, so its key
  // appears once.
  const candidates: [when: boolean, key: string, tone: Tone][] =
    form === 'table'
      ? [
          [isOnCarriage, 'common.transport', 'neutral'],
          [isDelivered, 'common.delivered', 'success'],
          [isReported || hasProblem, 'common.problem', 'danger'],
          [isResent, 'common.resend', 'info'],
        ]
      : [
          [isOnCarriage, 'common.on_carriage', 'neutral'],
          [isDelivered, 'common.delivered', 'success'],
          [isReported, 'common.problem_reported', 'danger'],
          [hasProblem && form === 'card', 'common.problem', 'danger'],
          [isResent, 'common.resend', 'info'],
        ];
  return candidates.filter(([when]) => when).map(([, key, tone]) => ({ key, tone }));
}
