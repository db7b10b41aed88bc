import { onDay } from '../../server/company/dates.ts';
import type { Evidence } from '../../server/company/evaluation/evidence.ts';
import { reasonsOf } from '../../server/company/evaluation/reasons.ts';
import {
  answerNotApplicable,
  answerWithPhoto,
  choose,
  send,
} from '../../server/company/manuals/answering.ts';
import type { Execution, StoreStatus } from '../../server/company/manuals/execution.ts';
import type { Settings } from '../../server/company/manuals/manual.ts';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { catalogueOf } from '../../server/company/manuals/spaces.ts';
import type { Network } from '../../server/company/network.ts';
import type { App } from './test.ts';

/** For two stores: a space with two tasks, and a dynamic execution of two spaces with one each. */
export function draft(network: Network, settings: Partial<Settings> = {}) {
  const manuals = manualsOf(network);
  const manual = manuals.create(network.people[0], {
    ...manuals.all[0].settings,
    start: onDay(-1, '08:00'),
    stores: network.stores.slice(0, 2),
    sendLimit: null,
    ...settings,
  });
  const { picture } = manuals.all.at(-1)!.outline.spaces[0].tasks[0];
  const task = { picture, createdAt: manual.createdAt };
  manual.edit((outline) => {
    const [first, ...alternatives] = catalogueOf(network)
      .spaces.slice(0, 3)
      .map((space) => outline.addSpace(space));
    for (const space of [first, first, ...alternatives]) outline.addTask(space, task);
    outline.addDynamic('Vitrine', alternatives);
  });
  return { manuals, manual };
}

export interface Review {
  readonly execution: Execution;
  /** Two photos in the first space, and a not-applicable answer in the second. */
  readonly answers: readonly Evidence[];
}

/** The sample store has sent its work in, and nothing is evaluated yet. */
export function sentIn({ server }: App): Review {
  const [network] = server.world.networks;
  const { manuals, manual } = draft(network);
  manuals.publish(manual);
  const execution = manual.executions.get(network.stores[0].id)!;
  const [first, second] = manual.outline.spaces;
  choose(execution, second);
  const answers = [
    ...first.tasks.map((task) => answerWithPhoto(execution, task, task.picture)),
    answerNotApplicable(execution, second.tasks[0], reasonsOf(network).notApplicable[0], ''),
  ];
  send(execution);
  return { execution, answers };
}

/** The work of the sample store "loja" in the running sample manual in which it has this status. */
export function sampleExecution(network: Network, status: StoreStatus): Execution {
  return manualsOf(network)
    .all.filter((manual) => manual.status === 'AT')
    .map(({ executions }) => executions.get(network.stores[0].id))
    .find((execution) => execution?.status === status)!;
}
