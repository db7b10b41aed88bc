/*
 * Tests the segment tree together with the real segmentation service, over a faked HTTP service.
 * Each test loads a fresh tree from the same records, walks it as a user would, and checks the
 * rows, the counts and the requests. Several tests let an answer cross a step or another change,
 * as the tree must then still change the right level.
 */
import { TestBed } from '@angular/core/testing';
import { HttpService } from '@/http-service/http.service';
import { type Segment, SegmentTexts } from '@/util/segments/segment';
import type { SegmentRecord } from '@/interfaces/segments/segment-records';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import { wait } from '@/util/wait/wait';
import { SegmentTree } from './segment-tree';

/**
 * Users 7 and 8 are on each record unless a test says otherwise.
 */
function record(id: number, name: string, other: Partial<SegmentRecord> = {}): SegmentRecord {
  return { id, name, description: '', users: [{ id: 7 }, { id: 8 }], ...other };
}

const B = record(2, 'b', { level3: 2, children: [record(4, 'D'), record(5, 'E', { users: [{ id: 6 }] })] });
/**
 * The counts fit the children: two segments on level 2, b and C, and two on level 3, D and E, both
 * below b.
 */
const A = record(1, 'A', { level2: 2, level3: 2, children: [B, record(3, 'C', { evaluators: 10 })] });

async function setUp() {
  const http = {
    get: vi.fn(async (_path: string): Promise<unknown> => [A]),
    post: vi.fn(async (_path: string, _body: object): Promise<unknown> => ({
      segmentation: record(9, 'New'),
    })),
    put: vi.fn(async (_path: string, _body: object) => ({})),
    delete: vi.fn(async (_path: string, _query?: object) => ({})),
  };
  const showError = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      SegmentTree,
      { provide: HttpService, useValue: http },
      { provide: NoticeService, useValue: { showError } },
      { provide: FailureService, useValue: {} },
    ],
  });
  const tree = TestBed.inject(SegmentTree);
  await tree.load();
  // Looks only among the rows shown now, so a test must first step to the level that holds the
  // name.
  const row = (name: string) => tree.segmentations().find((segment) => segment.name() === name)!;
  const names = () => tree.segmentations().map((segment) => segment.name());
  return { tree, http, showError, row, names, a: row('A') };
}

describe('SegmentTree', () => {
  it('keeps what is created below a found segment, also when the answer comes after the step back', async () => {
    const { tree, http, row, names, a } = await setUp();
    tree.stepDown(a);
    http.get.mockResolvedValueOnce({ data: [B] });
    tree.textFilter.set('b & c');
    await tree.search();
    expect(http.get).toHaveBeenLastCalledWith('/segmentations?q=b%20%26%20c&segmentation_parent=1');
    // The search shows one row, while the count still takes in C, which it hides.
    expect([names(), tree.count()]).toEqual([['b'], 2]);

    tree.stepDown(row('b'));
    // Not awaited, so that the step back comes before the answer. The path is taken when create is
    // called and still ends in b.
    const creation = tree.create(new SegmentTexts());
    tree.stepBack();
    await creation;
    expect(http.post.mock.lastCall?.[1]).toMatchObject({
      segmentation_parent: 2,
      root_parent: 1,
      idsUserRemove: [7, 8],
    });
    expect(names()).toEqual(['b', 'C']);
    // The new segment is on level 3: level2 of A stays 2, and level3 goes from 2 to 3 on both
    // ancestors.
    expect([a.level2(), a.level3(), row('b').level3()]).toEqual([2, 3, 3]);
    tree.stepDown(row('b'));
    expect(names()).toEqual(['D', 'E', 'New']);
  });

  it('counts a deleted segment off with all below it', async () => {
    const { tree, row, names, a } = await setUp();
    tree.stepDown(a);
    await tree.delete(row('b'));
    tree.stepBack();
    // Deleting b takes 1 from level2 and its own two children from level3: 2 - 1 = 1 and 2 - 2 =
    // 0.
    expect([a.level2(), a.level3()]).toEqual([1, 0]);
    tree.stepDown(a);
    expect(names()).toEqual(['C']);
  });

  it('sorts the rows and not the tree, and drops a search that is answered on another level', async () => {
    const { tree, names, a } = await setUp();
    const search = tree.search();
    // The step clears the listing, so the late answer must not replace the rows of the new level.
    tree.stepDown(a);
    await search;
    tree.sort();
    expect(names()).toEqual(['C', 'b']);
    // Going up and down again rebuilds the rows from the children, which shows that sorting left
    // their order alone.
    tree.stepBack();
    tree.stepDown(a);
    expect(names()).toEqual(['b', 'C']);
  });

  it('sends the texts that were changed here on what a colleague has saved meanwhile', async () => {
    const { tree, http, names, a } = await setUp();
    a.name.set('Moda');
    http.get.mockResolvedValue([{ ...A, description: 'New', users: [{ id: 6 }] }, record(9, 'Z')]);
    // The update reads the tree before it sends: the name typed here stays, while the description
    // and the users come from the fresh record.
    await tree.update(a);
    const sent = { name: 'Moda', description: 'New', users: [{ id: 6 }], children: A.children };
    expect(http.put).toHaveBeenCalledWith('/segmentations/1', expect.objectContaining(sent));
    expect([names(), a.description()]).toEqual([['Moda', 'Z'], 'New']);
  });

  it('keeps what is created while a change before it reads the tree', async () => {
    const { tree, http, names, a } = await setUp();
    // The slow read leaves time for the creation to overtake the update. Since changes take turns,
    // the creation waits; otherwise the older list could drop the new segment.
    http.get.mockImplementation(() => wait(5).then(() => [A]));
    await Promise.all([tree.update(a), tree.create(new SegmentTexts())]);
    expect(names()).toEqual(['A', 'New']);
  });

  it('changes the users of all below a segment, and saves none after a failed removal', async () => {
    const { tree, http, showError, a } = await setUp();
    const idsOf = (segment: Segment) => segment.users()?.map(({ id }) => id);
    // The first answer is read before the users are saved, the failing one by the renewal after
    // it.
    http.get
      .mockResolvedValueOnce([{ ...A, users: [{ id: 7 }, { id: 10 }] }])
      .mockRejectedValueOnce(new Error());
    // From 7 and 8 to 8 and 9 means that 7 leaves and 9 joins. User 8 is in both lists, so it is
    // not put back on A, where the fresh record no longer has it.
    await tree.changeUsers(a, [{ id: 8 }, { id: 9 }], a.users());
    const asked = { id_current: 1, ids_segmentation: '4,5,2,3,1' };
    expect(http.delete).toHaveBeenCalledWith('/segmentations_users', { ...asked, ids_user: '7' });
    expect(http.post).toHaveBeenCalledWith('/segmentations_users', { ...asked, ids_user: '9' });
    expect(a.subtree().map(idsOf)).toEqual([
      [8, 9],
      [6, 9],
      [8, 9],
      [8, 9],
      [10, 9],
    ]);

    http.get.mockResolvedValue([{ ...A, users: a.users() }]);
    http.delete.mockRejectedValueOnce(new Error());
    await tree.changeUsers(a, [{ id: 8 }], a.users());
    // The one call is from the first change: the failed removal stops the second before it adds
    // user 8.
    expect(http.post).toHaveBeenCalledOnce();
    // Only the failed removal is told; the failed renewal before it stayed silent.
    expect(showError).toHaveBeenCalledOnce();
    expect(idsOf(a)).toEqual([10, 9]);
  });
});
