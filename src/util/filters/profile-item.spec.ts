import { FilterItem } from './filter-item';
import { ProfileItem } from './profile-item';

const stores = (...ids: (number | string)[]) =>
  ids.map((id) => new FilterItem({ id, title: '', otherData: null }));

describe('ProfileItem', () => {
  let profile: ProfileItem;

  beforeEach(() => {
    profile = new ProfileItem({ id: 5, title: 'Grupo de lojas', icon: 'icon-group2', group: true });
    profile.choose(stores(1, 2), true, 'north');
    profile.choose(stores(2, 3), true, 'coast');
  });

  it('keeps a store that one of its groups gives up, and tells it once', () => {
    expect(profile.selectedStores()).toEqual([1, 2, 3]);
    profile.choose(stores('2'), false, 'north');
    expect(profile.selectedStores()).toEqual([1, 2, 3]);
    profile.choose(stores(2), false, 'coast');
    expect(profile.selectedStores()).toEqual([1, 3]);
  });

  it('gives up a group with its last store', () => {
    profile.choose(stores('1', '2'), false, 'north');
    expect(profile.selectedGroups()).toEqual(['coast']);
  });

  it('leaves the groups that a search hides without their stores', () => {
    profile.unchooseGroup('north');
    profile.unchooseStores();
    expect([profile.selectedGroups(), profile.selectedStores()]).toEqual([['coast'], []]);
  });
});
