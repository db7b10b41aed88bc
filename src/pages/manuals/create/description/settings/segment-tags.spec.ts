/*
 * Checks which requests the tags of a manual cause, and what the list shows afterwards, against a
 * small server held in memory. `setUp` builds the tags with that server and a mocked dialog, and
 * `stored` adds a manual whose tags have been read. The tests then choose tags, flip the switch or
 * let a request fail, and compare the request log, the server's set or the list.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Manual } from '@/interfaces/manuals/manual';
import { SegmentationService } from '@/providers/segments/segmentation.service';
import { SessionService } from '@/providers/session/session.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { EditedManual } from '../../edited-manual';
import { SegmentTags } from './segment-tags';

function setUp(id: number | null, stored: readonly number[]) {
  const manualId = signal(id);
  const requests: string[] = [];
  // What the server has. Tests change it directly to play a colleague.
  const held = new Set(stored);
  // The verb serves twice, as the prefix in the log and as the name of the Set method that applies
  // the change.
  const change = (verb: 'add' | 'delete') =>
    vi.fn(async (manual: number, ids: number[]) => {
      requests.push(`${verb} ${manual}: ${ids}`);
      for (const one of ids) held[verb](one);
    });
  const server = {
    listSegmentationManual: async () => [...held],
    saveSegmentationManual: change('add'),
    deleteSegmentationManual: change('delete'),
  };
  const openDialog = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: SegmentationService, useValue: server },
      { provide: NavigationService, useValue: { openDialog } },
      { provide: SessionService, useValue: { user: () => ({ roleParent: 'ADM' }) } },
    ],
  });
  const tags = TestBed.runInInjectionContext(() => new SegmentTags({ manualId } as EditedManual));
  // Queues one dialog result and opens the dialog. Without a queued result the mock returns
  // undefined, which counts as cancelled.
  const choose = (level1: number[], level2: number[] = []) => {
    openDialog.mockResolvedValueOnce({ segmentations: { level1, level2, level3: [] } });
    return tags.openModalSegmentation();
  };
  return { tags, choose, manualId, requests, server, held };
}

async function stored() {
  const all = setUp(7, [1, 2, 3]);
  all.tags.fill({ id: 7, segmentation: true } as Manual);
  // `fill` does not return its load, so the list has to be awaited here.
  await vi.waitFor(() => expect(all.tags.segmentationList()).toEqual([1, 2, 3]));
  return all;
}

describe('SegmentTags', () => {
  it('keeps the tags of a new manual until it exists', async () => {
    const { tags, choose, manualId, requests } = setUp(null, []);
    await choose([1], [4]);
    expect(requests).toEqual([]);
    manualId.set(9);
    await tags.sendKept();
    expect(requests).toEqual(['add 9: 1,4']);
  });

  it('removes what was deselected, also after the switch was off', async () => {
    const { tags, choose, requests } = await stored();
    await choose([1], [3]);
    tags.changeToggleSegmentation(false);
    await choose([5]);
    // The second choice compares with what the server then has, 1 and 3: 5 is added first, then
    // both are deleted.
    expect(requests).toEqual(['add 7: 1,3', 'delete 7: 2', 'add 7: 5', 'delete 7: 1,3']);
  });

  it('removes all tags with the save that follows the switch, unless it is on again', async () => {
    const { tags, requests } = await stored();
    tags.changeToggleSegmentation(false);
    // Switching on opens the dialog too; it yields nothing here, so the list stays.
    tags.changeToggleSegmentation(true);
    await tags.removeSwitchedOff(7);
    expect(requests).toEqual([]);
    tags.changeToggleSegmentation(false);
    await tags.removeSwitchedOff(7);
    // The first call has reset the switched-off mark, so this one sends nothing.
    await tags.removeSwitchedOff(7);
    expect(requests).toEqual(['delete 7: 1,2,3']);
  });

  it('keeps the tags that a colleague has added or removed meanwhile', async () => {
    const { tags, choose, held } = await stored();
    held.delete(1);
    held.add(8);
    // The list was 1, 2, 3 and the server now has 2, 3, 8. The user drops 3 and adds 5; the
    // colleague's removal of 1 and addition of 8 are merged in, so only 3 is deleted.
    await choose([1, 2], [5]);
    expect([...held].sort()).toEqual([2, 5, 8]);
    expect(tags.segmentationList()).toEqual([2, 8, 5]);
  });

  it('shows what the server has after a failure, which is never nothing', async () => {
    const { tags, choose, server } = await stored();
    server.saveSegmentationManual.mockRejectedValueOnce(new Error());
    await choose([4]);
    expect(tags.segmentationList()).toEqual([1, 2, 3]);
    // Now the adding of 4 succeeds and only the deletion of 1, 2, 3 fails, so the reread list has
    // all four.
    server.deleteSegmentationManual.mockRejectedValueOnce(new Error());
    await choose([4]);
    expect(tags.segmentationList()).toEqual([1, 2, 3, 4]);
  });
});
