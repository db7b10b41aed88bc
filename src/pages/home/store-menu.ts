/*
 * Holds what the bottom menus of a store have in common: which modules are on, where their entries
 * lead, and two options for the reports sheet. A home creates one instance, passes its own ways to
 * manuals and reports to `destinations`, and puts the options into its own sheet. The conditions
 * come from the session, so they are read again at each call.
 */
import { computed, inject } from '@angular/core';
import { RolesEnum } from '@/Enums/roles.enum';
import { SessionService } from '@/providers/session/session.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { SheetOption } from '@/util/notice/option-sheet.service';
import { type Destinations, seesReports } from './classic/bottom-menu';

/** Where the bottom menus of a store's two homes lead. */
export class StoreMenu {
  /**
   * The fields inject their services, so an instance has to be created within an injection
   * context, such as a field initializer of a component.
   */
  private readonly session = inject(SessionService);
  private readonly navigation = inject(NavigationService);
  private readonly to = inject(DestinationsService);

  /** The modules that the store has beside the manuals. */
  readonly shows = computed(() => ({
    announcements:
      this.session.moduleActive('announcements') && this.session.hasPermission('list_announcements'),
    forms: this.session.moduleActive('form') && this.session.hasPermission('form_answer'),
    checklists: this.session.moduleActive('checklist') && this.session.hasPermission('checklist_list'),
  }));

  /**
   * The caller brings the two ways that aren't fixed here; the conditions for them are still set
   * in this method. Manuals depend on the active module alone, not on a permission.
   */
  destinations(own: Readonly<Record<'openManuals' | 'openReports', () => unknown>>): Destinations {
    const shows = this.shows();
    return {
      MANUALS: { when: this.session.moduleActive('manual'), open: own.openManuals },
      ANNOUNCEMENTS: { when: shows.announcements, open: () => this.to.goToAnnouncementsPage() },
      FORMS: { when: shows.forms, open: () => this.to.goToFormsPage() },
      CHECKLISTS: {
        when: shows.checklists,
        // Goes straight to the navigation and sets the list as root, where the two entries above
        // leave the way to the destinations service.
        open: () => this.navigation.setRoot('ChecklistListingStorePage'),
      },
      REPORTS: { when: seesReports(this.session), open: own.openReports },
    };
  }

  /**
   * The same page that head office's reports open, here with the store's role as its profile type.
   * The condition is worked out when the option is built, so build it for each opening of the
   * sheet.
   */
  indicatorsOption(): SheetOption {
    return {
      text: 'common.indicators_ranking',
      icon: 'stats-chart-outline',
      when: this.session.hasPermission('view_dashboard'),
      handler: () => this.navigation.push('DashReportPage', { profileType: RolesEnum.LOJA }),
    };
  }

  /**
   * Has no condition of its own; a home that adds it offers it to all its users.
   */
  storeReportOption(): SheetOption {
    return {
      text: 'common.store_report',
      icon: 'speedometer-outline',
      handler: () => this.navigation.push('DashboardPage'),
    };
  }
}
