/*
 * Takes manuals through their life: saving a draft, reading, publishing, copying and removing it,
 * adding and dropping attachments, and offering recurrence models. POST /manuals both creates and
 * revises, told apart by the id in the body, and settingsOf turns the body into settings for
 * either case. The other routes on one manual look it up with findManual, which does not ask that
 * it be published, and leave the change to the manual or to what manualsOf returns.
 */
import dayjs from 'dayjs';
import type { RecurrenceModel } from '../../../src/interfaces/manuals/recurrence-model.ts';
import { is, type Read } from '../../body.ts';
import type { Settings } from '../../company/manuals/manual.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import { canRepeat, RECURRENCES } from '../../company/manuals/recurrence.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { MEGABYTE } from '../../uploads.ts';
import { findGroup } from '../stores/finders.ts';
import { AUTHORING as needs } from './authoring.ts';
import { findManual } from './finders.ts';
import { manualRecord } from './manual-record.ts';

const LARGEST_ATTACHMENT = 20 * MEGABYTE;

const RECIPIENTS = is.optional(is.list(is.record({ id: is.number })));

const DRAFT = {
  id: is.optional(is.number),
  manualName: is.text,
  dtStart: is.dateTime,
  dtEnd: is.dateTime,
  dtStoreEnd: is.optional(is.dateTime),
  resource: is.optional(is.text),
  orientation: is.optional(is.text),
  send_limit: is.optional(is.number),
  block_dt_end: is.optional(is.flag),
  not_apply: is.optional(is.flag),
  disabled_access_gallery: is.optional(is.flag),
  recurrenceId: is.optional(is.number),
  groups: RECIPIENTS,
  stores: RECIPIENTS,
};

/** A manual as a whole, from its first draft to its publication, copy or deletion. */
export default function draftEndpoints(router: Router): void {
  router.on('POST /manuals', { needs, body: DRAFT }, (call) => {
    const { network, user, body } = call;
    const manuals = manualsOf(network);
    if (body.id === null) {
      // AUTHORING also names edit_manual, so creating asks for create_manual by itself here.
      if (!user.permissions.includes('create_manual')) throw new Refusal(403, 'Você não pode criar manuais');
      // The defaults come first so that whatever settingsOf brings replaces them. A new manual
      // thus has these three settings even when the draft names no cover or recipients.
      const settings = { cover: null, groups: [], stores: [], ...settingsOf(call, body) };
      return { data: manualRecord(manuals.create(user, settings), call) };
    }
    const manual = manuals.find(body.id);
    manuals.revise(manual, settingsOf(call, body));
    return { data: manualRecord(manual, call) };
  });

  router.on('GET /manuals/:id', { needs }, (call) => ({
    data: manualRecord(findManual(call, call.params.id), call),
  }));

  router.on('PUT /manuals/:id/publish', { needs: 'publish_manual' }, (call) => {
    manualsOf(call.network).publish(findManual(call, call.params.id));
    return { data: true };
  });

  router.on('GET /manuals/:id/clone', { needs: 'create_manual' }, (call) => {
    const copy = manualsOf(call.network).duplicate(findManual(call, call.params.id), call.user);
    return { data: manualRecord(copy, call) };
  });

  router.on('DELETE /manuals/:id', { needs: 'remove_manual' }, (call) => {
    manualsOf(call.network).remove(findManual(call, call.params.id));
    return { data: true };
  });

  router.on(
    'POST /manuals/:id/attach',
    { needs, body: { resource: is.text, resourceName: is.text } },
    (call) => {
      const { world, params, body } = call;
      const manual = findManual(call, params.id);
      // The file is stored first because the attachment is built from the result; the name the
      // user sent then replaces any name in it.
      const file = world.uploads.keep(body.resource, LARGEST_ATTACHMENT, body.resourceName);
      const { id, name } = manual.attach({ ...file, name: body.resourceName });
      return { data: { id, resourceDisplay: name } };
    },
  );

  router.on('DELETE /manuals/:id/attach/:attachmentId', { needs }, (call) => {
    const manual = findManual(call, call.params.id);
    // The attachment is sought in this manual only, so the id of another manual's attachment is
    // refused.
    manual.detach(findById(manual.attachments, call.params.attachmentId, 'Anexo não encontrado'));
    return { data: true };
  });

  router.on('GET /manuals/recurrence/models', { needs }, ({ query, user }) => {
    const [start, lastDay] = ['startDate', 'endDate'].map((name) => is.dateTime(query.get(name), name));
    // The hours are not told, so both days count whole: a model that is offered is never refused on saving.
    const end = `${lastDay.slice(0, 10)} 23:59:59`;
    // Day 0 is Sunday in dayjs. The weekday is set within the current week just to format its
    // name, so 1 gives the word for Monday in the user's language, or in pt-br when none is set.
    const nameOf = (weekday: number) =>
      dayjs()
        .locale(user.language ?? 'pt-br')
        .day(weekday)
        .format('dddd');
    const data = RECURRENCES.map((recurrence): RecurrenceModel => {
      // A model without weekdays of its own takes those of the chosen dates: a start on Monday and
      // an end on Friday give 1 and 5.
      const { id, name, weekdays = [dayjs(start).day(), dayjs(end).day()] } = recurrence;
      const [startWeek, endWeek] = weekdays.map(nameOf);
      // A model that cannot repeat over this span stays in the list, marked as disabled.
      return { id, name, startWeek, endWeek, disabled: !canRepeat(recurrence, { start, end }) };
    });
    return { data };
  });
}

/** Cover and recipients stay as they are unless the draft brings them. */
function settingsOf(caller: Caller, draft: Read<typeof DRAFT>) {
  const { world, stores } = caller.network;
  // An absent optional field arrives as null. The plain keys are in each result, so a revision
  // without an orientation brings an empty one. The three spreads add their key only when the
  // draft has it: null adds nothing, while an empty list of groups does add the key and so stands
  // for no groups. A send limit of 0 becomes null, because || treats 0 as absent, and the stores'
  // deadline falls back to the manual's end.
  return {
    name: draft.manualName.trim(),
    start: draft.dtStart,
    end: draft.dtEnd,
    storeEnd: draft.dtStoreEnd ?? draft.dtEnd,
    orientation: draft.orientation ?? '',
    sendLimit: draft.send_limit || null,
    blocksAfterEnd: draft.block_dt_end ?? false,
    allowsNotApplicable: draft.not_apply ?? false,
    cameraOnly: draft.disabled_access_gallery ?? false,
    recurrenceId: draft.recurrenceId,
    ...(draft.groups && { groups: draft.groups.map(({ id }) => findGroup(caller, id)) }),
    ...(draft.stores && {
      stores: draft.stores.map(({ id }) => findById(stores, id, 'Loja não encontrada')),
    }),
    ...(draft.resource !== null && { cover: world.uploads.keepPicture(draft.resource).url }),
  } satisfies Partial<Settings>;
}
