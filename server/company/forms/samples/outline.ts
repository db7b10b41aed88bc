/*
 * Expands short outlines into the full sections, categories and questions of a form.
 * `writeSections` makes the pages, `writeCategories` goes down through the subcategories, and
 * `writeQuestion` adds the options and defaults. Topics are looked up by name in the catalogue,
 * and new ids come from `nextId`.
 */
import { FormsEnum } from '../../../../src/Enums/forms.enum.ts';
import type { Topic } from '../catalogue.ts';
import { type Category, newCategory, type Question, type Section } from '../content.ts';

/** A question in short: a choice unless it says otherwise. */
export interface QuestionOutline {
  readonly text: string;
  /**
   * The choice is not among these kinds, because leaving the kind out is what makes one.
   */
  readonly kind?: typeof FormsEnum.SMALL_TEXT | typeof FormsEnum.BIG_TEXT;
  readonly note?: string;
  readonly isOptional?: boolean;
  readonly takesPhotos?: boolean;
  /** The choice has "N/A" after "Não" and "Sim". */
  readonly mayNotApply?: boolean;
}

export interface CategoryOutline {
  /** Its name in the catalogue. */
  readonly topic: string;
  readonly note?: string;
  readonly questions?: readonly QuestionOutline[];
  readonly subcategories?: readonly CategoryOutline[];
}

/** The categories of each page. */
export type Outline = readonly (readonly CategoryOutline[])[];

/**
 * "N/A" must stay last: `writeQuestion` takes the first two or all three.
 */
const OPTIONS = [
  { text: 'Não', weight: 0 },
  { text: 'Sim', weight: 10 },
  { text: 'N/A', weight: 0 },
];

/** The pages of a form, as its author would have put them together. */
export function writeSections(outline: Outline, topics: readonly Topic[], nextId: () => number): Section[] {
  // `among` holds the topics of one level only: "Manequins" is found among the subtopics of
  // "Vitrine", not at the top. The recursion ends at an outline without subcategories.
  function writeCategories(outlines: readonly CategoryOutline[], among: readonly Topic[]): Category[] {
    return outlines.map(({ topic: name, note = null, questions = [], subcategories = [] }, index) => {
      // The name must match the catalogue letter for letter; otherwise `topic.subtopics` below
      // throws.
      const topic = among.find((one) => one.name === name)!;
      return {
        ...newCategory(nextId(), topic, index + 1),
        note,
        questions: questions.map(writeQuestion),
        subcategories: writeCategories(subcategories, topic.subtopics),
      };
    });
  }

  // A text gets weight 0 and no options. A choice gets null, since its points are on the options:
  // 0 for "Não" and 10 for "Sim".
  function writeQuestion({
    text,
    kind,
    note,
    isOptional,
    takesPhotos,
    mayNotApply,
  }: QuestionOutline): Question {
    const options = kind ? [] : OPTIONS.slice(0, mayNotApply ? 3 : 2);
    return {
      id: nextId(),
      kind: kind ?? FormsEnum.MULTIPLE_SELECTION,
      text,
      note: note ?? null,
      weight: kind ? 0 : null,
      isRequired: !isOptional,
      takesPhotos: takesPhotos ?? false,
      options: options.map((option, index) => ({
        ...option,
        id: nextId(),
        order: index + 1,
        hasObservation: false,
      })),
    };
  }

  return outline.map((categories) => ({ id: nextId(), categories: writeCategories(categories, topics) }));
}
