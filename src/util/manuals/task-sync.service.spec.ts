/*
 * Runs TaskSyncService against records in memory that a save really changes, so a later read
 * returns the saved words. Both cases turn on the order of answers: a read that saves overtake,
 * and an upload that the server has stored before the page knows its id.
 */
import { TestBed } from '@angular/core/testing';
import type { ResourceChange } from '@/interfaces/manuals/manual-resource';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { FileService } from '@/util/file/file.service';
import { SpacePhotoEntry } from './photo-entries';
import { SpaceEntry } from './space-entry';
import { TaskSyncService } from './task-sync.service';

describe('TaskSyncService', () => {
  /** A space with two tasks on the server, both of which have been written on here. */
  function begin() {
    const server = [1, 2].map((id) => ({ id, order: id, image: `${id}.jpg`, orientation: 'Antes' }));
    // Each read answers with a copy, as a later save would otherwise alter an answer already
    // given.
    const manuals = {
      getDetailsPhotosInManual: async () => ({ data: [] }),
      getPhotosInManual: vi.fn(async () => ({ data: structuredClone(server) })),
      updateMainPhoto: async (_manual: number, _space: number, { id, orientation }: ResourceChange) => {
        const task = server.find((one) => one.id === id)!;
        task.orientation = orientation;
        return { data: task };
      },
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: ManualsCreateService, useValue: manuals },
        { provide: FileService, useValue: {} },
      ],
    });
    const space = new SpaceEntry({ id: 3, spaceName: 'Vitrine' });
    space.photos.set(server.map((task) => new SpacePhotoEntry(task)));
    // Differs from the stored 'Antes', which makes both tasks unsent.
    for (const { orientation } of space.photos()) orientation.set('Um\ndois');
    return { server, manuals, space, place: { manualId: 7, space }, sync: TestBed.inject(TaskSyncService) };
  }

  it('lets no answer from before a save bring back the former words', async () => {
    const { server, manuals, space, place, sync } = begin();
    const late = Promise.withResolvers<void>();
    const overtaken = { data: structuredClone(server) };
    // Only the next call gets the held answer, so the read has to start before the save.
    manuals.getPhotosInManual.mockImplementationOnce(() => late.promise.then(() => overtaken));
    const reading = sync.read(place);
    await sync.settle(place);
    // The two saves have raised the count of changes from 0 to 2, so this answer is dropped and
    // the question asked again.
    late.resolve();
    await reading;
    expect(server.map(({ orientation }) => orientation)).toEqual(['Um<br>dois', 'Um<br>dois']);
    expect(space.photos().map(({ orientation }) => orientation())).toEqual(['Um\ndois', 'Um\ndois']);
    expect(space.isUnsent()).toBe(false);
  });

  it('does not show an upload twice while its answer is on its way and another task is saved', async () => {
    const { server, space, place, sync } = begin();
    const upload = new SpacePhotoEntry({ image: 'data:image/jpeg;base64,' });
    space.photos.update((photos) => [...photos, upload]);
    server.push({ id: 9, order: 9, image: '9.jpg', orientation: '' });
    await sync.settle(place);
    // Saving reads the tasks first but follows only the record with the task's own id. Record 9 is
    // therefore not added beside the upload, which would make four.
    expect(space.photos()).toHaveLength(3);
  });
});
