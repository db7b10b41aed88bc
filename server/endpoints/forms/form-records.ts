/*
 * Turns forms and their content into the records that the client reads. The functions nest: the
 * detail of a form takes in its list record, its store statuses and its pages, and a page takes in
 * categories, which take in questions. An optional `sheet` is handed down this chain unchanged,
 * and only the questions at its end make use of it.
 */
import type {
  ChecklistForm,
  FormDetail,
  FormStoreStatus,
} from '../../../src/interfaces/forms/checklist-form.ts';
import type {
  FormCategory,
  FormQuestion,
  FormQuestionEvidence,
  FormSection,
} from '../../../src/interfaces/forms/form-content.ts';
import { type Category, type Question, QUESTION_KINDS } from '../../company/forms/content.ts';
import { answeredStores, canAnswer, type Form } from '../../company/forms/form.ts';
import type { Sheet, SheetPhoto } from '../../company/forms/sheet.ts';
import type { Network } from '../../company/network.ts';
import type { Store } from '../../company/stores/stores.ts';
import { linkRecords } from '../stores/group-records.ts';

/** A form in a list. */
export function formRecord(form: Form): ChecklistForm {
  const { id, name, status, description, photo, author, startDate, startHour, endHour } = form;
  const sender = { user: author.userName, userAvatar: author.avatar?.url ?? null };
  return {
    id,
    name,
    status,
    description,
    photo,
    ...sender,
    startDate,
    startHour,
    endHour,
    canAnswer: canAnswer(form),
  };
}

export function formDetail(network: Network, form: Form): FormDetail {
  // The links are grouped once and then looked up for each store; a store in no group gets an
  // empty list.
  const links = Map.groupBy(linkRecords(network, form.stores), ({ store_id }) => store_id);
  return {
    ...formRecord(form),
    daysRepetition: form.daysRepetition,
    view_store: form.isShownToStores ? 1 : 0,
    stores: storeStatuses(form).map((store) => ({
      ...store,
      groupIds: (links.get(store.storeId) ?? []).map(({ group_id }) => group_id),
    })),
    sections: sectionRecords(form),
  };
}

/** Of the form's stores, or of those that `counts` picks. */
export function storeStatuses(form: Form, counts: (store: Store) => boolean = () => true): FormStoreStatus[] {
  // Worked out once for the form, ahead of the loop over its stores.
  const answered = answeredStores(form);
  return form.stores.filter(counts).map((store) => ({
    storeId: store.id,
    storeName: store.name,
    name: store.responsible.userName,
    answered: answered.has(store),
  }));
}

/** With a `sheet`, the questions bring its photos along. */
export function sectionRecords({ sections }: Form, sheet?: Sheet): FormSection[] {
  // The number is the position, not a stored value: once the second of three pages is deleted, the
  // third is read as number 2.
  return sections.map(({ id, categories }, index) => ({
    id,
    number: index + 1,
    categories: categories.map((category) => categoryRecord(category, sheet)),
  }));
}

export function categoryRecord(category: Category, sheet?: Sheet): FormCategory {
  // Calls itself for the subcategories with the same sheet. `requiredQuestions` counts only the
  // questions directly in this category, so one that holds subcategories reports 0.
  const { id, topic, order, note, questions, subcategories } = category;
  return {
    id,
    category: { id: topic.id, name: topic.name },
    order,
    description: note,
    requiredQuestions: questions.filter(({ isRequired }) => isRequired).length,
    questions: questions.map((question) => questionRecord(question, sheet)),
    subcategories: subcategories.map((subcategory) => categoryRecord(subcategory, sheet)),
  };
}

export function questionRecord(question: Question, sheet?: Sheet): FormQuestion {
  // Without a sheet `evidences` is `undefined` and vanishes from the JSON; with one, a question
  // without photos has an empty list. The text of an option goes out as `description`, the name
  // under which the editor also sends it.
  return {
    id: question.id,
    question: question.text,
    description: question.note,
    weight: question.weight,
    required: question.isRequired,
    send_evidences: question.takesPhotos,
    type: { code: question.kind, name: QUESTION_KINDS[question.kind] },
    options: question.options.map(({ text, ...option }) => ({ ...option, description: text })),
    evidences: sheet?.photosOf(question).map(evidenceRecord),
  };
}

export function evidenceRecord({ id, url }: SheetPhoto): FormQuestionEvidence {
  return { id, url, media: { image: url } };
}
