import { DestroyRef, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { AlertService } from '@/util/alert/alert.service';

/** Invites to a manual's gallery with one of its five-star photos. A field of the page, with which it goes. */
export class FiveStarBanner {
  private readonly alerts = inject(AlertService);
  private readonly translate = inject(TranslateService);

  constructor() {
    inject(DestroyRef).onDestroy(() => this.alerts.closeAlertsFiveStar());
  }

  openFiveStarAlert(image: string, openGallery: () => Promise<void>): void {
    this.alerts.showAlertsFiveStar({
      title: this.translate.instant('common.evaluations'),
      message: this.translate.instant('common.click_access_gallery_5_stars'),
      image,
      bottom: true,
      onClick: () => {
        this.alerts.closeAlertsFiveStar();
        void openGallery();
      },
    });
  }
}
