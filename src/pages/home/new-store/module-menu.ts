/*
 * Builds the entries of the bar from the fixed order in ENTRIES and the destinations that
 * `StoreMenu` gives under the same ids. Entries whose `when` does not hold are left out. The one
 * for reports opens a sheet of options, put together when it is pressed.
 */
import { computed, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { SessionService } from '@/providers/session/session.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { MODULE_SIGNS } from '@/util/home/module-signs';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { StoreMenu } from '../store-menu';

/** In their order. */
const ENTRIES = [
  { id: 'MANUALS', ...MODULE_SIGNS.manuals },
  { id: 'ANNOUNCEMENTS', ...MODULE_SIGNS.announcements },
  { id: 'FORMS', ...MODULE_SIGNS.forms },
  { id: 'CHECKLISTS', ...MODULE_SIGNS.shipments },
  { id: 'REPORTS', icon: 'Iconly/Light/24/data-chart', name: 'home.report_abb' },
] as const;

/** The bar at the foot of a phone: the store's modules and its reports. */
export class ModuleMenu {
  private readonly session = inject(SessionService);
  private readonly translate = inject(TranslateService);
  private readonly to = inject(DestinationsService);
  private readonly sheets = inject(OptionSheetService);
  private readonly menu = new StoreMenu();

  readonly entries = computed(() => {
    const destinations = this.menu.destinations({
      openManuals: () => this.to.goToManualsListingStorePage(),
      openReports: () => this.openReports(),
    });
    return ENTRIES.flatMap(({ id, icon, name }) => {
      // Each id in ENTRIES needs a destination: the `!` only quiets the type check, and a missing
      // one would throw here.
      const { when, open } = destinations[id]!;
      // `flatMap` drops the empty array, so a hidden module leaves no gap.
      return when ? { id, menuIcon: icon, open, active: false, title: this.translate.instant(name) } : [];
    });
  });

  private openReports(): Promise<unknown> {
    // Built at each opening, so the permission is the one held at that moment, not when `entries`
    // was computed.
    return this.sheets.choose([
      this.menu.indicatorsOption(),
      {
        text: 'common.download_photos',
        icon: 'images-outline',
        when: this.session.hasPermission('view_photo_report'),
        // Wrapped in a function, so nothing is opened until this option is chosen.
        handler: () => this.to.goToReportsPagePhoto(),
      },
      this.menu.storeReportOption(),
    ]);
  }
}
