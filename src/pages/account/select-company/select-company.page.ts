import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { Action } from '@/util/failure/action';
import { withoutSideMenu } from '@/util/side-menu/side-menu-state';
import { CONFIG } from '@/config/config';
import { recordOf } from '@/http-service/record-of';
import type { Company } from '@/interfaces/account/user';
import { CompaniesService } from '@/providers/account/companies.service';
import { DashboardFiltersService } from '@/providers/dashboard/dashboard-filters.service';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { UserService } from '@/providers/account/user.service';
import { EventsService } from '@/util/events/events.service';
import { FailureService } from '@/util/failure/failure.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { beforeLeaving } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { greetingAt } from '@/util/dates/greeting';

/** Asks the super administrator of a network in which of its companies to work. */
@Component({
  selector: 'select-company',
  imports: [IonContent, TranslatePipe],
  templateUrl: './select-company.page.html',
  styleUrl: './select-company.page.scss',
})
export class SelectCompanyPage {
  private readonly storage = inject(StorageService);
  private readonly companiesOfNetwork = inject(CompaniesService);
  private readonly users = inject(UserService);
  private readonly events = inject(EventsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly failure = inject(FailureService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly session = inject(SessionService);
  private readonly reportFilters = inject(DashboardFiltersService);

  protected readonly name = this.session.name;
  protected readonly greetingsMessage = greetingAt();
  /** The network itself, then its sub-companies; none at all when they could not be loaded. */
  protected readonly companies = signal<readonly Company[] | null>(null);
  protected readonly choice = new Action();

  constructor() {
    withoutSideMenu();
    beforeLeaving(() => this.session.knowsCompany());
  }

  ionViewWillEnter(): void {
    void this.loadCompanies();
  }

  protected async loadCompanies(): Promise<void> {
    const network = this.session.user()?.company;
    if (!network) return;
    this.tracking.screen('Acessou tela de seleçaõ de companhia');
    try {
      const { data } = await this.notice.whileLoading(() =>
        this.companiesOfNetwork.getSubCompanies(network.id),
      );
      this.companies.set([network, ...data]);
    } catch (error) {
      this.companies.set([]);
      await this.failure.report(error, () => this.tellFailure());
    }
  }

  protected async selectCompany(company: Company): Promise<void> {
    const select = async () => {
      const isSameSession = this.session.watch();
      await this.session.leaveCompany();
      await this.companiesOfNetwork.selectCompany(company.id);
      try {
        await this.storage.setModules(recordOf(await this.users.reloadModules()));
        await this.users.reloadPermissions();
      } finally {
        // Also after a failure: the server already answers for this company.
        if (isSameSession()) await this.enter(company);
      }
      await this.navigation.setRoot('HomePage');
    };
    await this.choice.run(select, () => this.tellFailure());
  }

  /** Another window that finds the company stored reads the rest with it, so that comes first. */
  private async enter(company: Company): Promise<void> {
    await this.session.changeCompany(company);
    await this.reportFilters.leaveCompany();
    this.events.publish(CONFIG.EVENTS.USER_CREATED);
  }

  private tellFailure(): void {
    this.notice.feedbackByKey('common.error', 'configs.error_on_load_companies', 'error');
  }
}
