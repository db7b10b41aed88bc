/*
 * Finds forms and their parts in the caller's network, and keeps forms that can be answered from
 * being changed. Pages, categories and questions are asked for by their id alone, without their
 * form, so `findEditable` searches the lists of one form after another. The exported finders for
 * these parts differ only in the lists they let it search and in the message for a miss.
 */
import { categoriesIn, type Category, type Question, type Section } from '../../company/forms/content.ts';
import { canAnswer, type Form } from '../../company/forms/form.ts';
import { formsOf } from '../../company/forms/forms.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Caller } from '../../router.ts';

/** Something in a form, with the list in which it stands. */
export interface Placed<Entry> {
  readonly entry: Entry;
  /**
   * The form's own array, not a copy: removing from it changes the form.
   */
  readonly siblings: Entry[];
}

export function findForm({ network }: Caller, id: number | string): Form {
  return findById(formsOf(network), id, 'Checklist não encontrado');
}

/** For whoever wants to change its stores or its content. */
export function findEditableForm(caller: Caller, id: string): Form {
  const form = findForm(caller, id);
  checkEditable(form);
  return form;
}

export function findEditableSection(caller: Caller, id: string): Placed<Section> {
  return findEditable(caller, id, 'Página não encontrada', ({ sections }) => [sections]);
}

/** A category or a subcategory. */
export function findEditableCategory(caller: Caller, id: string): Placed<Category> {
  // Both levels are searched: a page with two categories yields three lists, its own and one of
  // subcategories for each category.
  return findEditable(caller, id, 'Categoria não encontrada', ({ sections }) =>
    sections.flatMap(({ categories }) => [categories, ...categories.map((one) => one.subcategories)]),
  );
}

export function findEditableQuestion(caller: Caller, id: string): Placed<Question> {
  return findEditable(caller, id, 'Pergunta não encontrada', ({ sections }) =>
    categoriesIn(sections).map(({ questions }) => questions),
  );
}

function findEditable<Entry extends { readonly id: number }>(
  { network }: Caller,
  id: string,
  notFound: string,
  listsIn: (form: Form) => Entry[][],
): Placed<Entry> {
  for (const form of formsOf(network)) {
    for (const siblings of listsIn(form)) {
      // An id that is no number becomes `NaN`, which equals nothing, and so ends in the 404 below.
      const entry = siblings.find((one) => one.id === Number(id));
      if (!entry) continue;
      // Checked only once the entry is found: an unknown id gives 404, a known one in a form that
      // can be answered gives 406.
      checkEditable(form);
      return { entry, siblings };
    }
  }
  throw new Refusal(404, notFound);
}

function checkEditable(form: Form): void {
  if (canAnswer(form)) throw new Refusal(406, 'Só os dados básicos de um checklist em andamento podem mudar');
}
