/*
 * Keeps the user's entries in a ReportFilterForm and the manuals of its period in a signal of its
 * own. A change of the period loads the manuals anew, and the answer decides whether the period
 * stands or goes back to the last one with manuals. Chosen manuals that are no longer offered are
 * then dropped. Applying turns the form into filter data, which goes to the server for an e-mailed
 * report, back to the opener, or on to the report page.
 */
import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { DateFieldComponent } from '@/components/date-field/date-field.component';
import { LoadingComponent } from '@/components/loading/loading.component';
import { ChoiceRowComponent } from '@/components/reports/choice-row/choice-row.component';
import { SelectBoxDirective } from '@/directives/select-box.directive';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import type { ApprovedManuals } from '@/interfaces/reports/report-lists';
import { FiltersService } from '@/providers/reports/filters.service';
import { ReportService } from '@/providers/reports/report.service';
import { SessionService } from '@/providers/session/session.service';
import { CalendarService } from '@/util/calendar/calendar.service';
import { PROFILE_NAMES } from '@/util/dashboard/profile-names';
import { dayjs } from '@/util/dates/dates';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { closeOnFailure } from '@/util/failure/close-on-failure';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { PlatformService } from '@/util/platform/platform.service';
import { INDICATORS, PHOTO_KINDS } from './filter-options';
import { ReportFilterForm } from './report-filter-form';

/** Defines the evidence report, or in the mode "manual-report" the results report, which comes by e-mail. */
@Component({
  selector: 'modal-filters',
  imports: [
    ChoiceRowComponent,
    DateFieldComponent,
    DialogFrame,
    IonSelect,
    IonSelectOption,
    LoadingComponent,
    SelectBoxDirective,
    TranslatePipe,
  ],
  templateUrl: './filters.modal.html',
})
export class FiltersModal implements OnInit {
  readonly mode = input<'reports' | 'manual-report'>('reports');
  /** The page that takes the filter. Without one the dialog opens the report itself, and stays beneath it. */
  readonly originPage = input<string>();
  /** The filter that is to be changed. */
  readonly filters = input<FilterData>();
  readonly dialog = inject<DialogRef<{ readonly filters: FilterData }>>(DialogRef);

  private readonly calendar = inject(CalendarService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly reports = inject(ReportService);
  private readonly service = inject(FiltersService);
  private readonly translate = inject(TranslateService);
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly session = inject(SessionService);
  /**
   * Read once, so the calendar keeps this language as long as the dialog lives.
   */
  private readonly language = this.session.language();

  protected readonly profiles = Object.entries(PROFILE_NAMES);
  protected readonly photoKinds = PHOTO_KINDS;
  protected readonly indicators = INDICATORS;

  protected readonly form = new ReportFilterForm();
  /**
   * The loader reads the period at the moment of a reload, so the form must hold the new days
   * before getManuals is called. A failed load is handed to closeOnFailure.
   */
  protected readonly search = new LatestLoad(
    async () => (await this.service.getManuals(this.form.period.start(), this.form.period.end())).data,
    { onFailure: closeOnFailure() },
  );
  /** The manuals of the period, by month. */
  private readonly months = signal<readonly ApprovedManuals[]>([]);
  private readonly exporting = new Action({ coversScreen: true });

  protected readonly isResults = computed(() => this.mode() === 'manual-report');
  /** A store's users see their own store alone. */
  protected readonly choosesProfile = computed(() => !this.session.hasPermission('execute_manual'));
  /** Those that can be loaded or chosen from. Without a manual there is nothing to load, but a choice still counts. */
  protected readonly lists = computed(() => {
    // With manuals chosen, the evidence report offers the profile's list and the spaces. Without
    // manuals, a list in the state 'empty' is left out, so a list that came filled with the filter
    // still shows.
    const { lists, profileList, manuals } = this.form;
    const offered = [
      ...(this.choosesProfile() ? [profileList()] : []),
      ...(this.isResults() ? [] : [lists.spaces]),
    ];
    return manuals().length ? offered : offered.filter((list) => list.state() !== 'empty');
  });
  /**
   * Either is enough: chosen manuals, or a period with both days.
   */
  protected readonly isApplyDisabled = computed(
    () => !this.form.manuals().length && !this.form.period.isComplete(),
  );

  /**
   * The inputs are read here because Angular has not set them yet when the fields are initialised.
   */
  ngOnInit(): void {
    // Must come before fill, which sets the profile from the given filter and would otherwise be
    // overwritten.
    if (this.isResults()) this.form.filterType.set('supervisor');
    const filters = this.filters();
    if (filters) this.form.fill(filters);
    void this.getManuals();
  }

  protected shown(day: string): string {
    // The empty text is returned as it is, since dayjs would format it as "Invalid Date";
    // "2026-03-05" becomes "05/03/2026".
    return day && dayjs(day).format('DD/MM/YYYY');
  }

  protected async setStartDate(): Promise<void> {
    const { period } = this.form;
    // Fills whichever days are missing with today, and they stay even when the calendar is left
    // without a choice.
    if (!period.start()) period.begin();
    const start = await this.calendar.chooseDay({ selected: period.start(), locale: this.language });
    if (!start) return;
    period.changeStart(start);
    this.form.dateChanged.set(true);
    // A given filter may have a start but no end; the load then waits until the end is chosen.
    if (period.end()) await this.getManuals();
  }

  protected async setEndDate(): Promise<void> {
    const { period } = this.form;
    if (!period.start()) return this.warn('common.select_start_date');
    // The start is known to exist here, so this can fill in the end alone.
    period.begin();
    // The bounds are empty until a start was chosen or restored, and the calendar then gets no
    // limits from here.
    const end = await this.calendar.chooseDay({
      selected: period.end(),
      ...period.endBounds(),
      locale: this.language,
    });
    if (!end) return;
    period.changeEnd(end);
    this.form.dateChanged.set(true);
    await this.getManuals();
  }

  protected async selectManuals(): Promise<void> {
    const answer = await this.navigation.openDialog('ManualsFilterModal', {
      items: this.months(),
      filterItems: this.form.manuals(),
      startDate: this.shown(this.form.period.start()),
      endDate: this.shown(this.form.period.end()),
    });
    // A dismissed dialog gives no answer, and chooseManuals is false for the same manuals in
    // another order, so neither disturbs the loaded lists.
    if (answer && this.form.chooseManuals(answer.items)) this.manualsChanged();
  }

  protected toggleDonePercent(): void {
    this.form.donePercent.update((isOn) => !isOn);
  }

  protected async clearFilters(): Promise<void> {
    const isSure = await this.questions.confirm({
      title: 'common.erase_filters_confirm',
      confirm: 'common.erase',
    });
    if (!isSure) return;
    // The reset leaves the manuals alone, so they are emptied separately. Both come before the
    // load, which then asks for the last twelve months.
    this.form.reset();
    this.form.chooseManuals([]);
    await this.getManuals();
  }

  protected async applyFilters(): Promise<void> {
    const filters = this.form.toFilterData();
    // The results report goes first, whatever originPage says, and this dialog is not closed by
    // it.
    if (this.isResults()) await this.getPDFReport(filters);
    else if (this.originPage()) void this.dialog.close({ filters });
    else await this.notice.whileLoading(() => this.navigation.push('ReportPage', { filters }));
  }

  protected closeModal(): void {
    void this.dialog.close();
  }

  private async getPDFReport(filters: FilterData): Promise<void> {
    // The message that the report is being made appears only when the request has succeeded.
    if (await this.exporting.run(() => this.reports.getPDFReport(filters)))
      await this.navigation.openDialog('GeneratingReportModal', { isWeb: this.isWeb });
  }

  private async getManuals(): Promise<void> {
    // Without a usable answer the period, the months and the chosen manuals stay as they are.
    if (!(await this.search.reload())) return;
    const months = this.search.value() ?? [];
    // Months and chosen manuals are left untouched, since they belong to the period that is
    // restored. If no load has found manuals yet, restoring leaves both days empty.
    if (!months.length) {
      this.form.period.restore();
      return this.warn('common.no_manuals_period');
    }
    // From now on this is the period that a later empty answer returns to.
    this.form.period.keep();
    this.months.set(months);
    // Flattens the months to ids: manuals 1 and 2 in one month and 3 in the next give [1, 2, 3].
    // If 2 and 9 were chosen, 2 stays, 9 is dropped and the warning appears.
    const offered = months.flatMap(({ manuals }) => manuals.map(({ id }) => id));
    if (this.form.keepOnly(offered)) this.warn('common.no_manuals_available');
  }

  /** The lists that were loaded for other manuals must be loaded again, and chosen from anew. */
  private manualsChanged(): void {
    // Does nothing when no manual is left or none of these three lists was asked for. Otherwise
    // the form is reset, which keeps the manuals that were just chosen.
    const { groups, stores, spaces } = this.form.lists;
    if (!this.form.manuals().length || ![groups, stores, spaces].some((list) => list.isAskedFor())) return;
    this.notice.showToastWithButton(this.translate.instant('common.reload_filters'));
    this.form.reset();
  }

  private warn(text: string): void {
    this.notice.feedbackByKey('common.warning', text);
  }
}
