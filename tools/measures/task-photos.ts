/*
 * Counts the photos that a space of many tasks requests, first on opening and then after a jump
 * far ahead. Each task's picture gets an address of its own, by which the request listener tells
 * them apart.
 */
import { draft } from '../../e2e/support/manuals.ts';
import { TaskPage } from '../../e2e/support/task-page.ts';
import { PHONE } from '../../e2e/support/test.ts';
import type { Bench } from './support/bench.ts';

const TASKS = 40;
/** The task on display and its two neighbours. */
const NEAR = 3;

/** A long space loads only the photos near the tasks that were shown. */
export default async function measureTaskPhotos(bench: Bench): Promise<void> {
  const app = await bench.newWindow(PHONE);
  const [network] = app.server.world.networks;
  const { manuals, manual } = draft(network);
  manual.edit((outline) => {
    const [space] = outline.spaces;
    const [{ picture, createdAt }] = space.tasks;
    space.tasks = [];
    for (let number = 1; number <= TASKS; number++) {
      outline.addTask(space, { picture: { ...picture, url: `${picture.url}?task=${number}` }, createdAt });
    }
  });
  manuals.publish(manual);
  const loaded = new Set<number>();
  // Listens before the space opens, so that the first photos count. The set takes a photo asked
  // for twice as one.
  app.page.on('request', (request) => {
    const number = new URL(request.url()).searchParams.get('task');
    if (number) loaded.add(Number(number));
  });

  const tasks = new TaskPage(app);
  // The address has to end in the number, so 3 does not match task 30.
  const photoShown = (number: number) => tasks.card.locator(`.shown img[src$="task=${number}"]`).waitFor();
  await tasks.openAsStore(manual.executions.get(network.stores[0].id)!);
  await photoShown(1);
  bench.report(`Loaded by a space of ${TASKS} tasks`, loaded.size, 'photos', { atMost: NEAR });
  await tasks.button(`Tarefa 30 de ${TASKS}`).click();
  await photoShown(30);
  // The set is not emptied in between: 3 photos from the start and 3 around the 30th make 6.
  bench.report('Loaded after a jump to its 30th', loaded.size, 'photos', { atMost: 2 * NEAR });
}
