/*
 * Frames the ranking of stores by manual results, with a search box, free rotation on phones and a
 * way home. On entering it records the visit, and once the page is in view it may suggest turning
 * the device. The back button of the device and the page's own way back share goBack, so both end
 * at the same home page.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ManualRankingComponent } from '@/components/dashboard/manual-ranking/manual-ranking.component';
import { SearchToggleComponent } from '@/components/search-toggle/search-toggle.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { watchShown } from '@/util/lifetime/while-shown';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

/** How the stores stand by the results of all manuals; a store comes here when a manual has ended. */
@Component({
  selector: 'page-manual-result-ranking',
  imports: [
    IonContent,
    ManualRankingComponent,
    PMIcon,
    SearchToggleComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './manual-result-ranking.page.html',
  styles: 'h2 { font-size: var(--pm-text-lg) }',
})
export class ManualResultRankingPage {
  private readonly navigation = inject(NavigationService);
  private readonly storage = inject(StorageService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly isShown = watchShown();
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly session = inject(SessionService);

  /** The ranking is not narrowed. */
  protected readonly filters = DashboardUtils.defaultFilterData();
  /**
   * On the web the box starts open, on a phone closed. This reads isWeb at once, so it has to
   * stand below that field.
   */
  protected readonly searchBox = signal(this.isWeb);

  constructor() {
    usePhoneFrame({ statusBar: 'blue', orientation: 'free' });
    onBackButton(() => this.goBack());
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou o ranking de manual');
  }

  async ionViewDidEnter(): Promise<void> {
    // The order matters: the web needs no look into the storage, and a truthy answer from there
    // means no dialog. Whether the page is still shown is asked last, because the user may have
    // left while the storage was being read, and the dialog would then open over another page.
    if (this.isWeb || (await this.storage.getShowClue('ROTATE_DEVICE')) || !this.isShown()) return;
    await this.navigation.openDialog('RotateDeviceModal');
  }

  protected openFilters(): void {
    this.searchBox.update((isOpen) => !isOpen);
  }

  protected goBack(): void {
    // Sets a new root instead of going back a step, so the ranking doesn't stay in the history.
    // Store users have a home page of their own.
    void this.navigation.setRoot(this.session.isStore() ? 'NewHomeStorePage' : 'HomePage');
  }
}
