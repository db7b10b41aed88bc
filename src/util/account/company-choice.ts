import { inject, Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { recordOf } from '@/http-service/record-of';
import type { Company } from '@/interfaces/account/user';
import { CompaniesService } from '@/providers/account/companies.service';
import { UserService } from '@/providers/account/user.service';
import { DashboardFiltersService } from '@/providers/dashboard/dashboard-filters.service';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { EventsService } from '@/util/events/events.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';

/** The company for which the server answers to a super administrator: one at a time, in all windows. */
@Injectable({ providedIn: 'root' })
export class CompanyChoice {
  private readonly companies = inject(CompaniesService);
  private readonly users = inject(UserService);
  private readonly reportFilters = inject(DashboardFiltersService);
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);
  private readonly events = inject(EventsService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);

  async choose(company: Company): Promise<void> {
    const isSameSession = this.session.watch();
    // Another window that works in the same company goes on undisturbed.
    if (company.id !== this.session.company()?.id) await this.session.leaveCompany();
    await this.companies.selectCompany(company.id);
    try {
      await this.storage.setModules(recordOf(await this.users.reloadModules()));
      await this.users.reloadPermissions();
    } finally {
      // Also after a failure: the server already answers for this company.
      if (isSameSession()) await this.enter(company);
    }
  }

  /**
   * Asks whether this window, in which something is being written for `company`, leaves it for the one that another
   * window has chosen since. True when the server answers for `company` again.
   */
  async keep(company: Company): Promise<boolean> {
    const wantsToStay = () =>
      this.questions.confirm({
        title: 'common.other_company_chosen',
        message: { key: 'common.other_company_chosen_message', values: { company: company.nm_company } },
        icon: 'warning',
        confirm: 'common.stay',
        cancel: 'common.reload',
      });
    while (await wantsToStay()) {
      try {
        await this.notice.whileLoading(async () => {
          await this.session.load();
          await this.choose(company);
        });
        return true;
      } catch (error) {
        console.debug(error);
      }
    }
    return false;
  }

  /** Another window that finds the company stored reads the rest with it, so that comes first. */
  private async enter(company: Company): Promise<void> {
    await this.session.changeCompany(company);
    await this.reportFilters.leaveCompany();
    this.events.publish(CONFIG.EVENTS.USER_CREATED);
  }
}
