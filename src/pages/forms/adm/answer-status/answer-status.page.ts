/*
 * Shows a given list of stores as rows, narrowed by what is typed into a search. The form, the
 * stores and the heading come from whoever opens the page; the class requests nothing itself. A
 * change of the stores or of the searched text makes the rows anew.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnswerListComponent } from '@/components/forms/answer-list/answer-list.component';
import { storeRow } from '@/components/forms/answer-list/answer-row';
import { FormHeadComponent } from '@/components/forms/form-head/form-head.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { ChecklistForm, FormStoreStatus } from '@/interfaces/forms/checklist-form';
import { CountedPipe } from '@/pipes/counted.pipe';
import { filterList } from '@/util/forms/filter-list';
import { FormActionsService } from '@/util/forms/form-actions.service';
import { PageRef } from '@/util/navigation/page-ref';
import { PausedSearch } from '@/util/search/paused-search';

/** The stores that have answered a form, or those that have not. */
@Component({
  selector: 'page-answer-status',
  imports: [
    AnswerListComponent,
    CountedPipe,
    FormHeadComponent,
    IonContent,
    PausedSearchDirective,
    SearchBoxComponent,
    SectionHeaderComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './answer-status.page.html',
})
export class AnswerStatusPage {
  readonly form = input.required<ChecklistForm>();
  /**
   * Taken as already chosen by the opener: the status is a heading and has no part in the
   * filtering below.
   */
  readonly stores = input.required<readonly FormStoreStatus[]>();
  /** The heading above them. */
  readonly status = input.required<string>();

  protected readonly actions = inject(FormActionsService);
  protected readonly page = inject(PageRef);

  protected readonly search = new PausedSearch();
  /**
   * Matches on storeName. As storeRow is handed to map directly, it also receives the index and
   * the array, so an optional second parameter added to it would be filled with the index.
   */
  protected readonly rows = computed(() =>
    filterList(this.stores(), 'storeName', this.search.text()).map(storeRow),
  );
}
