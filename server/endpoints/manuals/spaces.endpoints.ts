/*
 * Serves the author's work on a manual's outline: its spaces, their order and groups, and the
 * dynamic executions that join several spaces. Handlers look up the objects they need first and
 * then make the change inside manual.edit, whose callback gets the outline and whose result comes
 * back to the handler. The routes that change or remove a dynamic execution carry no manual id, so
 * its manual is found by searching the whole network.
 */
import type { SpaceGroup, SpaceInManual } from '../../../src/interfaces/manuals/manual-space.ts';
import { is } from '../../body.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import type { DynamicExecution } from '../../company/manuals/outline.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { findGroup } from '../stores/finders.ts';
import { AUTHORING as needs } from './authoring.ts';
import { findCatalogueSpace, findManual, findManualSpace } from './finders.ts';
import { dynamicRecord } from './manual-record.ts';

/**
 * Named like the body field it checks, so that the routes can put it into their body description
 * in shorthand.
 */
const spaces = is.list(is.number);

/** The spaces of a manual with their order and groups, and its dynamic executions. */
export default function spaceEndpoints(router: Router): void {
  router.on('GET /manuals/:id/spaces', { needs }, (call) => {
    const { outline } = findManual(call, call.params.id);
    // The order is the place in the outline counted from 1. A space outside the dynamic executions
    // gets null for both dynamic fields.
    const data = outline.spaces.map((held, place): SpaceInManual => {
      const dynamic = outline.dynamicOf(held);
      return {
        id: held.space.id,
        order: place + 1,
        manualDynamicSpaceId: dynamic?.id ?? null,
        manualDynamicSpaceName: dynamic?.name ?? null,
      };
    });
    return { data };
  });

  router.on('PUT /manuals/:id/spaces', { needs, body: { spaces } }, (call) =>
    addSpaces(call, call.params.id, call.body.spaces),
  );

  // The id comes from the path as text, which is why addSpaces takes strings as well as numbers.
  router.on('PUT /manuals/:id/space/:spaceId', { needs }, (call) =>
    addSpaces(call, call.params.id, [call.params.spaceId]),
  );

  router.on('PUT /manuals/:id/spaces/reorder', { needs, body: { spaces } }, (call) => {
    findManual(call, call.params.id).edit((outline) => outline.reorderSpaces(call.body.spaces));
    return { data: true };
  });

  router.on('DELETE /manuals/:id/space/:spaceId', { needs }, (call) => {
    const { manual, space } = findManualSpace(call, call.params.id, call.params.spaceId);
    // The answer carries the id of what removeSpace hands back, or an empty string when it hands
    // back nothing.
    return { data: { dynamic: manual.edit((outline) => outline.removeSpace(space))?.id ?? '' } };
  });

  router.on('GET /manuals/:id/space/:spaceId/groups', { needs }, (call) => {
    const { manual, space } = findManualSpace(call, call.params.id, call.params.spaceId);
    // A space without groups of its own goes by the groups of the manual.
    const groups = space.groups.length ? space.groups : manual.settings.groups;
    return { data: groups.map(({ id, name }): SpaceGroup => ({ id, groupName: name })) };
  });

  router.on('PUT /manuals/:id/space/:spaceId/groups', { needs, body: { groups: is.ids } }, (call) => {
    const { manual, space } = findManualSpace(call, call.params.id, call.params.spaceId);
    // Lookup and refusal come before the edit, so a refused request leaves the space as it was. An
    // empty choice cannot be kept, because the route above reads it as the manual's own groups.
    const groups = [...call.body.groups].map((id) => findGroup(call, id));
    if (!groups.length) throw new Refusal(406, 'Escolha ao menos um grupo para o espaço');
    // The outline is not needed here, but the assignment still runs inside edit so that the manual
    // takes part in the change as it does in the others.
    manual.edit(() => (space.groups = groups));
    return { data: true };
  });

  router.on(
    'POST /dynamicspaces',
    { needs, body: { manualId: is.number, name: is.text, spaces } },
    (call) => {
      const { manualId, name, spaces: ids } = call.body;
      const manual = findManual(call, manualId);
      // Members are looked up in this manual's outline, not in the catalogue, so they are spaces
      // the manual already has.
      const members = ids.map((id) => manual.outline.findSpace(id));
      return { data: dynamicRecord(manual.edit((outline) => outline.addDynamic(name, members))) };
    },
  );

  router.on('PUT /dynamicspaces/:id', { needs, body: { name: is.text, spaces } }, (call) => {
    const { manual, dynamic } = findDynamic(call, call.params.id);
    const members = call.body.spaces.map((id) => manual.outline.findSpace(id));
    // The record below is built from the same object, so it relies on changeDynamic altering that
    // object in place.
    manual.edit((outline) => outline.changeDynamic(dynamic, call.body.name, members));
    return { data: dynamicRecord(dynamic) };
  });

  router.on('DELETE /dynamicspaces/:id', { needs }, (call) => {
    const { manual, dynamic } = findDynamic(call, call.params.id);
    manual.edit((outline) => outline.removeDynamic(dynamic));
    return { data: true };
  });
}

/**
 * Finds the catalogue spaces before the manual is edited, so an id that is refused stops the
 * request with nothing added. The spaces then go in within a single edit, in the order of the
 * request.
 */
function addSpaces(caller: Caller, manualId: string, spaceIds: readonly (number | string)[]): { data: true } {
  const added = spaceIds.map((id) => findCatalogueSpace(caller, id));
  findManual(caller, manualId).edit((outline) => added.map((space) => outline.addSpace(space)));
  return { data: true };
}

function findDynamic({ network }: Caller, id: string): { manual: Manual; dynamic: DynamicExecution } {
  // The id is lifted to the top of each entry because findById searches by it. The manual travels
  // along since a change to the dynamic execution needs its edit.
  const dynamics = manualsOf(network).all.flatMap((manual) =>
    manual.outline.dynamics.map((dynamic) => ({ id: dynamic.id, manual, dynamic })),
  );
  return findById(dynamics, id, 'Execução dinâmica não encontrada');
}
