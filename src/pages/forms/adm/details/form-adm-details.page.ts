/*
 * Shows the progress of one form and opens the pages that lie behind its figures and rows. The
 * data and the grouping in view live in FormProgress; the page starts its loading at each entry
 * and turns its stores into rows. Options and onward navigation take the form from there too, so
 * that they work with the details read last and not with the record the page was opened with.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { FigureTileComponent } from '@/components/figure-tile/figure-tile.component';
import { AnswerListComponent } from '@/components/forms/answer-list/answer-list.component';
import { storeRow } from '@/components/forms/answer-list/answer-row';
import { FormHeadComponent } from '@/components/forms/form-head/form-head.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { CustomTab } from '@/interfaces/custom-tab';
import type { ChecklistForm, FormStoreStatus } from '@/interfaces/forms/checklist-form';
import { CountedPipe } from '@/pipes/counted.pipe';
import { FormActionsService } from '@/util/forms/form-actions.service';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { FormProgress, type Grouping } from './form-progress';
import { ProgressCardComponent } from './progress-card/progress-card.component';

/**
 * The first argument of each tab is a value of Grouping, which FormProgress uses to decide what to
 * read, so it must not be changed along with the label.
 */
const TABS = [
  new CustomTab<Grouping>('comercial', 'Comercial'),
  new CustomTab<Grouping>('aprovador', 'VM'),
  new CustomTab<Grouping>('group', 'Grupo'),
  new CustomTab<Grouping>('store', 'Lojas'),
];

/**
 * Each stores entry is the name of a signal in FormProgress, and as const keeps it a literal that
 * can be used as a key. Renaming one of those signals means renaming it here.
 */
const COUNTERS = [
  { stores: 'unansweredStores', label: 'Não respondeu', tone: 'danger', status: 'Não responderam checklist' },
  { stores: 'answeredStores', label: 'Respondeu', tone: 'success', status: 'Responderam o checklist' },
] as const;

/** How far the stores of one form have answered it. */
@Component({
  selector: 'page-form-adm-details',
  imports: [
    AnswerListComponent,
    AvatarComponent,
    CountedPipe,
    CustomTabComponent,
    FigureTileComponent,
    FormHeadComponent,
    IonContent,
    IonIcon,
    ListStateComponent,
    NgTemplateOutlet,
    PausedSearchDirective,
    PMIcon,
    ProgressCardComponent,
    SearchBoxComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './form-adm-details.page.html',
  styleUrl: './form-adm-details.page.scss',
})
export class FormAdmDetailsPage {
  readonly form = input.required<ChecklistForm>();

  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly sheet = inject(OptionSheetService);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly actions = inject(FormActionsService);
  protected readonly page = inject(PageRef);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly tabs = TABS;
  protected readonly counters = COUNTERS;
  /**
   * FormProgress calls inject in its own fields, so it has to be created while this class is being
   * constructed. It is handed the input signal and not its value, because a required input cannot
   * be read yet at this point.
   */
  protected readonly progress = new FormProgress(this.form);
  /**
   * Follows the search and the selected group or user, since the stores of FormProgress already
   * depend on both.
   */
  protected readonly storeRows = computed(() => this.progress.stores().map(storeRow));

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
  }

  ionViewWillEnter(): void {
    // Ionic calls this hook on coming back from a pushed page as well, so the figures are read
    // again after an edit or a visit to the answers.
    this.progress.enter();
    this.tracking.screen('Acessou um checklist');
  }

  protected presentOptions(): void {
    // Taken once, so that the title and both options speak of the same state of the form, even if
    // a reading ends while the sheet is open.
    const form = this.progress.form();
    void this.sheet.choose([this.actions.editOption(form), this.actions.exportOption(form)], {
      title: { plain: form.name },
      cancel: 'Cancelar',
    });
  }

  protected goToAnswerStatusPage(status: string, stores: readonly FormStoreStatus[]): void {
    // An empty list opens no page: the user gets a warning and stays here.
    if (stores.length)
      void this.navigation.push('AnswerStatusPage', { form: this.progress.form(), status, stores });
    else this.notice.feedbackByKey('common.warning', 'common.no_stores_error');
  }

  protected goToHistoryChecklist(storeId: number): void {
    void this.navigation.push('FormAdmHistoryPage', { form: this.progress.form(), storeId });
  }
}
