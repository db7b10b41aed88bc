/*
 * Offers the categories of the current section as tabs and moves the sheet to the one that is
 * tapped. All state stays in the AnswerSheet: tabs, notes and selection are derived from it, and a
 * tap goes back to it through goToCategory.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { CustomTabComponent, type TabNote } from '@/components/custom-tab/custom-tab.component';
import { CustomTab } from '@/interfaces/custom-tab';
import type { AnswerSheet } from './sheet/answer-sheet';
import type { SheetCategory } from './sheet/sheet-category';

/** The categories of the page that is shown, each with how many of its required questions are open. */
@Component({
  selector: 'pm-category-tabs',
  imports: [CustomTabComponent],
  template: `
    <custom-tabs
      untranslated
      [tabs]="tabs()"
      [notes]="notes()"
      [tabSelect]="'' + sheet().selectedCategory()?.record?.id"
      (onChange)="sheet().goToCategory(+$event)"
    />
  `,
})
export class CategoryTabsComponent {
  readonly sheet = input.required<AnswerSheet>();

  private readonly translate = inject(TranslateService);
  private readonly categories = computed(() => this.sheet().selectedSection().categories);

  /**
   * Tabs work with text values, so the numeric id is turned into text here and back into a number
   * in the template before goToCategory gets it.
   */
  protected readonly tabs = computed(() =>
    this.categories().map(({ record }) => new CustomTab(String(record.id), record.category.name)),
  );
  protected readonly notes = computed(() => {
    // A sheet that can't be edited has nothing left to fill in, so the empty list yields an empty
    // object and no tab gets a note.
    const counted = this.sheet().editable ? this.categories() : [];
    return Object.fromEntries(counted.map((category) => [category.record.id, this.noteOf(category)]));
  });

  /**
   * One open question takes the singular words and the attention tone, three take the plural with
   * the same tone. Zero takes the plural too, but in the neutral tone.
   */
  private noteOf(category: SheetCategory): TabNote {
    const pending = category.pendingRequiredQuestions();
    const words = this.translate.instant(
      pending === 1 ? 'common.pending_question' : 'common.pending_questions',
    );
    return { text: `${pending} ${words}`, tone: pending ? 'attention' : 'neutral' };
  }
}
