import { signal } from '@angular/core';
import type {
  CatalogueCategory,
  CategoryPlacement,
  FormCategory,
  FormSection,
} from '@/interfaces/forms/form-content';
import { QuestionEntry } from './question-entry';

/** A category on a page, or a subcategory in one. It holds questions or subcategories, never both. */
export class CategoryEntry {
  /** Of this entry, not of the catalogue's. */
  readonly id: number;
  readonly category: CatalogueCategory;
  readonly order: number;
  /** The note of a subcategory. */
  readonly description = signal('');
  /** That note as the server has it. */
  storedDescription: string;
  readonly questions = signal<readonly QuestionEntry[]>([]);
  readonly subcategories = signal<readonly CategoryEntry[]>([]);
  /** A subcategory is collapsed. */
  readonly hidden = signal(false);

  constructor({ id, category, order, description, questions, subcategories }: FormCategory) {
    this.id = id;
    this.category = category;
    this.order = order;
    this.storedDescription = description ?? '';
    this.description.set(this.storedDescription);
    this.questions.set(questions.map((question) => QuestionEntry.stored(question)));
    this.subcategories.set((subcategories ?? []).map((subcategory) => new CategoryEntry(subcategory)));
  }
}

/** A page of the form. */
export class SectionEntry {
  readonly id: number;
  readonly number: number;
  readonly categories = signal<readonly CategoryEntry[]>([]);
  /** The category that is shown when the author comes back to the page. */
  remembered?: CategoryEntry;

  constructor({ id, number, categories }: FormSection) {
    this.id = id;
    this.number = number;
    this.categories.set(categories.map((category) => new CategoryEntry(category)));
  }
}

/** All that was picked goes behind the last that is present; the server passes over those that it has. */
export function placements(
  picked: readonly CatalogueCategory[],
  present: readonly CategoryEntry[],
): CategoryPlacement[] {
  const lastOrder = present.at(-1)?.order ?? 0;
  return picked.map(({ id }, index) => ({ id, order: lastOrder + index + 1 }));
}
