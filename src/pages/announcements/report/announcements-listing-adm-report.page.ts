import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { Grouping, ReportedGroup } from '@/interfaces/announcements/announcement-results';
import { PageRef } from '@/util/navigation/page-ref';

/** How far each store of one group or person is with an announcement. */
@Component({
  selector: 'page-announcements-listing-adm-report',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  templateUrl: './announcements-listing-adm-report.page.html',
})
export class AnnouncementsListingAdmReportPage {
  readonly announcement = input.required<Announcement>();
  readonly group = input.required<ReportedGroup>();
  /** What kind of row `group` is. */
  readonly grouping = input.required<Grouping | 'store' | ''>();

  protected readonly pageRef = inject(PageRef);
}
