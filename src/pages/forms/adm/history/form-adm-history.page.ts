/*
 * Lists the past answer sheets of one store for one form and opens the one that is picked. Each
 * entry into the page reads the history again; the result passes through the search and then
 * through historyRow into the shape the answer list shows. The form and the store come in as
 * inputs and are handed on unchanged with the chosen history.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnswerListComponent } from '@/components/forms/answer-list/answer-list.component';
import type { AnswerRow } from '@/components/forms/answer-list/answer-row';
import { FormHeadComponent } from '@/components/forms/form-head/form-head.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import type { FormHistoryEntry } from '@/interfaces/forms/form-answer-sheet';
import { FormsStoreService } from '@/providers/forms/forms-store.service';
import { tellAndLeave } from '@/util/failure/tell-and-leave';
import { filterList } from '@/util/forms/filter-list';
import { tellFormFailure } from '@/util/forms/tell-form-failure';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { PausedSearch } from '@/util/search/paused-search';

/** The sheets of one store in the rounds of one form. */
@Component({
  selector: 'page-form-adm-history',
  imports: [
    AnswerListComponent,
    FormHeadComponent,
    IonContent,
    PausedSearchDirective,
    SearchBoxComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './form-adm-history.page.html',
})
export class FormAdmHistoryPage {
  readonly form = input.required<ChecklistForm>();
  readonly storeId = input.required<number>();

  private readonly forms = inject(FormsStoreService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  protected readonly page = inject(PageRef);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * The inputs are read inside the function, thus when a load runs and not while the class is
   * constructed, when required inputs have no value yet. A failure is worded by tellFormFailure,
   * which tellAndLeave wraps.
   */
  private readonly histories = new LatestLoad(
    async () => recordOf(await this.forms.history(this.form().id, this.storeId())),
    { onFailure: tellAndLeave((error) => tellFormFailure(this.notice, error)) },
  );

  /** It finds by the date, in which alone the entries differ. */
  protected readonly search = new PausedSearch();
  /**
   * Until the first answer there is no value, and the empty list stands in for it. The filter runs
   * before the mapping because it looks for createdFormat, a field that the finished row carries
   * as heading.
   */
  protected readonly rows = computed(() =>
    filterList(this.histories.value() ?? [], 'createdFormat', this.search.text()).map(historyRow),
  );

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
  }

  /**
   * Runs on returning from a sheet as well, so the list does not stay as it was before the visit.
   */
  ionViewWillEnter(): void {
    void this.notice.whileLoading(() => this.histories.reload());
  }

  /** What is past can be read at any hour. */
  protected goToAnswerChecklist(history: number): void {
    // A history id goes along with the form and the store, so that the opened page knows which
    // round is meant.
    void this.navigation.push('FormStoreDetailsPage', {
      form: this.form(),
      storeId: this.storeId(),
      history,
    });
  }
}

/**
 * The date becomes the heading and the store the caption. Whether a sheet was answered follows
 * from answeredAt alone: a missing or null value gives false, a date text gives true.
 */
function historyRow({ id, store, createdFormat, answeredAt }: FormHistoryEntry): AnswerRow {
  return { id, caption: store, heading: createdFormat, answered: Boolean(answeredAt) };
}
