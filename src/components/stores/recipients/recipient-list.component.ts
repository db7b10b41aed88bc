import { LowerCasePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { PlatformService } from '@/util/platform/platform.service';
import type { RecipientChoice } from '@/util/stores/recipient-choice';

/** What follows a count: for one store, and for any other number. */
const COUNT_WORDS = {
  'selected-stores': ['common.selected_store', 'common.selected_stores'],
  stores: ['common.store', 'common.stores'],
};

/** Rows are laid out in blocks, each only when it comes into sight. So many fill the lines of one to six columns. */
const BLOCK = 60;

/** The words after the count in a section's head. */
export type SectionCount = keyof typeof COUNT_WORDS;

/** The stores of the chosen groups as checkboxes, under their count and a search box. */
@Component({
  selector: 'pm-recipient-list',
  imports: [ListStateComponent, LowerCasePipe, SearchBoxComponent, TranslatePipe],
  templateUrl: './recipient-list.component.html',
  styleUrl: './recipient-list.component.scss',
  host: { class: 'pm-card pm-stack' },
})
export class RecipientListComponent {
  readonly choice = input.required<RecipientChoice>();
  readonly locked = input.required<boolean>();
  readonly sectionCount = input.required<SectionCount>();
  readonly switchNamesStores = input.required<boolean>();

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly sections = computed(() =>
    this.choice()
      .groupStoresList()
      .map((section) => {
        const rows = this.locked() ? section.stores.filter((store) => store.checked()) : section.stores;
        const blocks = Array.from({ length: Math.ceil(rows.length / BLOCK) }, (_, index) =>
          rows.slice(index * BLOCK, (index + 1) * BLOCK),
        );
        return { ...section, blocks };
      }),
  );

  protected wordsAfter(count: number, words: SectionCount): string {
    return COUNT_WORDS[words][count === 1 ? 0 : 1];
  }
}
