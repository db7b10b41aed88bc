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

  it('gives the stores of a stored request to their groups as these arrive, and loses none meanwhile', () => {
    profile.restore({ groups: ['north', 'coast'], stores: [1, 2, 7] });
    profile.place('north', stores(1, 2, 4));
    expect([...profile.storesIn('north').values()]).toEqual([1, 2]);
    expect(profile.selectedStores()).toEqual([1, 2, 7]);

    profile.choose(stores(1), false, 'north');
    profile.place('north', stores(1, 2, 4));
    profile.place('coast', stores(2, 7));
    expect(profile.selectedStores()).toEqual([2, 7]);
    profile.unchooseGroup('coast');
    expect([profile.selectedGroups(), profile.selectedStores()]).toEqual([['north'], [2]]);
  });

  it('counts no stores of a stored group that was given up before they arrived', () => {
    profile.restore({ groups: ['north', 'coast'], stores: [1, 2, 7] });
    profile.place('north', stores(1, 2, 4));
    profile.unchooseGroup('coast');
    profile.endRestoring('north');
    profile.place('coast', stores(2, 7));
    profile.endRestoring('coast');
    expect([profile.selectedGroups(), profile.selectedStores()]).toEqual([['north'], [1, 2]]);
  });

  it('takes the stored stores of a profile without groups', () => {
    profile.restore({ groups: [], stores: [8, 9] });
    expect([profile.selectedGroups(), [...profile.storesIn(null).values()]]).toEqual([[], [8, 9]]);
  });
});
