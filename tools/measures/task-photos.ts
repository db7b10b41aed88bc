import { draft } from '../../e2e/support/manuals.ts';
import { TaskPage } from '../../e2e/support/task-page.ts';
import type { App } from '../../e2e/support/test.ts';

const TASKS = 40;
/** The task on display and its two neighbours. */
const NEAR = 3;

/** Prints how many photos a long space loads; fails when they are more than those near the tasks shown. */
export async function measureTaskPhotos(app: App): Promise<void> {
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
  app.page.on('request', (request) => {
    const number = new URL(request.url()).searchParams.get('task');
    if (number) loaded.add(Number(number));
  });

  const tasks = new TaskPage(app);
  const photoShown = (number: number) => tasks.card.locator(`.shown img[src$="task=${number}"]`).waitFor();
  await tasks.openAsStore(manual.executions.get(network.stores[0].id)!);
  await photoShown(1);
  const atFirst = loaded.size;
  await tasks.button(`Tarefa 30 de ${TASKS}`).click();
  await photoShown(30);
  console.log(
    `Space of ${TASKS} tasks: ${atFirst} photos loaded, ${loaded.size} after a jump to the 30th (${[...loaded].join(', ')})`,
  );
  if (atFirst > NEAR || loaded.size > 2 * NEAR) throw new Error('A space loads photos that are not near');
}
