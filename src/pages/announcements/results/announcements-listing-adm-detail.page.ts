import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { ShownAnnouncement } from '@/interfaces/announcements/announcement';
import { PageRef } from '@/util/navigation/page-ref';

/** Who has opened and who has read an announcement, by group, by person and by store. */
@Component({
  selector: 'page-announcements-listing-adm-detail',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  templateUrl: './announcements-listing-adm-detail.page.html',
})
export class AnnouncementsListingAdmDetailPage {
  readonly announcement = input.required<ShownAnnouncement>();

  protected readonly pageRef = inject(PageRef);
}
