import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { AnnouncementStatusCode } from '@/interfaces/announcements/announcement';
import { PageRef } from '@/util/navigation/page-ref';

/** The announcements as head office follows them. */
@Component({
  selector: 'page-announcements-listing-adm',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  templateUrl: './announcements-listing-adm.page.html',
})
export class AnnouncementsListingAdmPage {
  /** The tab to open. */
  readonly status = input<AnnouncementStatusCode | null>();
  /** Names the opener. With any, the way back leads there and not to the home. */
  readonly page = input<string | null>();

  protected readonly pageRef = inject(PageRef);
}
