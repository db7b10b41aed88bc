import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';

import { PageRef } from '@/util/navigation/page-ref';

/** The announcements that a store has received. */
@Component({
  selector: 'page-announcements-listing-store',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  templateUrl: './announcements-listing-store.page.html',
})
export class AnnouncementsListingStorePage {
  /** The tab to open. */
  readonly status = input<'PB' | 'FZ' | null>();

  protected readonly pageRef = inject(PageRef);
}
