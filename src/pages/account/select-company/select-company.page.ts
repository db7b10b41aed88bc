/*
 * Lists the network of the signed-in user with its sub-companies and makes the chosen one the
 * company to work in. The list is loaded again on each entry, and its signal tells three states
 * apart: null before the first answer, empty after a failure, filled after a success. A choice is
 * stored first and then leads to the home page. Loading and choosing share one failure message.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CompanyChoice } from '@/util/account/company-choice';
import { Action } from '@/util/failure/action';
import { withoutSideMenu } from '@/util/side-menu/side-menu-state';
import type { Company } from '@/interfaces/account/user';
import { CompaniesService } from '@/providers/account/companies.service';
import { SessionService } from '@/providers/session/session.service';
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
  private readonly companiesOfNetwork = inject(CompaniesService);
  private readonly companyChoice = inject(CompanyChoice);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly failure = inject(FailureService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly session = inject(SessionService);

  protected readonly name = this.session.name;
  protected readonly greetingsMessage = greetingAt();
  /** The network itself, then its sub-companies; none at all when they could not be loaded. */
  protected readonly companies = signal<readonly Company[] | null>(null);
  protected readonly choice = new Action();

  constructor() {
    withoutSideMenu();
    // Passed as a function, so the session is asked at the time of leaving and not now, when the
    // page is being built.
    beforeLeaving(() => this.session.knowsCompany());
  }

  ionViewWillEnter(): void {
    void this.loadCompanies();
  }

  protected async loadCompanies(): Promise<void> {
    const network = this.session.user()?.company;
    // Without a user or a company there is nothing to ask for: no visit is tracked, no request is
    // sent and the list keeps its value.
    if (!network) return;
    this.tracking.screen('Acessou tela de seleçaõ de companhia');
    try {
      const { data } = await this.notice.whileLoading(() =>
        this.companiesOfNetwork.getSubCompanies(network.id),
      );
      // The network comes first and can be chosen like the others. Network 1 with sub-companies 7
      // and 9 gives 1, 7, 9; with no sub-companies it stands alone, so a successful load is never
      // empty.
      this.companies.set([network, ...data]);
    } catch (error) {
      // Empty and not null, which marks the load as finished. It also replaces a list from an
      // earlier entry.
      this.companies.set([]);
      await this.failure.report(error, () => this.tellFailure());
    }
  }

  protected async selectCompany(company: Company): Promise<void> {
    const select = async () => {
      // Has to finish before the home page is opened; if it rejects, the root stays as it is.
      await this.companyChoice.choose(company);
      await this.navigation.setRoot('HomePage');
    };
    await this.choice.run(select, () => this.tellFailure());
  }

  private tellFailure(): void {
    this.notice.feedbackByKey('common.error', 'configs.error_on_load_companies', 'error');
  }
}
