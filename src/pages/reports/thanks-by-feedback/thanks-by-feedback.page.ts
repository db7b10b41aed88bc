/*
 * Shows a static page of thanks with a title bar and one button below. The back arrow, the button
 * in the footer and the handler registered for the back button all end in the same method, so each
 * of these ways leads to a new photo report. The page holds no state and reads no data.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ReportMessageComponent } from '@/components/reports/report-message/report-message.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { onBackButton } from '@/util/navigation/back-button';

/** Thanks for what the user thinks of the photo reports, and leads to a new one. */
@Component({
  selector: 'page-thanks-by-feedback',
  imports: [IonContent, PMIcon, ReportMessageComponent, TitleBarComponent, TranslatePipe],
  template: `
    <pm-title-bar [heading]="'common.return' | translate" (back)="goToReport()" />
    <ion-content class="pm-page">
      <pm-report-message [heading]="'photos_report.thanks' | translate" picture="assets/imgs/emoji-smile.svg">
        <h3>{{ 'photos_report.feedback_important' | translate }}</h3>
        <p>{{ 'photos_report.get_back_shortly' | translate }}</p>
      </pm-report-message>
    </ion-content>
    <footer class="pm-bottom-bar">
      <button type="button" class="pm-button" (click)="goToReport()">
        <pm-icon src="icon-redo" /> {{ 'photos_report.generate_new_report' | translate }}
      </button>
    </footer>
  `,
})
export class ThanksByFeedbackPage {
  private readonly destinations = inject(DestinationsService);

  constructor() {
    // Without this handler the back button would not share the way that the title bar takes.
    onBackButton(() => this.goToReport());
  }

  protected goToReport(): void {
    // The page does nothing after the navigation, so its promise is dropped on purpose.
    void this.destinations.goToNewPhotoReport();
  }
}
