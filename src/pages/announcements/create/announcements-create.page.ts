import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { Announcement } from '@/interfaces/announcements/announcement';
import { PageRef } from '@/util/navigation/page-ref';

/** The wizard in which head office writes, edits and publishes an announcement. */
@Component({
  selector: 'page-announcements-create',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  templateUrl: './announcements-create.page.html',
})
export class AnnouncementsCreatePage {
  /** Without it a new one is written. */
  readonly announcementEdit = input<Announcement>();

  protected readonly pageRef = inject(PageRef);
}
