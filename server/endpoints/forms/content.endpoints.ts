/*
 * Lets an editor change what a form contains: its pages, the categories on them and the questions
 * within. Each change first goes through one of the `findEditable...` finders, which refuse a form
 * that `canAnswer` accepts, and then alters the found object in place, so no handler has a saving
 * step of its own. Categories are not made up freely: a request names topics of the catalogue, and
 * `place` wraps each new one in a category with its own id. The records sent back come from the
 * same functions that serve the reading of a form.
 */
import { FormsEnum } from '../../../src/Enums/forms.enum.ts';
import type {
  CatalogueCategory,
  CategoryPlacement,
  FormCategory,
  FormSection,
} from '../../../src/interfaces/forms/form-content.ts';
import { is } from '../../body.ts';
import { type Topic, topicsOf } from '../../company/forms/catalogue.ts';
import { type Category, isChoice, newCategory, type Question } from '../../company/forms/content.ts';
import type { Supply } from '../../company/supply.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import {
  findEditableCategory,
  findEditableForm,
  findEditableQuestion,
  findEditableSection,
  type Placed,
} from './finders.ts';
import { categoryRecord, questionRecord } from './form-records.ts';

const needs = 'form_create';
const NO_TOPIC = 'Categoria não encontrada';
const NEVER_BOTH = 'Uma categoria tem perguntas ou subcategorias, nunca ambas';

/**
 * The `id` is that of a catalogue topic, not of a category already in the form; `place` compares
 * it with `topic.id`.
 */
const PLACEMENTS = is.list(is.record({ id: is.number, order: is.number }));

const NEW_QUESTION = {
  question: is.text,
  code: is.oneOf(FormsEnum.MULTIPLE_SELECTION, FormsEnum.SMALL_TEXT, FormsEnum.BIG_TEXT),
  required: is.flag,
};

/**
 * There is no `code` here: the kind of a question is set when it is added and stays as it is
 * through later edits.
 */
const QUESTION = {
  question: is.text,
  description: is.optional(is.text),
  weight: is.optional(is.number),
  required: is.flag,
  send_evidences: is.flag,
};

const OPTION = {
  id: is.optional(is.number),
  description: is.text,
  weight: is.number,
  hasObservation: is.flag,
  order: is.number,
};

/** What a form asks: its pages, their categories and the questions. */
export default function formContentEndpoints(router: Router): void {
  sectionEndpoints(router);
  categoryEndpoints(router);
  questionEndpoints(router);
}

function sectionEndpoints(router: Router): void {
  // A form that is read has its pages numbered without gaps. A new one's number is none that an editor may still hold.
  router.on('PUT /forms/:id/sections', { needs }, (call): { data: FormSection } => {
    const form = findEditableForm(call, call.params.id);
    const id = call.world.nextId();
    form.sections.push({ id, categories: [] });
    // `sectionsAdded` only counts up here, and deleting a page does not lower it. With a count of
    // 3 and one page deleted, the new page is answered as number 4, although the next full read
    // numbers it 3 by its position.
    return { data: { id, number: ++form.sectionsAdded, categories: [] } };
  });

  router.on('DELETE /forms/sections/:id', { needs }, (call) =>
    remove(findEditableSection(call, call.params.id)),
  );
}

function categoryEndpoints(router: Router): void {
  router.on('GET /forms/categories', { needs }, ({ network }) => ({
    data: topicsOf(network).map(topicRecord),
  }));

  router.on('GET /forms/categories/:id/subCategories', { needs }, ({ network, params }) => ({
    data: findById(topicsOf(network), params.id, NO_TOPIC).subtopics.map(topicRecord),
  }));

  router.on('PUT /forms/sections/:id/categories', { needs, body: { categories: PLACEMENTS } }, (call) => {
    // This is the form's own array, so what `place` pushes into it is at once part of the page.
    const { categories } = findEditableSection(call, call.params.id).entry;
    return { data: place(call.body.categories, topicsOf(call.network), categories, call.world) };
  });

  router.on(
    'PUT /forms/categories/:id/formSubCategories',
    { needs, body: { subCategories: PLACEMENTS } },
    (call) => {
      // Only the subtopics of this category's own topic are offered to `place`, so an id from
      // elsewhere in the catalogue is refused.
      const { topic, questions, subcategories } = findEditableCategory(call, call.params.id).entry;
      // Checked before anything is placed; the route that adds questions holds the other half of
      // this rule.
      if (questions.length) throw new Refusal(406, NEVER_BOTH);
      return { data: place(call.body.subCategories, topic.subtopics, subcategories, call.world) };
    },
  );

  router.on('PUT /forms/categories/:id', { needs, body: { description: is.optional(is.text) } }, (call) => {
    findEditableCategory(call, call.params.id).entry.note = call.body.description;
    return { data: true };
  });

  router.on('DELETE /forms/categories/:id', { needs }, (call) =>
    remove(findEditableCategory(call, call.params.id)),
  );
}

function questionEndpoints(router: Router): void {
  router.on('PUT /forms/categories/:id/questions', { needs, body: NEW_QUESTION }, (call) => {
    const { questions, subcategories } = findEditableCategory(call, call.params.id).entry;
    if (subcategories.length) throw new Refusal(406, NEVER_BOTH);
    // What the request does not carry starts out empty. The note, the weight and the photo setting
    // come with a later `PUT /forms/questions/:id`, the options one by one through their own
    // route.
    const question: Question = {
      id: call.world.nextId(),
      kind: call.body.code,
      text: call.body.question,
      note: null,
      weight: null,
      isRequired: call.body.required,
      takesPhotos: false,
      options: [],
    };
    questions.push(question);
    return { data: questionRecord(question) };
  });

  router.on('PUT /forms/questions/:id', { needs, body: QUESTION }, (call) => {
    const question = findEditableQuestion(call, call.params.id).entry;
    const { body } = call;
    // A text of nothing but spaces is refused before the first field is written, so the question
    // keeps its old values as a whole.
    if (!body.question.trim()) throw new Refusal(406, 'Informe a pergunta');
    question.text = body.question;
    question.note = body.description;
    question.weight = body.weight;
    question.isRequired = body.required;
    question.takesPhotos = body.send_evidences;
    return { data: true };
  });

  // An option whose answer got lost comes again without its id, and is known by its order.
  router.on('PUT /forms/questions/:id/options', { needs, body: OPTION }, (call) => {
    const question = findEditableQuestion(call, call.params.id).entry;
    if (!isChoice(question)) throw new Refusal(406, 'Só uma pergunta de múltipla escolha tem opções');
    const { options } = question;
    // The request says `description` where an option says `text`; the other settings have the same
    // names on both sides and are copied as they are.
    const { id, description: text, ...settings } = call.body;
    // Without an id, an option with the same order counts as the one meant; if there is none, a
    // new one is made. An id that is given but unknown is refused, not taken for a new option.
    const stored =
      id === null
        ? options.find(({ order }) => order === settings.order)
        : findById(options, id, 'Opção não encontrada');
    // For a stored option this writes into the very object in the list, so only a new one has to
    // be pushed. With orders 1 and 2 present, a request without id for order 2 overwrites the
    // second option, and one for order 3 draws a fresh id and is appended.
    const option = Object.assign(stored ?? { id: call.world.nextId() }, { text, ...settings });
    if (!stored) options.push(option);
    // An edit may have changed the order of an option, so the list is sorted after each write, not
    // only after a push.
    options.sort((a, b) => a.order - b.order);
    return { data: { id: option.id } };
  });

  router.on('DELETE /forms/questions/:id', { needs }, (call) =>
    remove(findEditableQuestion(call, call.params.id)),
  );
}

/** The editor names the present ones again: they stay as they are, and only the new ones are answered. */
function place(
  placements: readonly CategoryPlacement[],
  topics: readonly Topic[],
  present: Category[],
  { nextId }: Supply,
): FormCategory[] {
  // With topic 5 present and 5 and 8 requested, only 8 becomes a category, and the order sent for
  // 5 is ignored. All new categories are built before the first is pushed, so an unknown topic id
  // leaves the list untouched. `nextId` is called detached from its object and must not depend on
  // `this`.
  const added = placements
    .filter(({ id }) => !present.some(({ topic }) => topic.id === id))
    .map(({ id, order }) => newCategory(nextId(), findById(topics, id, NO_TOPIC), order));
  present.push(...added);
  // The arrow function matters: a bare `map(categoryRecord)` would pass the index as the `sheet`.
  return added.map((category) => categoryRecord(category));
}

function remove<Entry>({ entry, siblings }: Placed<Entry>): { data: true } {
  // `siblings` has to be the live list that holds `entry`, as the finders return it. For an entry
  // not in it, `indexOf` would give -1 and the last element would be removed instead.
  siblings.splice(siblings.indexOf(entry), 1);
  return { data: true };
}

function topicRecord({ id, name }: Topic): CatalogueCategory {
  return { id, name };
}
