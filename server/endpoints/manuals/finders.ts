import type { Evidence } from '../../company/evaluation/evidence.ts';
import type { Execution } from '../../company/manuals/execution.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import type { ManualSpace, Task } from '../../company/manuals/outline.ts';
import { catalogueOf, type Space } from '../../company/manuals/spaces.ts';
import { findById, orRefuse } from '../../refusal.ts';
import type { Caller } from '../../router.ts';

// Each refuses with 404 what is not there, or not the caller's: a store user finds only their own store's.

type Id = number | string;

/** For head office. */
export function findManual({ network }: Caller, id: Id): Manual {
  return manualsOf(network).find(id);
}

/** One that has gone out, and for a store user to their store. */
export function findPublishedManual({ network, store }: Caller, id: Id): Manual {
  return findById(manualsOf(network).publishedFor(store), id, 'Manual não encontrado');
}

/** A space of the catalogue as a manual holds it. */
export function findManualSpace(
  caller: Caller,
  manualId: Id,
  spaceId: Id,
): { manual: Manual; space: ManualSpace } {
  const manual = findManual(caller, manualId);
  return { manual, space: manual.outline.findSpace(spaceId) };
}

export function findCatalogueSpace({ network }: Caller, id: Id): Space {
  return findById(catalogueOf(network).spaces, id, 'Espaço não encontrado');
}

export function findExecution(caller: Caller, manualId: Id, storeId: Id): Execution {
  return own(caller, manualsOf(caller.network).find(manualId).executions.get(Number(storeId)));
}

/** A store's space, also an alternative that it has not chosen. */
export function findStoreSpace(caller: Caller, id: Id): { execution: Execution; space: ManualSpace } {
  const execution = executionWith(caller, id);
  const { work } = execution;
  const space = work.offered.find((one) => work.idOf(one) === Number(id));
  return { execution, space: orRefuse(space, 'Espaço não encontrado') };
}

export function findEvidence(caller: Caller, id: Id): Evidence {
  return findById(executionWith(caller, id).work.evidences, id, 'Resposta não encontrada');
}

export function findTask({ network }: Caller, id: Id): { manual: Manual; task: Task } {
  const tasks = manualsOf(network).all.flatMap((manual) =>
    manual.outline.spaces.flatMap((space) => space.tasks.map((task) => ({ id: task.id, manual, task }))),
  );
  return findById(tasks, id, 'Tarefa não encontrada');
}

/** A task as one store has it. */
export function findStoreTask(caller: Caller, taskId: Id, storeId: Id): { execution: Execution; task: Task } {
  const execution = findExecution(caller, findTask(caller, taskId).manual.id, storeId);
  const offered = execution.work.offered.flatMap(({ tasks }) => tasks);
  return { execution, task: findById(offered, taskId, 'Esta tarefa não é desta loja') };
}

function executionWith(caller: Caller, partId: Id): Execution {
  return own(caller, manualsOf(caller.network).executionWith(Number(partId)));
}

function own({ store }: Caller, execution: Execution | undefined): Execution {
  const isAllowed = !store || execution?.store === store;
  return orRefuse(isAllowed ? execution : null, 'Loja não encontrada neste manual');
}
