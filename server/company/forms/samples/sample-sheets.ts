/*
 * Makes up the sheets of a form so that its stores seem to have worked through the running round
 * and up to three before it. For each store, the beginnings of the rounds are paired with a
 * progress, and each pair that is not untouched becomes a `Sheet`. The answers are not written
 * here: the sheet gets a callback and runs it when its work is first read. One dice seeded by the
 * form decides the progress, another seeded by the sheet's id decides the content, so the order in
 * which sheets are opened does not change their dice.
 */
import dayjs from 'dayjs';
import { FormsEnum } from '../../../../src/Enums/forms.enum.ts';
import type { FormAnswer } from '../../../../src/interfaces/forms/form-answer-sheet.ts';
import { Dice } from '../../../dice.ts';
import { now } from '../../dates.ts';
import type { Supply } from '../../supply.ts';
import { isChoice, type Question, questionsIn } from '../content.ts';
import { currentRound, type Form } from '../form.ts';
import { Sheet, type SheetWork } from '../sheet.ts';

export type Progress = 'untouched' | 'begun' | 'sent';

export interface SampleAnswers {
  /** The share of the stores that send their sheet in a round. */
  readonly answered: number;
  /** How far the first store is in the running round. */
  readonly firstStore: Progress;
}

/** The first store's rounds before the running one, the newest first. */
const EARLIER: readonly Progress[] = ['sent', 'begun', 'sent'];

const PHOTOS = ['window-1', 'entrance-2', 'mannequin-2', 'shelf-1', 'rack-3', 'counter-1'];
const PARAGRAPHS = [
  'Uma lâmpada do fundo da loja está queimada. O chamado já foi aberto.',
  'Faltou o tamanho M de duas peças.\nUsamos a cor mais próxima da mesma linha.',
  'Tudo em ordem, sem pendências.',
];

/** Gives a form the sheets of its running round and of those just before. */
export function writeSampleSheets(form: Form, { answered, firstStore }: SampleAnswers, supply: Supply): void {
  const dice = new Dice(form.id);
  const questions = questionsIn(form.sections);
  const beginnings = beginningsOf(form);
  // With `answered` at 0.8, the other 0.2 is left to a pick between begun and untouched.
  const byChance = (): Progress => (dice.chance(answered) ? 'sent' : dice.pick(['begun', 'untouched']));

  for (const store of form.stores) {
    const user = form.isShownToStores ? store.responsible : store.supervisor;
    const sheets = beginnings.flatMap((startedAt, round) => {
      // Index 0 is the running round, so `firstStore` applies there and EARLIER to the rounds
      // behind it. This order must match that of `beginningsOf`.
      const progress = store === form.stores[0] ? [firstStore, ...EARLIER][round] : byChance();
      // An untouched round has no sheet at all, and leaves before an id is used up.
      if (progress === 'untouched') return [];
      const id = supply.nextId();
      // A begun sheet has the first third of the questions, rounded up: 3 of 7.
      const done = progress === 'sent' ? questions : questions.slice(0, Math.ceil(questions.length / 3));
      const sheet = new Sheet(id, startedAt, user, () => writeWork(done, new Dice(id), supply));
      sheet.answeredAt = progress === 'sent' ? startedAt : null;
      return [sheet];
    });
    form.sheets.set(store.id, sheets);
  }
}

/** When the stores began in each round, the running one first. */
function beginningsOf(form: Form): string[] {
  // Compared as text, which needs two-digit hours: "08:00" becomes "09:15", while "10:30" stays.
  const time = form.startHour < '09:00' ? '09:15' : form.startHour;
  const running = dayjs(currentRound(form));
  const present = now();
  // Rounds before the form's start date drop out, so a young form gets fewer than four. Sorting
  // each beginning with the present and taking the first keeps a round whose hour is still to come
  // from beginning in the future.
  return Array.from({ length: 1 + EARLIER.length }, (_, round) =>
    running.subtract(round * form.daysRepetition, 'days').format('YYYY-MM-DD'),
  )
    .filter((day) => day >= form.startDate)
    .map((day) => [`${day} ${time}:00`, present].sort()[0]);
}

/**
 * Answers draw from the dice before photos do; swapping them would change the sample. `nextId` and
 * `file` are called without their supply, so they must not rely on `this`.
 */
function writeWork(questions: readonly Question[], dice: Dice, { nextId, file }: Supply): SheetWork {
  return {
    answers: new Map(questions.map((question) => [question.id, writeAnswer(question, dice)])),
    photos: questions
      .filter(({ takesPhotos }) => takesPhotos)
      .flatMap(({ id: questionId }) =>
        dice
          .some(PHOTOS, 2)
          .map((name) => ({ id: nextId(), questionId, url: file(`photos/stores/${name}-store.jpg`) })),
      ),
  };
}

/**
 * A choice question needs at least two options, because the second is taken with a chance of 0.7
 * and otherwise one is picked from them all, the second included.
 */
function writeAnswer(question: Question, dice: Dice): FormAnswer {
  const { id, options } = question;
  const isChosen = isChoice(question);
  return {
    form_question_id: id,
    option_group_id: null,
    form_question_option_id: isChosen ? (dice.chance(0.7) ? options[1] : dice.pick(options)).id : null,
    answer_text: isChosen ? null : writeText(question, dice),
    observation: null,
  };
}

function writeText({ kind, text }: Question, dice: Dice): string {
  if (kind === FormsEnum.BIG_TEXT) return dice.pick(PARAGRAPHS);
  return text.startsWith('Quem') ? dice.pick(['Ana Paula', 'Rodrigo', 'Camila']) : String(dice.whole(2, 12));
}
