/*
 * Lets an author keep the tasks of a manual's space and the detail photos of a task. Adding,
 * removing and reordering go through manual.edit, while a new picture or text is set on the task
 * or detail itself. Pictures arrive as text and pass through world.uploads.keepPicture, whose
 * result is what the task or detail holds. Routes with the full path walk from manual to space to
 * task; the shorter ones search for the owner by the last id alone.
 */
import type { AuthoredResource } from '../../../src/interfaces/manuals/manual-resource.ts';
import type { ResourceDetail } from '../../../src/interfaces/manuals/resource-detail.ts';
import { withBreakTags } from '../../../src/util/markup/line-breaks.ts';
import { is } from '../../body.ts';
import { now } from '../../company/dates.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import type { Detail, ManualSpace, Task } from '../../company/manuals/outline.ts';
import { findById } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { AUTHORING as needs } from './authoring.ts';
import { findManualSpace, findTask } from './finders.ts';

/**
 * For fields that a request may leave out. The handlers test such a picture field before they
 * replace anything.
 */
const text = is.optional(is.text);
const index = is.optional(is.number);
/** Some requests bring the instructions as they were typed; all are kept as markup. */
const WORDS = { orientation: text, summaryText: text, metadata: text };
const NO_DETAIL = 'Foto de detalhe não encontrada';

/** The tasks of a manual's space as their author has them, and their detail photos. */
export default function taskEndpoints(router: Router): void {
  router.on('GET /manuals/:id/space/:spaceId/resources', { needs }, (call) => {
    const { space } = findManualSpace(call, call.params.id, call.params.spaceId);
    return { data: space.tasks.map((task) => taskRecord(task, space)) };
  });

  router.on(
    'POST /manuals/:id/space/:spaceId/resources',
    { needs, body: { ...WORDS, resource: is.text, index } },
    (call) => {
      const { world, params, body } = call;
      const { manual, space } = findManualSpace(call, params.id, params.spaceId);
      // Only the orientation has its line breaks converted here; the summary text and the metadata
      // are kept as they were sent.
      const content = {
        picture: world.uploads.keepPicture(body.resource),
        orientation: withBreakTags(body.orientation),
        summaryText: body.summaryText,
        metadata: body.metadata,
        createdAt: now(),
      };
      // The record has to wait until the task is in the space: its order comes from indexOf plus
      // 1, which would be 0 for a task not yet there.
      const task = manual.edit((outline) => outline.addTask(space, content, body.index));
      return { data: taskRecord(task, space) };
    },
  );

  router.on(
    'PUT /manuals/:id/space/:spaceId/resources/:taskId',
    { needs, body: { ...WORDS, resource: text } },
    (call) => {
      const { world, params, body } = call;
      const { space, task } = findTaskIn(call, params);
      // An empty or missing picture keeps the present one, whereas the orientation is written with
      // each request.
      if (body.resource) task.picture = world.uploads.keepPicture(body.resource);
      task.orientation = withBreakTags(body.orientation);
      // A card's text comes with its layout, also when it has been erased.
      if (body.metadata) Object.assign(task, { summaryText: body.summaryText, metadata: body.metadata });
      return { data: taskRecord(task, space) };
    },
  );

  router.on('DELETE /manuals/space/resources/:taskId', { needs }, (call) => {
    // The path names only the task, so findTask also supplies the manual whose edit is needed.
    const { manual, task } = findTask(call, call.params.taskId);
    manual.edit((outline) => outline.removeTask(task));
    return { data: true };
  });

  router.on(
    'PUT /manuals/:id/space/:spaceId/resourcesReorder/reorder',
    // The wizard also lists tasks whose upload has not succeeded, without an id.
    { needs, body: { medias: is.list(is.optional(is.number)) } },
    (call) => {
      const { manual, space } = findManualSpace(call, call.params.id, call.params.spaceId);
      // Entries without an id arrive as null and are dropped before the outline sees the list: [7,
      // null, 9] becomes [7, 9].
      const ids = call.body.medias.filter((id) => id !== null);
      manual.edit((outline) => outline.reorderTasks(space, ids));
      return { data: true };
    },
  );

  router.on('GET /resourcedetail/space/resources/:taskId/details', { needs }, (call) => ({
    data: findTask(call, call.params.taskId).task.details.map(detailRecord),
  }));

  router.on(
    'POST /resourcedetail/:id/space/:spaceId/resources/:taskId/details',
    { needs, body: { resource: is.text, index } },
    (call) => {
      const { world, params, body } = call;
      const { manual, task } = findTaskIn(call, params);
      // The picture is kept first, because addDetail takes the kept picture and not the text from
      // the request. The caption starts empty and is set by the PUT route.
      const picture = world.uploads.keepPicture(body.resource);
      return {
        data: detailRecord(manual.edit((outline) => outline.addDetail(task, picture, '', body.index))),
      };
    },
  );

  router.on(
    'PUT /resourcedetail/:id/space/:spaceId/resources/:taskId/details/:detailId',
    { needs, body: { resource: text, orientation: text } },
    (call) => {
      const { world, params, body } = call;
      // The search covers this task's details only, so a detail of another task is not found. A
      // request then changes either the picture or the caption: when a picture is sent, an
      // orientation beside it is ignored.
      const detail = findById(findTaskIn(call, params).task.details, params.detailId, NO_DETAIL);
      // A new picture comes with an empty caption, which is not meant.
      if (body.resource) detail.picture = world.uploads.keepPicture(body.resource);
      else detail.caption = withBreakTags(body.orientation);
      return { data: detailRecord(detail) };
    },
  );

  router.on('DELETE /resourcedetail/space/resources/details/:detailId', { needs }, ({ network, params }) => {
    // Only the detail's id is known, so the details of all manuals are flattened into entries that
    // keep their owners. Removal needs them both: the manual for edit and the task for
    // removeDetail.
    const details = manualsOf(network).all.flatMap((manual) =>
      manual.outline.spaces
        .flatMap(({ tasks }) => tasks)
        .flatMap((task) => task.details.map((detail) => ({ id: detail.id, manual, task, detail }))),
    );
    const { manual, task, detail } = findById(details, params.detailId, NO_DETAIL);
    manual.edit((outline) => outline.removeDetail(task, detail));
    return { data: true };
  });
}

/**
 * Looks for the task among those of the named space, so a task id that belongs to another space is
 * refused even if it exists.
 */
function findTaskIn(
  caller: Caller,
  { id, spaceId, taskId }: Readonly<Record<'id' | 'spaceId' | 'taskId', string>>,
): { manual: Manual; space: ManualSpace; task: Task } {
  const { manual, space } = findManualSpace(caller, id, spaceId);
  return { manual, space, task: findById(space.tasks, taskId, 'Tarefa não encontrada') };
}

/**
 * The order is worked out from the task's present place in the space, so the record is right only
 * for the moment it is built.
 */
function taskRecord(task: Task, { tasks }: ManualSpace): AuthoredResource {
  const { id, picture, orientation, summaryText, metadata } = task;
  return { id, order: tasks.indexOf(task) + 1, image: picture.url, orientation, summaryText, metadata };
}

/**
 * The caption goes out as orientation, the same name under which the PUT route takes it in.
 */
function detailRecord({ id, picture, caption }: Detail): ResourceDetail {
  return { id, image: picture.url, orientation: caption };
}
