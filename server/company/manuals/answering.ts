/*
 * Carries out what a store may do with its execution: open it, choose, answer, replace, withdraw
 * and send. Apart from opening, each move passes `checkTurn` first, and refusals are thrown before
 * an answer or a status changes. Moves that alter what is answered or chosen end in `settle`,
 * which drops the cached tallies and derives the status again.
 */
import { orRefuse, Refusal } from '../../refusal.ts';
import type { Picture } from '../../uploads.ts';
import { now } from '../dates.ts';
import type { Answer, Evidence } from '../evaluation/evidence.ts';
import type { NotApplicableReason } from '../evaluation/reasons.ts';
import type { Execution } from './execution.ts';
import type { ManualSpace, Task } from './outline.ts';

// A store's moves in a manual.

const SHORTEST_NOTICE = 3;

export function see(execution: Execution): void {
  if (execution.status === 'NI') execution.moveTo('VS');
}

/** Takes one alternative of a dynamic execution, for which a store need not wait until the manual starts. */
export function choose(execution: Execution, space: ManualSpace): void {
  checkTurn(execution);
  const { work } = execution;
  const choice = work.choices.find(({ options }) => options.includes(space));
  const { dynamic, chosen } = orRefuse(choice, 'Este espaço não é uma das opções');
  // A first choice is still possible after a return; only changing one is refused.
  if (chosen && execution.returns) throw new Refusal(406, 'Depois de uma avaliação a escolha não muda mais');
  // Must come before `settle`, which leaves an unopened execution without answers at "NI" even
  // when a choice was made.
  see(execution);
  work.choose(dynamic, space);
  execution.settle();
}

export function answerWithPhoto(execution: Execution, task: Task, photo: Picture): Evidence {
  // The application reads a 406 to a new photo as "too large".
  return answer(execution, task, { photo }, 404);
}

export function answerNotApplicable(
  execution: Execution,
  task: Task,
  { name, others }: NotApplicableReason,
  notice: string,
): Evidence {
  // Counted without outer spaces: " ok " has 2 characters and is refused. Other reasons may come
  // with an empty notice.
  if (others && notice.trim().length < SHORTEST_NOTICE) throw new Refusal(406, 'Conte qual é o motivo');
  return answer(execution, task, { reason: name, notice: notice.trim() }, 406);
}

export function replacePhoto(evidence: Evidence, photo: Picture): void {
  checkUnjudged(evidence);
  if (!evidence.answer.photo) throw new Refusal(406, 'Esta resposta não tem foto');
  // The evidence keeps its id and its place. The task was answered before and still is, so nothing
  // needs settling.
  evidence.answer = { photo };
  evidence.sentAt = Date.now();
}

export function withdraw(evidence: Evidence): void {
  checkUnjudged(evidence);
  // Removing the newest hits this very evidence only because the check above has ruled out judged
  // ones. An earlier rejected answer then becomes the newest again.
  evidence.execution.work.removeNewest(evidence.task);
  evidence.execution.settle();
}

/** Hands the work to head office. */
export function send(execution: Execution): void {
  checkTurn(execution);
  if (execution.status !== 'PE') throw new Refusal(406, 'Ainda há tarefas sem resposta');
  const { manual, store } = execution;
  // The status changes before settling, so that `settle` treats the work as under review and moves
  // on to "PA" if no answer is waiting.
  execution.moveTo('AA');
  // Keeps the time of the first sending when the work is sent again after a return.
  execution.sentAt ??= Date.now();
  execution.settle();
  execution.notify([store.supervisor, manual.author], 'ManualSendNotification', {
    body: `<p><strong>${store.name}</strong> terminou a montagem e espera a sua avaliação.</p>`,
  });
}

function answer(execution: Execution, task: Task, given: Answer, refusal: number): Evidence {
  checkTurn(execution, refusal);
  const { work, manual } = execution;
  if (now() < manual.settings.start) throw new Refusal(refusal, 'O manual ainda não começou');
  if (!work.spaces.some(({ tasks }) => tasks.includes(task)))
    throw new Refusal(404, 'Esta tarefa não é da sua loja');
  const [newest] = work.answersTo(task);
  // A task is open when it has no answer or its newest was rejected. An answer without an
  // evaluation also differs from "RP" and so blocks a second one.
  if (newest && newest.evaluation?.action !== 'RP')
    throw new Refusal(refusal, 'Esta tarefa já foi respondida');
  const evidence = work.add(task, given, Date.now());
  execution.settle();
  return evidence;
}

/** Only a task's newest answer can be without an evaluation. */
function checkUnjudged({ execution, evaluation }: Evidence): void {
  checkTurn(execution);
  if (evaluation) throw new Refusal(406, 'Esta resposta já foi avaliada');
}

/**
 * The caller's code is used for each refusal here, which lets a photo avoid 406. A null
 * `sendLimit` means no limit; with a limit of 2, a store may still act after one return but not
 * after two.
 */
function checkTurn({ manual, isUnderReview, status, returns }: Execution, refusal = 406): void {
  if (manual.isBlocked) throw new Refusal(refusal, 'O prazo do manual terminou');
  if (isUnderReview || status === 'AP') throw new Refusal(refusal, 'O manual já foi enviado');
  if (returns >= (manual.settings.sendLimit ?? Infinity))
    throw new Refusal(refusal, 'A loja já usou todos os envios');
}
