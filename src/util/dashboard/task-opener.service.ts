/*
 * Takes the user from a task to the page that shows it. `goToTask` chooses by type one of four
 * private methods, which load what the page needs and then push the page. They run inside one
 * Action, so they let errors pass and its handler tells the user. `mayOpen` answers apart from
 * this whether the user may go there; `goToTask` does not ask it.
 */
import { inject, Injectable } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { Permission } from '@/interfaces/account/permission';
import type { DashTaskType } from '@/interfaces/dashboard/dash-task';
import type { FormAnswerSheet } from '@/interfaces/forms/form-answer-sheet';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { FormsStoreService } from '@/providers/forms/forms-store.service';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistStoreViewService } from '@/providers/shipments/checklist-store-view.service';
import { Action } from '@/util/failure/action';
import { tellFormFailure } from '@/util/forms/tell-form-failure';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';

interface NamedTask {
  readonly id: number;
  readonly type: DashTaskType;
  readonly title: string;
}

/**
 * Tells in whose role the task is opened; it decides both the permission and the page.
 */
interface View {
  readonly isAdm: boolean;
}

/** What head office needs for a store's task. A store may open each of its own. */
const NEEDED: Readonly<Record<DashTaskType, Permission>> = {
  MANUAL: 'list_manuals',
  ANNOUNCEMENT: 'view_announcement',
  CHECKLIST: 'checklist_list',
  SHIPPING: 'form_list',
};

/** Opens a store's task in the module to which it belongs: for the store, or with `isAdm` for head office. */
@Injectable({ providedIn: 'root' })
export class TaskOpenerService {
  private readonly manuals = inject(ManualsService);
  private readonly announcements = inject(AnnouncementsAdmService);
  private readonly shipments = inject(ChecklistStoreViewService);
  private readonly forms = inject(FormsStoreService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly session = inject(SessionService);
  /**
   * Failed requests end here, and so do answers in which `recordOf` finds no record. The methods
   * below therefore need no handling of their own, but must return or await their promises, or an
   * error would slip past.
   */
  private readonly opening = new Action({
    onFailure: (error) => {
      // A form outside its hours: trying again would not help, so the user learns when it opens.
      if (statusOf(error) === 406) tellFormFailure(this.notice, error);
      else this.notice.feedbackByKey('common.error', 'common.error_message');
    },
  });

  mayOpen({ type }: Pick<NamedTask, 'type'>, { isAdm }: View): boolean {
    // The permission is looked up for head office alone: a 'SHIPPING' task then asks for
    // 'form_list', while a store gets true at once.
    return !isAdm || this.session.hasPermission(NEEDED[type]);
  }

  /** A type that a newer server has added leads nowhere. */
  async goToTask(task: NamedTask, { isAdm }: View): Promise<void> {
    await this.opening.run(() => {
      // There is no default: an unknown type such as 'SURVEY' makes no request and shows no
      // message. A type added to DashTaskType needs a case here as well as an entry in NEEDED.
      switch (task.type) {
        case 'MANUAL':
          return this.goToManual(task, isAdm);
        case 'ANNOUNCEMENT':
          return this.goToAnnouncement(task, isAdm);
        case 'CHECKLIST':
          return this.goToChecklist(task, isAdm);
        case 'SHIPPING':
          return this.goToForm(task, isAdm);
      }
    });
  }

  private async goToManual({ id }: NamedTask, isAdm: boolean): Promise<void> {
    // The loading notice spans the request only; the page is pushed after it.
    const { data: manual } = await this.notice.whileLoading(() => this.manuals.getManual(id));
    // A manual without data is an expected state, so it gets its own warning here rather than
    // going through `recordOf` to the general error.
    if (!manual) this.notice.feedbackByKey('common.oops', 'common.manual_not_started', 'warning');
    else if (isAdm) await this.navigation.push('ManualsDetailsActivePage', { manual, forcePop: true });
    else await this.navigation.push('ManualsStoresViewDetailPage', { manual });
  }

  private async goToAnnouncement({ id }: NamedTask, isAdm: boolean): Promise<void> {
    const answer = await this.notice.whileLoading(() => this.announcements.getAnnouncementsView(id));
    // Both roles share this page. Its `isAdm` is true or null, never false.
    await this.navigation.push('AnnouncementListingStoreDetailPage', {
      announcement: recordOf(answer),
      isAdm: isAdm || null,
      page: 'dashboard',
    });
  }

  private async goToChecklist({ id }: NamedTask, isAdm: boolean): Promise<void> {
    // Head office gets the whole list, not this one checklist, so nothing is loaded and the id
    // plays no part.
    if (isAdm) return this.navigation.push('ChecklistListingAdmPage', { status: 'AT', page: 'dashboard' });
    const answer = await this.notice.whileLoading(() => this.shipments.get(id));
    await this.navigation.push('ChecklistListingStoreDetailPage', { checklist: recordOf(answer) });
  }

  /** A form that the server does not open leads nowhere, for head office too. Its page needs the id and the name. */
  private async goToForm({ id, title }: NamedTask, isAdm: boolean): Promise<void> {
    const answer = await this.notice.whileLoading(() => this.forms.open(id));
    // Must stay below the request, whose failure is what keeps the list shut. The content of the
    // answer is not looked at for head office, so an answer without a record still opens the list.
    if (isAdm) return this.navigation.push('FormAdmListingPage', { page: 'dashboard' });
    const sheet: Partial<FormAnswerSheet> = recordOf(answer);
    // The fallbacks come after the spread, so that a null or missing field in the sheet cannot
    // win. An empty record for task 7 "Vitrine" gives `{ id: 7, name: 'Vitrine' }`.
    const form = { ...sheet, id: sheet.id ?? id, name: sheet.name ?? title };
    await this.navigation.push('FormStoreDetailsPage', { form });
  }
}
