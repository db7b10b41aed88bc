/*
 * Opens, fills and sends a store's sheet for the running round of a form. Saving and sending both
 * go through `writableSheet`, and that through `openSheet`, so the window is checked and a sent
 * sheet refused before answers change. What they share is the sheet in `form.sheets`: once
 * `answeredAt` is set it takes no more answers, and the next round begins a new one.
 */
import type { FormAnswer } from '../../../src/interfaces/forms/form-answer-sheet.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { StoredUser } from '../account/users.ts';
import { now } from '../dates.ts';
import type { Store } from '../stores/stores.ts';
import type { Supply } from '../supply.ts';
import { isChoice, type Question, questionsIn } from './content.ts';
import { checkWindow, currentSheet, type Form } from './form.ts';
import { Sheet } from './sheet.ts';

const MOST_PHOTOS = 4;

/** Who works on which store's sheet. */
export interface Answering {
  readonly form: Form;
  readonly store: Store;
  readonly user: StoredUser;
  readonly world: Supply;
}

/** The sheet of the running round, begun now unless it has been before. */
export function openSheet({ form, store, user, world }: Answering): Sheet {
  // Comes before the lookup, so that a sheet already begun is out of reach too while the window is
  // closed.
  checkWindow(form);
  const begun = currentSheet(form, store);
  if (begun) return begun;
  const sheet = new Sheet(world.nextId(), now(), user);
  // The new sheet goes to the front because `currentSheet` looks at the first entry alone; those
  // of earlier rounds stay behind it.
  form.sheets.set(store.id, [sheet, ...(form.sheets.get(store.id) ?? [])]);
  return sheet;
}

/** The same for whoever wants to change it. */
export function writableSheet(answering: Answering): Sheet {
  const sheet = openSheet(answering);
  if (sheet.answeredAt) throw new Refusal(406, 'Este checklist já foi enviado');
  return sheet;
}

/** They take the place of all that were stored: an answer that is left out has been erased. */
export function saveAnswers(answering: Answering, answers: readonly FormAnswer[]): void {
  const sheet = writableSheet(answering);
  const questions = questionsIn(answering.form.sections);
  // The whole list is checked before anything is stored, so one bad answer leaves the former
  // answers as they were.
  for (const answer of answers) {
    checkAnswer(findById(questions, answer.form_question_id, 'Pergunta não encontrada'), answer);
  }
  sheet.work.answers = new Map(answers.map((answer) => [answer.form_question_id, answer]));
  sheet.user = answering.user;
}

export function finishSheet(answering: Answering): void {
  const sheet = writableSheet(answering);
  const required = questionsIn(answering.form.sections).filter(({ isRequired }) => isRequired);
  // Being in the map is enough, since `saveAnswers` has checked the content.
  if (required.some(({ id }) => !sheet.work.answers.has(id))) {
    throw new Refusal(406, 'Responda todas as perguntas obrigatórias antes de enviar');
  }
  sheet.user = answering.user;
  sheet.answeredAt = now();
}

export function checkRoomForPhoto(sheet: Sheet, question: Question): void {
  if (!question.takesPhotos) throw new Refusal(406, 'Esta pergunta não aceita fotos');
  if (sheet.photosOf(question).length >= MOST_PHOTOS) {
    throw new Refusal(406, `Uma pergunta aceita até ${MOST_PHOTOS} fotos`);
  }
}

function checkAnswer(question: Question, answer: FormAnswer): void {
  // An option must belong to this very question. Text of nothing but spaces is refused even for an
  // optional question, which has to be left out instead.
  const fits = isChoice(question)
    ? question.options.some(({ id }) => id === answer.form_question_option_id)
    : answer.answer_text?.trim();
  if (!fits) throw new Refusal(400, 'Resposta inválida');
}
