import { signal } from '@angular/core';
import type {
  CatalogueCategory,
  CategoryPlacement,
  FormCategory,
  FormSection,
} from '@/interfaces/forms/form-content';
import { following } from '@/util/edited-record/following';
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

  constructor(record: FormCategory) {
    this.id = record.id;
    this.category = record.category;
    this.order = record.order;
    this.storedDescription = record.description ?? '';
    this.description.set(this.storedDescription);
    this.follow(record);
  }

  follow({ questions, subcategories }: FormCategory): void {
    this.questions.update((known) => following(known, questions, (one) => QuestionEntry.stored(one)));
    this.subcategories.update((known) =>
      following(known, subcategories ?? [], (one) => new CategoryEntry(one)),
    );
  }
}

/** A page of the form. */
export class SectionEntry {
  readonly id: number;
  number: number;
  readonly categories = signal<readonly CategoryEntry[]>([]);
  /** The category that is shown when the author comes back to the page. */
  remembered?: CategoryEntry;

  constructor(record: FormSection) {
    this.id = record.id;
    this.number = record.number;
    this.follow(record);
  }

  follow({ number, categories }: FormSection): void {
    this.number = number;
    this.categories.update((known) => following(known, categories, (one) => new CategoryEntry(one)));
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
