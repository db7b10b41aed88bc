/*
 * Runs clicks on a small three-level tree and compares the ids reported for each level. Every case
 * starts from preselected ids, toggles nodes in the given order and expects three lists.
 */
import type { SegmentRecord } from '@/interfaces/segments/segment-records';
import { getIdsSelected, SegmentChoice } from './segment-choice';

const record = (id: number, ...children: SegmentRecord[]) => ({
  id,
  name: `${id}`,
  description: '',
  children,
});
/**
 * Ids spell out the path: 111 lies under 11, which lies under 1, while 2 is a root without
 * children.
 */
const TREE = [record(1, record(11, record(111), record(112)), record(12)), record(2)];

describe('SegmentChoice', () => {
  it.each<[string, number[], number[], number[][]]>([
    ['a leaf takes its ancestors along', [], [111], [[1], [11], [111]]],
    ['they go with their last child', [], [111, 111], [[], [], []]],
    ['and stay while another is chosen', [], [111, 12, 111], [[1], [12], []]],
    [
      'a group takes all below it',
      [],
      [2, 1],
      [
        [1, 2],
        [11, 12],
        [111, 112],
      ],
    ],
    ['a group chosen in part is cleared', [1, 11, 111], [1], [[], [], []]],
    ['a given parent counts without its children', [1], [], [[1], [], []]],
    ['a given child does not count without its parent', [11, 111], [], [[], [], []]],
    ['until the parent is chosen through another', [11, 111], [12], [[1], [11, 12], [111]]],
  ])('%s', (_, preselected, clicks, expected) => {
    const tree = TREE.map((root) => new SegmentChoice(root, preselected));
    const nodes = tree.flatMap((root) => root.subtree());
    // Called without an argument, so a repeated id undoes its first click: 111 twice also clears
    // 11 and 1.
    for (const id of clicks) nodes.find((node) => node.id === id)!.select();
    // The lists follow the tree and not the clicks, so clicking 2 and then 1 gives [1, 2].
    expect(Object.values(getIdsSelected(tree))).toEqual(expected);
  });
});
