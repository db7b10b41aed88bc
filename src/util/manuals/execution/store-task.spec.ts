/*
 * Checks how StoreTask adds up unread comments across threads, and how it merges an answer that
 * arrives twice.
 */
import type { Evidence } from '@/interfaces/manuals/evidence';
import type { ManualResource } from '@/interfaces/manuals/manual-resource';
import { StoreTask } from './store-task';

describe('StoreTask', () => {
  it('counts what is unread in its own thread and in those of its answers apart', () => {
    const [newest, oldest] = [
      { id: 2, unreadComments: 3 },
      { id: 1, unreadComments: 4 },
    ] as Evidence[];
    const resource: Partial<ManualResource> = { evidences: [newest, oldest], unreadComments: 5 };
    const task = new StoreTask(resource as ManualResource, 1);
    // 3 and 4 from the answers and 5 from the task's own thread.
    expect(task.unreadComments()).toBe(12);

    task.followOwnThread({ lastComment: null, qtd: 5, qtdUnread: 0 });
    expect(task.unreadComments()).toBe(7);
    task.followThread(1, { lastComment: null, qtd: 4, qtdUnread: 1 });
    // The older answer falls from 4 to 1, which leaves 3 + 1 + 0; removing the newest then takes
    // its 3 away.
    expect(task.unreadComments()).toBe(4);
    task.remove(newest);
    expect(task.unreadComments()).toBe(1);
  });

  it('shows an answer once that was read before the server has confirmed it', () => {
    const task = new StoreTask({ evidences: [] as readonly Evidence[] } as ManualResource, 1);
    const [former, sent] = [{ id: 1 }, { id: 2 }] as Evidence[];
    task.follow({ evidences: [sent, former] } as unknown as ManualResource);
    // The answer is already in the list, so add drops the entry with its id before putting it in
    // front.
    task.add(sent);
    expect(task.evidences()).toEqual([sent, former]);
  });
});
