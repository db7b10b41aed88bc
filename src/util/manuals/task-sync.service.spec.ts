import { TestBed } from '@angular/core/testing';
import type { ResourceChange } from '@/interfaces/manuals/manual-resource';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { FileService } from '@/util/file/file.service';
import { SpacePhotoEntry } from './photo-entries';
import { SpaceEntry } from './space-entry';
import { TaskSyncService } from './task-sync.service';

describe('TaskSyncService', () => {
  it('lets no answer from before a save bring back the former words', async () => {
    const server = [1, 2].map((id) => ({ id, order: id, image: `${id}.jpg`, orientation: 'Antes' }));
    const late = Promise.withResolvers<void>();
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
    const tasks = server.map((task) => new SpacePhotoEntry(task));
    space.photos.set(tasks);
    for (const { orientation } of tasks) orientation.set('Um\ndois');

    // The second question is answered at once, and its answer comes when the first task has been saved.
    const overtaken = { data: structuredClone(server) };
    manuals.getPhotosInManual
      .mockImplementationOnce(async () => ({ data: structuredClone(server) }))
      .mockImplementationOnce(() => late.promise.then(() => overtaken));
    const settling = TestBed.inject(TaskSyncService).settle({ manualId: 7, space });
    await vi.waitFor(() => expect(server[0].orientation).toBe('Um<br>dois'));
    late.resolve();
    await settling;
    expect(server.map(({ orientation }) => orientation)).toEqual(['Um<br>dois', 'Um<br>dois']);
    expect(tasks.map(({ orientation }) => orientation())).toEqual(['Um\ndois', 'Um\ndois']);
    expect(space.isUnsent()).toBe(false);
  });
});
