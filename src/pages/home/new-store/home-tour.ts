import { inject } from '@angular/core';
import { StorageService } from '@/providers/storage/storage.service';
import { HomeUtils } from '@/util/home/home-utils';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';

const PAGE = 'new-page-home-store';

/** Shows the store around its home, until it has followed to the end once. */
export class HomeTour {
  private readonly storage = inject(StorageService);
  private readonly navigation = inject(NavigationService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private isOpen = false;

  /** The highlights are placed as on a page that is not scrolled, which `scrollToTop` sees to. */
  constructor(private readonly scrollToTop: () => Promise<void>) {}

  async showTourModal(): Promise<void> {
    if ((await this.storage.getShowClue('TOUR_GUIDE')) === true || !this.canBegin()) return;
    this.isOpen = true;
    await this.scrollToTop();
    const steps = HomeUtils.getStepsHome(PAGE);
    const answer = await this.navigation.openDialog('TourAppModal', { steps }, { backdropDismiss: false });
    this.isOpen = false;
    if (answer?.confirm) await this.storage.setShowClue('TOUR_GUIDE', true);
  }

  /** The desktop's tour waits for a task to point at. */
  private canBegin(): boolean {
    if (this.isOpen || this.navigation.activePage() !== 'NewHomeStorePage') return false;
    return !this.isWeb || document.querySelector(`${PAGE} .step1`) !== null;
  }
}
