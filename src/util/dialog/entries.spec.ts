/*
 * Each row changes one field of a small dialog and checks whether `Entries` counts that as
 * something to lose. Putting the old values back must leave nothing in either case.
 */
import { Entries } from './entries';

const DIALOG = `
  <pm-search-box><input id="search"></pm-search-box>
  <textarea id="text"></textarea>
  <input id="tick" type="checkbox">
  <button id="day" value="">Início</button>
  <button id="star" aria-pressed="false">1</button>
  <pm-calendar><button id="month" aria-pressed="false">Março</button></pm-calendar>`;

it.each<[string, string, Partial<HTMLInputElement>, boolean]>([
  ['a typed text', 'text', { value: 'a' }, true],
  ['a tick', 'tick', { checked: true }, true],
  ['a day from the calendar', 'day', { value: '05/03/2026' }, true],
  ['a star', 'star', { ariaPressed: 'true' }, true],
  ['a search', 'search', { value: 'a' }, false],
  ['a look at another month', 'month', { ariaPressed: 'true' }, false],
])('%s on the field "%s" after %j is an entry: %s', (_, id, change, isEntry) => {
  const dialog = document.createElement('div');
  dialog.innerHTML = DIALOG;
  const field = dialog.querySelector<HTMLInputElement>(`#${id}`)!;
  const { value, checked, ariaPressed } = field;
  const entries = new Entries(dialog);
  // The first call fixes what later contents are compared with, so it has to come before the
  // change.
  entries.note();
  expect(entries.exist()).toBe(false);

  Object.assign(field, change);
  // A second call keeps the contents noted first; otherwise the change would pass for the starting
  // state.
  entries.note();
  // A field taken out of the dialog still counts.
  field.remove();
  expect(entries.exist()).toBe(isEntry);
  Object.assign(field, { value, checked, ariaPressed });
  expect(entries.exist()).toBe(false);
});
