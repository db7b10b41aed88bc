/*
 * Maps each area of the application to the page or dialog that opens it, depending on the user's
 * role, permissions and platform. The methods hold no state: they ask the session at each call, so
 * a change of user or company counts from the next call on. Most replace the root page; a few push
 * a page over the present one or open a dialog first.
 */
import { inject, Injectable } from '@angular/core';
import { SessionService } from '@/providers/session/session.service';
import { homePage } from '@/util/navigation/home-page';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';

/** The entry pages of every area, as the side menu, links and notifications open them. */
@Injectable({ providedIn: 'root' })
export class DestinationsService {
  private readonly navigation = inject(NavigationService);
  private readonly session = inject(SessionService);
  private readonly isWeb = inject(PlatformService).isWeb;

  goToHomePage(): Promise<void> {
    return this.navigation.setRoot(homePage(this.session.user()));
  }

  /** From a page beside the home: here a store user comes to the store's home, also one who is a carrier. */
  goBackToHomePage(): Promise<void> {
    // The store check comes first, so `homePage` decides only for users who are not store users.
    return this.session.isStore() ? this.navigation.setRoot('HomeStorePage') : this.goToHomePage();
  }

  goToProfilePage(): Promise<void> {
    return this.navigation.setRoot('ProfilePage');
  }

  async goToSelectCompanyPage(): Promise<void> {
    // For anyone but a super admin the call ends quietly, with no page and no message.
    if (!this.session.isSuperAdm()) return;
    // Read before the wait, because the session's company may be another one afterwards.
    const former = this.session.company()?.id;
    const isBack = await this.navigation.pushAndWait('SelectCompanyPage');
    // The page beneath still shows the former company.
    if (isBack && this.session.company()?.id !== former) await this.goToHomePage();
  }

  goToManualsListingPageFromMenu(): Promise<void> {
    // The permission goes before the role: a store user who has it also gets the filters, pushed
    // over the present page instead of replacing it. `goToManualsListingPage` does not look at
    // this permission.
    if (this.session.hasPermission('advanced_filters')) return this.navigation.push('AdvancedFiltersPage');
    return this.session.isStore()
      ? this.navigation.setRoot('ManualsStoresViewListingPage')
      : this.navigation.setRoot('ManualsListingActivePage', {});
  }

  /**
   * The flag reaches the page of head office only; the store's list opens without it.
   */
  goToManualsListingPage(isNotification = false): Promise<void> {
    return this.session.isStore()
      ? this.goToManualsListingStorePage()
      : this.navigation.setRoot('ManualsListingActivePage', { isNotification });
  }

  goToManualsListingStorePage(): Promise<void> {
    return this.navigation.setRoot('ManualsStoresViewListingPage');
  }

  goToManualsCreatePage(isNotification = false): Promise<void> {
    return this.navigation.setRoot('ManualsCreatePage', { isNotification });
  }

  goToReportsPage(): Promise<void> {
    // The page is given the parent role as it is at the moment of the call.
    return this.navigation.setRoot('DashReportPage', { profileType: this.session.roleParent() });
  }

  goToReportsPagePhoto(): Promise<unknown> {
    return this.openFilters('reports');
  }

  goToReportsPageOptionManualReport(): Promise<unknown> {
    return this.openFilters('manual-report');
  }

  async goToEvolutionReportFilterModal(): Promise<void> {
    const chosen = await this.navigation.openDialog('EvolutionFiltersModal');
    // A dialog closed without a choice leaves the user where they were. Otherwise its answer
    // becomes the parameters of the page as it stands.
    if (chosen) await this.navigation.push('EvolutionPage', chosen);
  }

  goToReportPhotoPage(): Promise<void> {
    // Pushed, so the page beneath remains, and the same page on every platform, unlike
    // `goToNewPhotoReport`.
    return this.navigation.push('PhotosReportDesktopPage');
  }

  /** In place of all pages. With the `hash` of an e-mailed link the form begins as that report was asked for. */
  goToNewPhotoReport(hash?: string): Promise<void> {
    // Without a link `hash` is undefined, and the page is still given the key.
    return this.navigation.setRoot(this.isWeb ? 'PhotosReportDesktopPage' : 'PhotosReportPage', { hash });
  }

  goToAnnouncementsPage(): Promise<void> {
    return this.navigation.setRoot(
      this.session.isStore() ? 'AnnouncementsListingStorePage' : 'AnnouncementsListingAdmPage',
    );
  }

  goToFormsPage(): Promise<void> {
    return this.navigation.setRoot(this.session.isStore() ? 'FormStoreListingPage' : 'FormAdmListingPage');
  }

  goToFormsResultsPage(): Promise<void> {
    return this.navigation.setRoot('FormResultsPage');
  }

  goToChecklistPage(): Promise<void> {
    // Suppliers are asked about first: one who is not a store user would otherwise fall through to
    // 'ChecklistListingAdmPage'.
    if (this.session.isSupplier()) return this.navigation.setRoot('ChecklistListingSupplierPage');
    return this.navigation.setRoot(
      this.session.isStore() ? 'ChecklistListingStorePage' : 'ChecklistListingAdmPage',
    );
  }

  goToDownloadHistoryPage(): Promise<void> {
    return this.navigation.setRoot('DownloadHistoryPage');
  }

  goToEvaluationReasonsPage(): Promise<void> {
    return this.navigation.setRoot('EvaluationReasonsPage');
  }

  goToSegmentationPage(): Promise<void> {
    return this.navigation.setRoot('SegmentationPage');
  }

  goToUsersPage(): Promise<void> {
    return this.navigation.setRoot('UsersPage');
  }

  /**
   * One dialog serves both reports, and `mode` tells it which. Its answer goes back to the caller
   * unread; no page is opened from here.
   */
  private openFilters(mode: 'reports' | 'manual-report'): Promise<unknown> {
    return this.navigation.openDialog('FiltersModal', { mode });
  }
}
