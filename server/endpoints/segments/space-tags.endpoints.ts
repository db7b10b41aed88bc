/*
 * Reads and changes which segments a space is tagged with. The tags are kept on the segment's
 * side, as a set of space ids, so reading goes through all segments and changing edits the sets of
 * the segments asked for.
 */
import { is, type Read } from '../../body.ts';
import { segmentsOf } from '../../company/segments/segments.ts';
import type { Caller, Router } from '../../router.ts';
import { AUTHORING } from '../manuals/authoring.ts';
import { findCatalogueSpace } from '../manuals/finders.ts';

const TAGS = { ids_spaces: is.ids, ids_segmentation: is.ids };

/** The segments with which a space of the catalogue is tagged. */
export default function spaceTagEndpoints(router: Router): void {
  router.on('GET /segmentations_spaces', { needs: AUTHORING }, (call) => {
    const space = findCatalogueSpace(call, is.number(call.query.get('ids_spaces'), 'ids_spaces'));
    // Each segment gives its id or an empty list, so flatMap filters and maps in one pass.
    return segmentsOf(call.network).all.flatMap(({ id, spaces }) => (spaces.has(space.id) ? [id] : []));
  });

  router.on('POST /segmentations_spaces', { needs: AUTHORING, body: TAGS }, (call) =>
    changeTags(call, call.body, 'add'),
  );

  // The ids come in the query here, so it is made into a record and checked against the same shape
  // as the body of the POST.
  router.on('DELETE /segmentations_spaces', { needs: AUTHORING }, (call) =>
    changeTags(call, is.record(TAGS)(Object.fromEntries(call.query), 'query'), 'delete'),
  );
}

function changeTags(caller: Caller, asked: Read<typeof TAGS>, change: 'add' | 'delete') {
  // All spaces are looked up before the first set is changed.
  const tagged = [...asked.ids_spaces].map((id) => findCatalogueSpace(caller, id));
  for (const { spaces } of segmentsOf(caller.network).findAll(asked.ids_segmentation)) {
    // The change is the name of the set method to call, add or delete. Repeating either one
    // changes nothing.
    for (const { id } of tagged) spaces[change](id);
  }
  return { data: true };
}
