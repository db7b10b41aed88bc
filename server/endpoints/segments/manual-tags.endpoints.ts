/*
 * Reads and changes the set of segment ids that each manual carries. Both changing routes first go
 * through tagsToChange, which checks the role and finds every manual, and only then touch the
 * sets.
 */
import { RolesEnum } from '../../../src/Enums/roles.enum.ts';
import { is } from '../../body.ts';
import { segmentsOf } from '../../company/segments/segments.ts';
import { Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { AUTHORING } from '../manuals/authoring.ts';
import { findManual } from '../manuals/finders.ts';

/** The segments with which a manual is tagged. Every author sees them; an administrator changes them. */
export default function manualTagEndpoints(router: Router): void {
  // A set would not survive as a list in JSON, so it is spread into an array.
  router.on('GET /segmentations_manuals', { needs: AUTHORING }, (call) => [
    ...findManual(call, is.number(call.query.get('ids_manual'), 'ids_manual')).segments,
  ]);

  router.on(
    'POST /segmentations_manuals',
    { needs: 'advanced_filters', body: { ids_manual: is.ids, ids_segmentation: is.ids } },
    (call) => {
      const manuals = tagsToChange(call, call.body.ids_manual);
      // The segment ids are looked up before they are added. Adding a tag that is already there
      // changes nothing.
      for (const { id } of segmentsOf(call.network).findAll(call.body.ids_segmentation)) {
        for (const tags of manuals) tags.add(id);
      }
      return { data: true };
    },
  );

  router.on('DELETE /segmentations_manuals', { needs: 'advanced_filters' }, (call) => {
    const [manuals, segments] = ['ids_manual', 'ids_segmentation'].map((name) =>
      is.ids(call.query.get(name), name),
    );
    // Here the segment ids are not looked up: deleting one that a manual does not carry has no
    // effect.
    for (const tags of tagsToChange(call, manuals)) for (const id of segments) tags.delete(id);
    return { data: true };
  });
}

/**
 * Returns the manuals' own sets, not copies, so what the routes add or delete takes effect on the
 * manuals directly.
 */
function tagsToChange(caller: Caller, manualIds: ReadonlySet<number>): Set<number>[] {
  if (caller.user.roleParent !== RolesEnum.ADM)
    throw new Refusal(403, 'Só administradores segmentam manuais');
  return [...manualIds].map((id) => findManual(caller, id).segments);
}
