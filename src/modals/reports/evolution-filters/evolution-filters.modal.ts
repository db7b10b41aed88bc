/*
 * Collects the parts of an evolution report and returns them, with texts for display, when the
 * dialog closes. The period comes first, because the items to compare are loaded for its months; a
 * changed period therefore empties the lists of all groupings. Each grouping has its own list, and
 * the current grouping decides which one is shown and applied. An existing report fills the fields
 * at the start, and without one the indicator and the grouping have defaults.
 */
import { Component, computed, inject, input, linkedSignal, type OnInit } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { DateFieldComponent } from '@/components/date-field/date-field.component';
import { ChoiceRowComponent } from '@/components/reports/choice-row/choice-row.component';
import { SelectBoxDirective } from '@/directives/select-box.directive';
import type {
  EvolutionFilter,
  EvolutionFilterSelection,
  EvolutionGrouping,
  EvolutionIndicator,
} from '@/interfaces/dashboard/evolution-report';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { SessionService } from '@/providers/session/session.service';
import { CalendarService } from '@/util/calendar/calendar.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { GROUPING_NAMES, monthText } from '@/util/reports/evolution-texts';
import { EvolutionPeriod, MOST_MONTHS } from './evolution-period';
import { itemLists } from './item-lists';
import { SELECTED_TEXTS } from './item-texts';

const INDICATORS: readonly { readonly code: EvolutionIndicator; readonly name: string }[] = [
  { code: 'done', name: 'common.done_part' },
  { code: 'onTime', name: 'common.done_before_deadline' },
  { code: 'quality', name: 'common.quality' },
];

/** Defines an evolution report: its months, an indicator, and up to three items to compare. */
@Component({
  selector: 'modal-evolution-filters',
  imports: [
    ChoiceRowComponent,
    DateFieldComponent,
    DateFormatPipe,
    DialogFrame,
    IonSelect,
    IonSelectOption,
    SelectBoxDirective,
    TranslatePipe,
  ],
  templateUrl: './evolution-filters.modal.html',
})
export class EvolutionFiltersModal implements OnInit {
  /** The report that is to be changed. */
  readonly filters = input<EvolutionFilter>();
  /**
   * These six carry the display names of the items chosen earlier. Only the one that belongs to
   * the report's grouping is read.
   */
  readonly storesSelected = input('');
  readonly groupsSelected = input('');
  readonly categoriesSelected = input('');
  readonly responsiblesSelected = input('');
  readonly comercialsSelected = input('');
  readonly viewersSelected = input('');
  readonly dialog = inject<DialogRef<EvolutionFilterSelection>>(DialogRef);

  private readonly calendar = inject(CalendarService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly language = inject(SessionService).language();

  protected readonly indicators = INDICATORS;
  protected readonly groupings = Object.entries(GROUPING_NAMES);
  protected readonly maxDateInMonths = MOST_MONTHS;

  /**
   * Receives the input itself and not its value, because inputs are not set yet while the fields
   * are being initialised.
   */
  protected readonly period = new EvolutionPeriod(this.filters);
  /**
   * A new report begins with 'done'. Null appears only after the user has erased the fields, and
   * applyFilters then asks for a choice.
   */
  protected readonly indicator = linkedSignal<EvolutionIndicator | null>(
    () => this.filters()?.indicator ?? 'done',
  );
  protected readonly grouping = linkedSignal<EvolutionGrouping | null>(
    () => this.filters()?.grouping ?? 'store',
  );

  /**
   * One list for each grouping, all sharing the period, which must therefore be initialised above.
   */
  private readonly lists = itemLists(this.period);
  /** That of the grouping. */
  private readonly list = computed(() => {
    const grouping = this.grouping();
    return grouping && this.lists[grouping];
  });
  /** The last step: to load the items, and to choose among those that have come. */
  protected readonly step = computed(() => this.period.end() && this.list());
  /**
   * Disabled only while there are neither items nor a complete period. With one item chosen and no
   * end month it is enabled, and applyFilters then names what is still missing.
   */
  protected readonly isApplyDisabled = computed(
    () => !this.list()?.ids().length && !this.period.isComplete(),
  );

  /**
   * Restores the chosen ids and their names before the items are loaded, so the selection is there
   * while the request runs.
   */
  ngOnInit(): void {
    const filters = this.filters();
    if (!filters) return;
    const list = this.lists[filters.grouping];
    list.ids.set(filters.ids);
    list.names.set(this[SELECTED_TEXTS[filters.grouping]]());
    void list.load();
  }

  /**
   * With no start yet, begin puts in the current month, so the calendar has one to open on. The
   * lists reload only if the period really changed and has an end: choosing the same start again
   * leaves them alone.
   */
  protected async chooseStart(): Promise<void> {
    this.period.begin();
    const month = await this.calendar.chooseMonth({ selected: this.period.start(), locale: this.language });
    if (month && this.period.changeStart(month) && this.period.end()) this.reloadGroupingFilter();
  }

  /**
   * Needs a start, since the bounds are counted from it: a chosen start of 2026-08 offers months
   * up to 2027-02. The period may still correct the month it is given, so its own value counts
   * afterwards.
   */
  protected async chooseEnd(): Promise<void> {
    if (!this.period.start()) return this.warn('common.select_start_date');
    const month = await this.calendar.chooseMonth({
      selected: this.period.end(),
      ...this.period.endBounds(),
      locale: this.language,
    });
    if (month && this.period.changeEnd(month)) this.reloadGroupingFilter();
  }

  /**
   * Acts on the list that is switched to, and leaves those of the other groupings as they are.
   */
  protected changeGrouping(grouping: EvolutionGrouping): void {
    this.grouping.set(grouping);
    this.lists[grouping].unchoose();
  }

  /**
   * The first missing part gives the one warning and the dialog stays open, so the order of these
   * checks is the order in which the user is led through the fields.
   */
  protected applyFilters(): void {
    const [indicator, grouping] = [this.indicator(), this.grouping()];
    const [startDate, endDate] = [this.period.start(), this.period.end()];
    if (!indicator) return this.warn('common.select_indicator');
    if (!grouping) return this.warn('common.select_group_type');
    const list = this.lists[grouping];
    const ids = list.ids();
    if (!ids.length) return this.warn('common.select_one_item');
    if (!startDate || !endDate) return this.warn('common.select_start_end_date');
    // Months are texts with the year first, so comparing them as text follows the calendar. The
    // period can hold such a pair: with a start of 2026-01 it accepts an end of 2025-11.
    if (endDate < startDate) return this.warn('common.start_end_date_higher');
    // All six texts are blanked first and the one of the grouping is then written over its blank,
    // so the computed key has to stay last.
    void this.dialog.close({
      filters: { indicator, grouping, ids, startDate, endDate },
      startDateDisplay: monthText(startDate),
      endDateDisplay: monthText(endDate),
      storesSelected: '',
      groupsSelected: '',
      categoriesSelected: '',
      responsiblesSelected: '',
      comercialsSelected: '',
      viewersSelected: '',
      [SELECTED_TEXTS[grouping]]: list.names(),
    });
  }

  protected async clearFilters(): Promise<void> {
    if (await this.questions.confirm({ title: 'common.erase_filters_confirm', confirm: 'common.erase' })) {
      this.resetFields();
    }
  }

  protected closeModal(): void {
    void this.dialog.close();
  }

  /**
   * Sets null and not the defaults of a new report, so the user must choose the indicator and the
   * grouping again.
   */
  private resetFields(): void {
    this.indicator.set(null);
    this.grouping.set(null);
    this.period.clear();
    this.clearLists();
  }

  /** The items are those of a period. Only the list that the user sees loads by itself, once they have asked for it. */
  private reloadGroupingFilter(): void {
    const list = this.list();
    // Asked before the lists are cleared, so that clearing cannot change the answer.
    const isAskedFor = list?.isAskedFor();
    this.clearLists();
    if (isAskedFor) void list?.load();
  }

  private clearLists(): void {
    for (const list of Object.values(this.lists)) list.clear();
  }

  private warn(text: string): void {
    this.notice.feedbackByKey('common.warning', text);
  }
}
