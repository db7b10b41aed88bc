/*
 * Drives an `AnswerSheet` together with a real `SheetDraft`, on records built in memory. `open`
 * reads a record through the draft, and what is then entered on the sheet flows back into that
 * draft. A second `open` on the same draft therefore plays a return to the page, and the callback
 * given to `save` plays the request.
 */
import type { FormAnswer, FormAnswerSheet } from '@/interfaces/forms/form-answer-sheet';
import type { FormCategory, FormQuestion } from '@/interfaces/forms/form-content';
import { AnswerSheet } from './answer-sheet';
import { SheetDraft } from './sheet-draft';

const NO = { id: 70, description: 'Não', weight: 0, hasObservation: false, order: 1 };
const YES = { ...NO, id: 71, description: 'Sim' };

function category(id: number, asked: Record<number, boolean>, subcategories?: FormCategory[]): FormCategory {
  // Object keys are strings, while answers are matched to questions by `===` on the id.
  const questions = Object.entries(asked).map(
    ([key, required]) => ({ id: Number(key), required }) as FormQuestion,
  );
  // Without those of the subcategories, which `SheetCategory` adds itself: category 10 comes to 1
  // + 1 = 2, the whole sheet to 3.
  const requiredQuestions = questions.filter(({ required }) => required).length;
  return { id, category: { id, name: '' }, order: 1, requiredQuestions, questions, subcategories };
}

function answer(form_question_id: number, answer_text: string | null = null): FormAnswer {
  return {
    form_question_id,
    answer_text,
    form_question_option_id: null,
    option_group_id: null,
    observation: null,
  };
}

/** Questions 1, 3 and 4 are required; 3 stands in a subcategory, 4 on the second page. */
function record(changes: Partial<FormAnswerSheet> = {}): FormAnswerSheet {
  const first = category(10, { 1: true, 2: false }, [category(11, { 3: true })]);
  const sections = [
    { id: 1, number: 1, categories: [first, category(12, {})] },
    { id: 2, number: 2, categories: [category(13, { 4: true })] },
  ];
  return { id: 1, name: '', store: '', user: '', answeredAt: null, sections, answers: [], ...changes };
}

async function open(draft: SheetDraft, changes?: Partial<FormAnswerSheet>): Promise<AnswerSheet> {
  const [sheet, unsaved] = await draft.reopen(async () => record(changes));
  return new AnswerSheet(sheet, { unsaved, onEntry: (id, entry) => draft.note(id, entry) });
}

const texts = (sheet: AnswerSheet) => sheet.answersToSend().map(({ answer_text }) => answer_text);

describe('the counters', () => {
  it('follow a choice once, and a text when its field is left', async () => {
    const sheet = await open(new SheetDraft());
    const [first, optional, nested] = sheet.questions;
    const counts = () => [
      sheet.answeredQuestions(),
      sheet.ratioAnsweredDisplay(),
      sheet.selectedCategory()?.pendingRequiredQuestions(),
    ];
    // The steps build on one another, so their order matters. One of 3 required questions gives
    // 33,33; the optional one raises only the first number. Typing changes no count until the
    // field is left, and a blank text then takes question 1 out again.
    const steps: [step: () => void, after: unknown[]][] = [
      [() => first.type('a'), [0, '0,00', 2]],
      [() => first.onBlurTextField(), [1, '33,33', 1]],
      [() => optional.selectOption(NO), [2, '33,33', 1]],
      [() => nested.selectOption(NO), [3, '66,67', 0]],
      [() => nested.selectOption(YES), [3, '66,67', 0]],
      [() => first.type(' \n'), [3, '66,67', 0]],
      [() => sheet.leaveTextField(), [2, '33,33', 1]],
    ];
    for (const [step, after] of steps) {
      step();
      expect(counts(), String(step)).toEqual(after);
    }
  });

  it('take a received blank answer as given, and never twice', async () => {
    // Both texts are null, yet they count: 3 required less 2 leaves question 4. Having no content,
    // they are not sent.
    const sheet = await open(new SheetDraft(), { answers: [answer(1), answer(3)] });
    sheet.leaveTextField();
    expect([sheet.pendingRequiredQuestions(), sheet.answersToSend()]).toEqual([1, []]);
    sheet.questions[0].selectOption(YES);
    sheet.questions[2].type('a');
    sheet.leaveTextField();
    expect(sheet.pendingRequiredQuestions()).toBe(1);
  });

  it('stay at 0,00 without required questions', () => {
    // A total of 0 must not reach the division, as 0 / 0 would show as NaN.
    const sections = [{ id: 1, number: 1, categories: [category(10, { 1: false })] }];
    expect(new AnswerSheet(record({ sections, answers: [answer(1, 'a')] })).ratioAnsweredDisplay()).toBe(
      '0,00',
    );
  });
});

it('sends back the first answer to each question, whole and in the order shown', async () => {
  const whole = { ...answer(4, 'last'), observation: 'kept', id: 99 };
  // Question 8 is not on the sheet and is dropped. Question 3 is shown before 4, so its answer
  // goes out first.
  const answers = [whole, answer(8, 'stray'), answer(3, 'first'), answer(3, 'second')];
  expect((await open(new SheetDraft(), { answers })).answersToSend()).toEqual([answer(3, 'first'), whole]);
});

it('can be saved with an answer, and to take back the only one that is stored', async () => {
  const sheet = await open(new SheetDraft());
  expect(sheet.canSave()).toBe(false);
  sheet.receive([answer(1, 'a')]);
  sheet.questions[0].type('');
  // Nothing is left to send, but an empty save must stay possible until `receive` brings no stored
  // answer.
  sheet.leaveTextField();
  expect([sheet.canSave(), sheet.answersToSend()]).toEqual([true, []]);
  sheet.receive([]);
  expect(sheet.canSave()).toBe(false);
});

it('is only read unless `answeredAt` is null', async () => {
  // `undefined` is not null, so the sheet counts as answered although it was opened for editing.
  expect((await open(new SheetDraft(), { answeredAt: undefined })).editable).toBe(false);
});

it('reopens a page on the category that was chosen in it', async () => {
  const sheet = await open(new SheetDraft());
  sheet.goToCategory(12);
  sheet.goToSection(sheet.sections[1]);
  sheet.goToSection(sheet.sections[0]);
  expect(sheet.selectedCategory()?.record.id).toBe(12);
});

describe('the draft', () => {
  it('puts back what a save has not taken, and nothing else', async () => {
    const draft = new SheetDraft();
    const [saved, erased, later] = (await open(draft, { answers: [answer(2, 'old')] })).questions;
    saved.type('saved');
    const saving = draft.save(() => Promise.resolve());
    // Entered after the save has begun, so its success must not clear this text.
    later.type('typed meanwhile');
    await saving;
    erased.type('');
    await expect(draft.save(() => Promise.reject(new Error()))).rejects.toThrow();

    const sheet = await open(draft, { answers: [answer(1, 'by a colleague'), answer(2, 'old')] });
    // Question 1 was saved, so the server's newer text shows; the erasure of 2 still covers 'old',
    // because its save failed.
    expect(texts(sheet)).toEqual(['by a colleague', 'typed meanwhile']);
    expect(sheet.answeredQuestions()).toBe(2);
  });

  it('holds against a sheet that was read before a save arrived', async () => {
    const draft = new SheetDraft();
    (await open(draft)).questions[0].type('a');
    // The save ends while the read is under way, so the record may lack its answer and the draft
    // must still hand it out.
    const [, unsaved] = await draft.reopen(() => draft.save(() => Promise.resolve()).then(() => record()));
    expect(unsaved.get(1)?.answer_text).toBe('a');
  });

  it('lets no save overtake another', async () => {
    const draft = new SheetDraft();
    const arrived: string[] = [];
    // The timer makes the first request the slower one: unless saves queue, 'newer' would be
    // pushed first.
    void draft.save(() => new Promise((later) => setTimeout(later)).then(() => arrived.push('older')));
    await draft.save(async () => arrived.push('newer'));
    expect(arrived).toEqual(['older', 'newer']);
  });

  it('does not reach into the next round', async () => {
    const draft = new SheetDraft();
    (await open(draft, { startedAnswerAt: '2026-03-05 08:00:00' })).questions[0].type('a');
    // Text and object give the same start, so the entry stays; the next day's start drops it.
    expect(texts(await open(draft, { startedAnswerAt: { date: '2026-03-05 08:00:00' } }))).toEqual(['a']);
    expect(texts(await open(draft, { startedAnswerAt: '2026-03-06 08:00:00' }))).toEqual([]);
  });
});
