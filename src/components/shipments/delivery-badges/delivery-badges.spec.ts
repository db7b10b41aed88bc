/*
 * Checks `deliveryBadges` for one store in all three forms at once.
 */
import { type BadgedStore, deliveryBadges } from './delivery-badges';

// Each row holds the status, `confirmed` and `hasProblem`, then the badges expected for store,
// card and table.
it.each([
  ['', null, 0, 'on_carriage', 'on_carriage', 'transport'],
  ['Falta conferir', 0, 0, 'on_carriage', 'on_carriage', 'transport'],
  ['Falta conferir', 1, 0, 'delivered', 'delivered', 'delivered'],
  ['Falta conferir', null, 0, '', '', ''],
  ['Problema reportado', 1, '2', 'problem_reported', 'problem_reported problem', 'problem'],
  ['Reenviado', 1, '0', 'resend', 'resend', 'resend'],
  ['Entregue', 1, 1, 'delivered', 'delivered problem', 'delivered problem'],
])('"%s", confirmed %s, with %s problems', (badgeStatus, confirmed, hasProblem, ...expected) => {
  // Null in a row stands for a store without a last delivery, not for an unconfirmed one.
  const lastDelivery = confirmed === null ? null : { confirmed };
  const store = { badgeStatus, lastDelivery, items: { hasProblem } } as BadgedStore;
  // Keys lose their prefix and are joined by spaces, so '' expects no badge and the order counts
  // too.
  const shown = (['store', 'card', 'table'] as const).map((form) =>
    deliveryBadges(store, form)
      .map(({ key }) => key.replace('common.', ''))
      .join(' '),
  );
  expect(shown).toEqual(expected);
});
