/*
 * Lets a store answer the tasks of a manual, with a photo or as not applicable, and lets head
 * office evaluate, undo, draw on and rate those answers. Each handler finds its evidence or store
 * task first, passes it to a function that changes it in place, and usually returns the record
 * built from the new state. The permission on each route separates those who execute from those
 * who evaluate.
 */
import { is } from '../../body.ts';
import { drawOn, evaluate, rate, undo } from '../../company/evaluation/evaluating.ts';
import { reasonsOf } from '../../company/evaluation/reasons.ts';
import {
  answerNotApplicable,
  answerWithPhoto,
  replacePhoto,
  withdraw,
} from '../../company/manuals/answering.ts';
import { findById } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { findEvidence, findStoreTask } from '../manuals/finders.ts';
import { evidenceRecord } from './evidence-records.ts';

const PHOTO = { resource: is.text };
const NOT_APPLICABLE = { reasons: is.list(is.number), notice: is.optional(is.text) };
/**
 * The reasons are read as a set of ids, so one that is sent twice counts once.
 */
const EVALUATION = { action: is.oneOf('AP', 'RP'), comment: is.optional(is.text), reasons: is.ids };

/** A store's answers to the tasks of a manual, and what head office makes of them. */
export default function evidenceEndpoints(router: Router): void {
  router.on('POST /evidences/:storeId/:taskId/add', { needs: 'execute_manual', body: PHOTO }, (call) => {
    // Comes before the picture is kept, so a request that the finder refuses stores no upload.
    const { execution, task } = findStoreTask(call, call.params.taskId, call.params.storeId);
    const photo = call.world.uploads.keepPicture(call.body.resource);
    return { data: evidenceRecord(answerWithPhoto(execution, task, photo), call.user) };
  });

  router.on(
    'POST /evidences/:storeId/:taskId/addNotApplyNew',
    { needs: 'execute_manual', body: NOT_APPLICABLE },
    (call) => {
      const { network, params, body, user } = call;
      const { execution, task } = findStoreTask(call, params.taskId, params.storeId);
      // The body carries a list, but only its first id is used: `[4, 9]` records reason 4.
      const reason = findById(reasonsOf(network).notApplicable, body.reasons[0], 'Motivo não encontrado');
      return { data: evidenceRecord(answerNotApplicable(execution, task, reason, body.notice ?? ''), user) };
    },
  );

  router.on('PUT /evidences/:id/edit', { needs: 'execute_manual', body: PHOTO }, (call) => {
    const evidence = findEvidence(call, call.params.id);
    replacePhoto(evidence, call.world.uploads.keepPicture(call.body.resource));
    return { data: evidenceRecord(evidence, call.user) };
  });

  // Both paths do the same, as withdraw takes back an answer of either kind.
  for (const name of ['DELETE /evidences/:id/remove', 'DELETE /evidences/:id/removeNotApply'] as const) {
    router.on(name, { needs: 'execute_manual' }, (call) => {
      withdraw(findEvidence(call, call.params.id));
      return { data: true };
    });
  }

  router.on('PUT /evidences/:id/approveNew', { needs: 'evaluate_manual', body: EVALUATION }, (call) => {
    const { network, params, body, user } = call;
    const evidence = findEvidence(call, params.id);
    // The reasons are all looked up before evaluate runs, so an unknown id refuses the request
    // with the evidence untouched.
    const reasons = [...body.reasons].map((id) =>
      findById(reasonsOf(network).evaluation, id, 'Motivo não encontrado'),
    );
    evaluate(evidence, user, { action: body.action, text: body.comment, reasons });
    return { data: evidenceRecord(evidence, user) };
  });

  router.on('PUT /evidences/:id/undo', { needs: 'evaluate_manual' }, (call) => {
    const evidence = findEvidence(call, call.params.id);
    undo(evidence);
    return { data: evidenceRecord(evidence, call.user) };
  });

  router.on('PUT /evidences/:id/editDrawing', { needs: 'evaluate_manual', body: PHOTO }, (call) => {
    const evidence = findEvidence(call, call.params.id);
    // The drawing is handed over as a picture of its own. The record shows it in place of the
    // photo, and `media` adds its stored path.
    const drawing = call.world.uploads.keepPicture(call.body.resource);
    drawOn(evidence, drawing);
    return { data: evidenceRecord(evidence, call.user), media: { path: drawing.path } };
  });

  router.on('PUT /evidences/:id/:stars/vote', { needs: 'five-stars' }, (call) => {
    // The stars arrive as text in the path, not in a checked body, so they have to be read as a
    // number here.
    rate(findEvidence(call, call.params.id), is.number(call.params.stars, 'vote'));
    return { data: true };
  });

  router.on('PUT /evidences/:id/favorite', { needs: 'list_manuals' }, (call) => {
    const evidence = findEvidence(call, call.params.id);
    // A toggle, so sending the same request twice restores the former state. The mark belongs to
    // the evidence and is shared by its readers, not kept for each user.
    evidence.isFavorite = !evidence.isFavorite;
    return { data: { liked: evidence.isFavorite } };
  });
}
