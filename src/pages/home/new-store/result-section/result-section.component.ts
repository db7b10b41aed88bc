/*
 * Shows the results of a store's home under a title for their period, and opens the dialog in
 * which that period is chosen. The results arrive as one object: both titles are computed from its
 * current period, and a new choice is handed back to the same object, so this component keeps no
 * period of its own.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AnnouncementIndicatorsComponent } from '@/components/dashboard/store-indicators/announcement-indicators.component';
import { ManualIndicatorsComponent } from '@/components/dashboard/store-indicators/manual-indicators.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { HomeResults } from '../home-results';
import { ListingTitleComponent } from '../listing-title/listing-title.component';
import { formatDescriptionTitle, periodTitle } from './results';
import { TitleSectionComponent } from './title-section.component';

/** The store's results, and the choice of their period. */
@Component({
  selector: 'pm-result-section',
  imports: [
    AnnouncementIndicatorsComponent,
    ListingTitleComponent,
    ManualIndicatorsComponent,
    PMIcon,
    TitleSectionComponent,
    TranslatePipe,
  ],
  templateUrl: './result-section.component.html',
  styleUrl: './result-section.component.scss',
  host: { class: 'pm-stack' },
})
export class ResultSectionComponent {
  readonly results = input.required<HomeResults>();

  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);

  protected readonly titleListing = computed(() => periodTitle(this.results().period()));
  /**
   * With the code MONTH and a range that ends in March 2026 this gives the month and year alone;
   * other codes give both ends of the range with their days.
   */
  protected readonly descriptionTitlePeriod = computed(() =>
    formatDescriptionTitle(this.results().period(), this.translate.instant('home.of_period')),
  );

  protected async openModalPeriod(): Promise<void> {
    // The dialog may close without a result or without a selection; both end as undefined here,
    // and the period stays as it was. Of several selected entries the first counts.
    const chosen = (await this.navigation.openDialog('HomePeriodFilterModal'))?.selected?.[0];
    if (!chosen) return;
    // The entry's title becomes the code that periodTitle looks up, so a title that is no key of
    // its table is shown as a custom period.
    await this.results().choose({ code: chosen.title, ...chosen.otherData.dateRange });
  }

  protected goToManual(): void {
    void this.navigation.push('ManualsStoresViewListingPage');
  }

  protected goToAnnouncements(): void {
    void this.navigation.push('AnnouncementsListingStorePage');
  }
}
