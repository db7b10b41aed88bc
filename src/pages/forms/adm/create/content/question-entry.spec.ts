/*
 * Builds questions as the server would return them and reads them back through
 * `QuestionEntry.stored`. The cases cover which ones come back locked, which lack is named first
 * and which places added options take.
 */
import type { QuestionTypeCode } from '@/Enums/forms.enum';
import type { FormQuestion } from '@/interfaces/forms/form-content';
import { QuestionEntry } from './question-entry';

type Option = readonly [description: string, weight: number | null];
const YES: Option = ['Sim', 1];

/**
 * Places run downwards and end at 2: one option gets 2, two get 3 and 2, so place 1 is free.
 */
function record(code: QuestionTypeCode, weight: number | null, ...options: Option[]): FormQuestion {
  return {
    id: 1,
    question: 'Limpo?',
    weight,
    required: false,
    send_evidences: false,
    type: { code, name: '' },
    options: options.map(([description, weight], index) => ({
      id: 10 + index,
      description,
      weight,
      hasObservation: false,
      order: options.length - index + 1,
    })),
  };
}

// A text needs a weight, where 0 counts, and a multiple choice needs two options, whatever its own
// weight.
describe('a question in the editor', () => {
  it.each([
    [record('small_text', 0), true],
    [record('big_text', null), false],
    [record('multiple_selection', 5, YES), false],
    [record('multiple_selection', null, YES, YES), true],
    [record('multiple_selection_box', 5, YES, YES), false],
  ])('comes back locked only when it is complete (%#)', (stored, saved) => {
    expect(QuestionEntry.stored(stored).saved()).toBe(saved);
  });

  // Options are checked one after the other, so a missing weight in the first comes before an
  // empty description in the second.
  it.each([
    [{ ...record('small_text', null), question: '  ' }, 'Favor informar a pergunta'],
    [record('big_text', null), 'Favor informar o peso da pergunta'],
    [record('multiple_selection', null, YES), 'Favor informar ao menos duas opções'],
    [record('multiple_selection', null, YES, [' ', null]), 'Favor informar a descrição da opção'],
    [record('multiple_selection', null, ['Não', null], ['', 1]), 'Favor informar o peso da opção'],
    [record('multiple_selection', null, YES, ['Não', 0]), null],
  ])('names the first thing that it lacks (%#)', (stored, lack) => {
    expect(QuestionEntry.stored(stored).lack()).toBe(lack);
  });

  // The stored option has place 2; the added ones take 1, then 3, and go to the end of the list.
  it('gives no two options the same place when it comes back with only its second', () => {
    const question = QuestionEntry.stored(record('multiple_selection', null, YES));
    question.addOption();
    question.addOption();
    expect(question.options().map(({ order }) => order)).toEqual([2, 1, 3]);
    expect(question.takesOption()).toBe(false);
  });
});
