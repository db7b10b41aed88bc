import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { ShownAnnouncement } from '@/interfaces/announcements/announcement';
import { PageRef } from '@/util/navigation/page-ref';

/** One announcement, which a store reads and confirms, and head office only looks at. */
@Component({
  selector: 'page-announcement-listing-store-detail',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  templateUrl: './announcement-listing-store-detail.page.html',
})
export class AnnouncementListingStoreDetailPage {
  readonly announcement = input.required<ShownAnnouncement>();
  /** Head office looks at it: nothing is reported, and nothing confirmed. */
  readonly isAdm = input<boolean | null>();
  /** Names the opener, on which the way back depends. */
  readonly page = input<'dashboard' | 'chatting' | null>();

  protected readonly pageRef = inject(PageRef);
}
