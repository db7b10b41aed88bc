import { computed, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { SessionService } from '@/providers/session/session.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { StoreMenu } from '../store-menu';

/** In their order. The titles are keys. */
const ENTRIES = [
  { id: 'MANUALS', menuIcon: 'Iconly/Light/24/file-paper', title: 'common.manual' },
  { id: 'ANNOUNCEMENTS', menuIcon: 'Iconly/Light/24/Communication-chat-4', title: 'home.announcement_abb' },
  { id: 'FORMS', menuIcon: 'Iconly/Light/24/Circle-check', title: 'home.checklist_abb' },
  { id: 'CHECKLISTS', menuIcon: 'Iconly/Light/24/delivery-truck', title: 'home.shipping_abb' },
  { id: 'REPORTS', menuIcon: 'Iconly/Light/24/data-chart', title: 'home.report_abb' },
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
    return ENTRIES.flatMap((entry) => {
      const { when, open } = destinations[entry.id]!;
      return when ? { ...entry, open, active: false, title: this.translate.instant(entry.title) } : [];
    });
  });

  private openReports(): Promise<unknown> {
    return this.sheets.choose([
      this.menu.indicatorsOption(),
      {
        text: 'common.download_photos',
        icon: 'images-outline',
        when: this.session.hasPermission('view_photo_report'),
        handler: () => this.to.goToReportsPagePhoto(),
      },
      this.menu.storeReportOption(),
    ]);
  }
}
