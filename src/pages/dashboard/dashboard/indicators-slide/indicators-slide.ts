/*
 * Shows what a store has achieved with its manuals and announcements, and leads on to the pages
 * behind the figures. It loads nothing itself: the report and the indicators come in as inputs,
 * the report's filters decide which sections appear, and its store decides where the links lead.
 * With a chosen store they open the listings for head office, without one those of the reader's
 * own store.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { AnnouncementIndicatorsComponent } from '@/components/dashboard/store-indicators/announcement-indicators.component';
import { ManualIndicatorsComponent } from '@/components/dashboard/store-indicators/manual-indicators.component';
import type { StoreIndicators } from '@/components/dashboard/store-indicators/store-indicators';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { TaskAnnouncementIcon } from '@/icons/icons/task-announcement.icon';
import { TaskManualIcon } from '@/icons/icons/task-manual.icon';
import { SessionService } from '@/providers/session/session.service';
import { coversType } from '@/util/dashboard/report-filter';
import type { StoreReport } from '@/util/dashboard/store-report';
import { NavigationService } from '@/util/navigation/navigation.service';

/** What the store has achieved, as far as the filter covers it. */
@Component({
  selector: 'indicators-slide',
  imports: [
    AnnouncementIndicatorsComponent,
    CommonEmptyListingComponent,
    ManualIndicatorsComponent,
    SectionHeaderComponent,
    TaskAnnouncementIcon,
    TaskManualIcon,
    TranslatePipe,
  ],
  templateUrl: './indicators-slide.html',
  styles: '[icon] { --icon-height: 18px }',
  host: { class: 'pm-stack' },
})
export class IndicatorsSlide {
  readonly report = input.required<StoreReport>();
  readonly indicators = input.required<StoreIndicators>();

  private readonly navigation = inject(NavigationService);
  private readonly session = inject(SessionService);
  /**
   * Empty where a store's user reads the own report; the methods below branch on that.
   */
  private readonly userStore = computed(() => this.report().store());

  protected readonly showManualSection = computed(() => coversType(this.report().filters(), 'MANUAL'));
  /** No announcement belongs to a manual. */
  protected readonly showAnnouncementSection = computed(() => {
    // Filters may be absent. With one manual chosen the length is 1 and the section is hidden,
    // even if the type covers announcements; with an empty or missing list the type alone decides.
    const filters = this.report().filters();
    return coversType(filters, 'ANNOUNCEMENT') && !filters?.MANUALS?.length;
  });
  /**
   * The permission counts only for a chosen store. Whoever reads the own report gets the listing
   * without it.
   */
  protected readonly listsAnnouncements = computed(
    () => !this.userStore() || this.session.hasPermission('list_announcements'),
  );

  protected goToManual(): void {
    // Only the listing for a chosen store is told that it was opened from the dashboard; the
    // store's own page takes no parameters.
    if (this.userStore()) void this.navigation.push('ManualsListingActivePage', { page: 'dashboard' });
    else void this.navigation.push('ManualsStoresViewListingPage');
  }

  protected goToAnnouncements(): void {
    if (this.userStore()) void this.navigation.push('AnnouncementsListingAdmPage', { page: 'dashboard' });
    else void this.navigation.push('AnnouncementsListingStorePage');
  }

  protected goToQualityPage(): void {
    // Both kinds of reader go to the same page here, so the store is passed even when it is empty.
    void this.navigation.push('QualityPage', { userStore: this.userStore() });
  }

  protected goToReworkPage(): void {
    void this.navigation.push('ReproveReworkPage', { userStore: this.userStore(), type: 'rp' });
  }
}
