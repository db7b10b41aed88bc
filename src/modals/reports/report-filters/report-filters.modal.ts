/*
 * Gathers a profile type and the choices made in four lists into one request for the daily
 * progress report. The type signal decides which list is on display, while the choices of the
 * other lists are kept and sent as well. Downloading leaves the dialog open, so the same choices
 * can be changed and used again. Clearing asks first, then resets the type and the choices.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { ChoiceRowComponent, WIDE_NAMES } from '@/components/reports/choice-row/choice-row.component';
import { SelectBoxDirective } from '@/directives/select-box.directive';
import type { DailyProgressReportRequest } from '@/interfaces/manuals/daily-progress-report';
import type { Manual } from '@/interfaces/manuals/manual';
import { SessionService } from '@/providers/session/session.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { QuestionService } from '@/util/notice/question.service';
import { reportLists } from '@/util/reports/report-lists';

/**
 * Ties the type sent in the request to the list it displays: 'director', for example, shows the
 * list 'comercials'. The order is the one handed to the template, and each list name must be a key
 * of what reportLists returns.
 */
const PROFILES = [
  { type: 'admin', name: 'common.reviewers', list: 'responsibles' },
  { type: 'director', name: 'common.commercial_consultants', list: 'comercials' },
  { type: 'viewer', name: 'common.viewers', list: 'viewers' },
  { type: 'group', name: 'common.group', list: 'groups' },
] as const;

/** Narrows the daily progress report of a manual to some people or groups, and downloads it as often as wanted. */
@Component({
  selector: 'modal-report-filters',
  imports: [ChoiceRowComponent, DialogFrame, IonSelect, IonSelectOption, SelectBoxDirective, TranslatePipe],
  templateUrl: './report-filters.modal.html',
})
export class ReportFiltersModal {
  readonly manual = input.required<Pick<Manual, 'id'>>();
  readonly dialog = inject(DialogRef);

  private readonly manualActions = inject(ManualActionsService);
  private readonly questions = inject(QuestionService);
  private readonly session = inject(SessionService);

  protected readonly profiles = PROFILES;
  protected readonly longestNames = WIDE_NAMES;
  /** Others see their own store alone. */
  protected readonly choosesProfile = computed(() => !this.session.hasPermission('execute_manual'));
  protected readonly type = signal<(typeof PROFILES)[number]['type']>('admin');
  /**
   * Takes a function rather than the id, because the required manual input cannot be read while
   * the fields are initialised.
   */
  private readonly lists = reportLists(() => [this.manual().id]);
  /**
   * The lookup cannot miss, since the signal's type is drawn from the same PROFILES entries.
   */
  protected readonly list = computed(
    () => this.lists[PROFILES.find(({ type }) => type === this.type())!.list],
  );

  protected getReportManual(): Promise<void> {
    const { groups, responsibles, comercials, viewers } = this.lists;
    // The ids of all four lists go along whatever the type is: switching from 'admin' to 'group'
    // does not drop the chosen responsibles.
    const request: DailyProgressReportRequest = {
      type: this.type(),
      manual: this.manual().id,
      groups: groups.ids(),
      responsibles: responsibles.ids(),
      comercials: comercials.ids(),
      viewers: viewers.ids(),
    };
    return this.manualActions.getReportManual(request);
  }

  /** What has been loaded stays. */
  protected async clearFilters(): Promise<void> {
    const isSure = await this.questions.confirm({
      title: 'common.erase_filters_confirm',
      confirm: 'common.erase',
    });
    // Declining the question leaves both the type and the choices untouched.
    if (!isSure) return;
    this.type.set('admin');
    // Goes over every list, including those not on display, as their ids would otherwise still be
    // part of the next request.
    for (const list of Object.values(this.lists)) list.unchoose();
  }

  protected closeModal(): void {
    void this.dialog.close();
  }
}
