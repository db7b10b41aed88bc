/*
 * Checks what a selection sends as filter data and that its copies are independent.
 */
import { FilterItem } from '@/util/filters/filter-item';
import { ProfileItem } from '@/util/filters/profile-item';
import { DashFilterSelection } from './dash-filter-selection';

/**
 * Builds a selection with store 7 chosen. Ids above 1 are groups and also get 40 as the chosen
 * group.
 */
function select(id: number): DashFilterSelection {
  const selection = new DashFilterSelection();
  const profile = new ProfileItem({ id, title: '', icon: '', group: id > 1 });
  profile.choose([new FilterItem({ id: 7, title: '', otherData: null })], true, id > 1 ? 40 : null);
  selection.profile.set(profile);
  return selection;
}

it.each([
  [1, 'store', {}],
  [2, 'supervisor', { responsibles: [40] }],
  [3, 'comercial', { comercials: [40] }],
  [4, 'viewer', { viewers: [40] }],
  [5, 'group', { groups: [40] }],
])('profile %d asks for the figures by %s', (id, filterType, groups) => {
  // The empty lists come first and the case's own list overrides one, so each case also proves
  // that the other lists stay empty.
  const nobody = { responsibles: [], comercials: [], viewers: [], groups: [] };
  expect(select(id).toFilterData()).toMatchObject({ filterType, stores: [7], ...nobody, ...groups });
});

it('a copy can be changed without the original', () => {
  const selection = select(2);
  const copy = selection.copy();
  // Clearing would show a shared profile item, and setting null a shared signal. The order
  // matters, as there is no profile to clear after null.
  copy.profile()!.clear();
  copy.profile.set(null);
  expect([copy.count(), selection.count()]).toEqual([0, 1]);
  expect(selection.toFilterData().stores).toEqual([7]);
});
