/*
 * Lists, creates, revises and removes the segments, which form a tree. Each change first checks
 * that the user is an administrator and then works on the segments of the caller's network.
 * Removing a segment also clears its tags, and those of the segments below it, from the manuals.
 * Answers with segments go through segmentRecord, which includes the whole branch below each.
 */
import type { SegmentRecord } from '../../../src/interfaces/segments/segment-records.ts';
import { is } from '../../body.ts';
import { checkAdministrator } from '../../company/account/users.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import { type Segment, segmentsOf, subtreeOf } from '../../company/segments/segments.ts';
import { matches } from '../../paging.ts';
import type { Router } from '../../router.ts';
import { AUTHORING } from '../manuals/authoring.ts';
import { findPeople } from './finders.ts';

/**
 * Revising takes these two texts alone, so a segment's parent and users cannot be changed by that
 * route.
 */
const TEXTS = { name: is.text, description: is.text };
const DRAFT = {
  ...TEXTS,
  segmentation_parent: is.optional(is.number),
  users: is.optional(is.list(is.record({ id: is.number }))),
};

/** The tree of segments, which administrators keep. */
export default function segmentEndpoints(router: Router): void {
  // A search finds a segment also by what lies below it.
  router.on('GET /segmentations', { needs: ['advanced_filters', ...AUTHORING] }, ({ network, query }) => {
    const segments = segmentsOf(network);
    const parentId = query.get('segmentation_parent');
    // Lists one level at a time: the children of the given parent, or the roots without one. The
    // names of a whole branch are searched together, so a root stays in the list if only a
    // grandchild matches.
    const found = (parentId ? segments.find(parentId).children : segments.roots).filter((segment) =>
      matches(query.get('q'), ...subtreeOf(segment).map(({ name }) => name)),
    );
    return { data: found.map(segmentRecord) };
  });

  router.on('POST /segmentations', { needs: 'advanced_filters', body: DRAFT }, ({ network, user, body }) => {
    checkAdministrator(user);
    const segments = segmentsOf(network);
    // Null means a new root. Any other value must lead to a segment, which is looked up before
    // anything is created.
    const parent = body.segmentation_parent === null ? null : segments.find(body.segmentation_parent);
    // The users are found before create runs, so an unknown id is refused with 404 and leaves no
    // new segment behind.
    const users = findPeople(network, body.users?.map(({ id }) => id) ?? []);
    return { segmentation: segmentRecord(segments.create(body, parent, users)) };
  });

  router.on('PUT /segmentations/:id', { needs: 'advanced_filters', body: TEXTS }, (call) => {
    checkAdministrator(call.user);
    const segments = segmentsOf(call.network);
    segments.revise(segments.find(call.params.id), call.body);
    return { data: true };
  });

  router.on('DELETE /segmentations/:id', { needs: 'advanced_filters' }, ({ network, user, params }) => {
    checkAdministrator(user);
    const segment = segmentsOf(network).find(params.id);
    // Manuals keep only the ids of segments, so these are taken out first, while the branch can
    // still be walked. Otherwise manuals would go on carrying ids of removed segments.
    for (const manual of manualsOf(network).all) {
      for (const { id } of subtreeOf(segment)) manual.segments.delete(id);
    }
    segmentsOf(network).remove(segment);
    return { data: true };
  });
}

function segmentRecord(segment: Segment): SegmentRecord {
  const { id, name, description, level, parent, children } = segment;
  const users = [...segment.users];
  // Counts the segments of one level in the branches below, without the segment itself. A root of
  // level 1 with two children that have three children each gives level2 as 2 and level3 as 6.
  const countBelow = (wanted: number) =>
    children.flatMap(subtreeOf).filter((below) => below.level === wanted).length;
  // The root_parent is the grandparent if there is one, else the parent: for a segment of level 3
  // or 2 that is its root. A root has no root_parent at all, while its segmentation_parent is
  // null.
  return {
    id,
    name,
    description,
    level,
    level2: countBelow(2),
    level3: countBelow(3),
    evaluators: users.filter(({ permissions }) => permissions.includes('evaluate_manual')).length,
    segmentation_parent: parent?.id ?? null,
    root_parent: (parent?.parent ?? parent)?.id,
    children: children.map(segmentRecord),
    users: users.map((user) => ({ id: user.id, image: user.avatar?.url ?? '' })),
    ids_users: users.map((user) => user.id),
  };
}
