/*
 * Lets head office judge a store's answers one by one and then close the review. Judging, undoing
 * and rating change the answer and then have its execution settle; closing reads the execution's
 * tally and either approves the store or returns the work. Each move makes its checks first and
 * throws a Refusal before anything has changed.
 */
import { Refusal } from '../../refusal.ts';
import type { Picture } from '../../uploads.ts';
import type { StoredUser } from '../account/users.ts';
import type { Execution } from '../manuals/execution.ts';
import { type Evaluation, type Evidence, scoreOf } from './evidence.ts';

// Head office's moves in a store's execution.

const MOST_STARS = 5;
const MOST_STARS_WHEN_REJECTED = 3;

export function evaluate(
  evidence: Evidence,
  author: StoredUser,
  { action, text, reasons }: Pick<Evaluation, 'action' | 'text' | 'reasons'>,
): void {
  checkNewest(evidence);
  if (evidence.evaluation) throw new Refusal(406, 'Esta resposta já foi avaliada');
  if (reasons.some(({ type }) => type !== action)) throw new Refusal(406, 'Um dos motivos é de outro tipo');
  if (action === 'AP' && scoreOf({ action, reasons }) < 1)
    throw new Refusal(406, 'As ressalvas passam de 99%');
  evidence.evaluation = {
    author,
    at: Date.now(),
    readBy: new Set(),
    action,
    text,
    reasons: structuredClone(reasons),
  };
  // Stars may have been given before the rejection. Too many are dropped, not lowered to the
  // limit: 5 becomes 0, while 3 stays.
  if (action === 'RP' && evidence.vote > MOST_STARS_WHEN_REJECTED) evidence.vote = 0;
  evidence.execution.settle();
}

/** Takes its comment, reasons, drawing and stars away with it. */
export function undo(evidence: Evidence): void {
  checkNewest(evidence);
  if (!evidence.evaluation) throw new Refusal(406, 'Esta resposta ainda não foi avaliada');
  evidence.evaluation = null;
  // The drawing goes with the evaluation that holds it, but the stars are kept on the answer
  // itself and need their own reset.
  evidence.vote = 0;
  evidence.execution.settle();
}

/** The stars may come before or after the evaluation, and may change once the store is approved. */
export function rate(evidence: Evidence, stars: number): void {
  // Once the store is approved, neither the deadline nor a newer answer stands in the way.
  if (evidence.execution.status !== 'AP') checkNewest(evidence);
  const mostForPhoto = evidence.evaluation?.action === 'RP' ? MOST_STARS_WHEN_REJECTED : MOST_STARS;
  // Without a photo the most is 0, so that only taking the stars away passes.
  if (!Number.isInteger(stars) || stars < 0 || stars > (evidence.answer.photo ? mostForPhoto : 0)) {
    throw new Refusal(406, 'Esta resposta não pode receber essa nota');
  }
  evidence.vote = stars;
  evidence.execution.settle();
}

export function drawOn(evidence: Evidence, drawing: Picture): void {
  checkNewest(evidence);
  if (!evidence.evaluation || !evidence.answer.photo)
    throw new Refusal(406, 'Só se desenha sobre uma foto avaliada');
  evidence.evaluation.drawing = drawing;
}

/** Ends the review: the store is approved, or gets back what is rejected or has been added to the manual since. */
export function sendToStore(execution: Execution): void {
  checkReview(execution);
  const { tasks, approved, waiting } = execution.tally;
  if (waiting) throw new Refusal(406, 'Ainda há respostas por avaliar');
  const store = [execution.store.responsible];
  // Keeps the end of the first review through later rounds, whereas returnedAt below is
  // overwritten at each return.
  execution.reviewedAt ??= Date.now();
  // Tasks without an answer count too: with 10 tasks, 9 approved and one added since, the work
  // goes back although nothing was rejected.
  if (approved === tasks) {
    execution.moveTo('AP');
    execution.notify(store, 'ManualEndNotification', { title: 'Manual aprovado' });
  } else {
    execution.moveTo('RP');
    execution.returns++;
    execution.returnedAt = Date.now();
    execution.notify(store, 'ReprovedManualNotification');
  }
}

function checkNewest(evidence: Evidence): void {
  const { execution, task } = evidence;
  checkReview(execution);
  // The newest answer comes first in the list, and it must be this very object.
  if (execution.work.answersTo(task)[0] !== evidence)
    throw new Refusal(406, 'A loja já enviou outra resposta');
}

function checkReview({ manual, isUnderReview }: Execution): void {
  if (manual.isBlocked) throw new Refusal(406, 'O prazo do manual terminou');
  if (!isUnderReview) throw new Refusal(406, 'O manual desta loja não está em avaliação');
}
