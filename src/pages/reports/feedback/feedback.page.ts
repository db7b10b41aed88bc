/*
 * Shows the waiting message and, once the page has been in view for INVITATION_DELAY, an alert
 * that invites the user to give feedback. The constructor ties the timer to the time the page is
 * shown, invite builds the alert, and a click on the alert opens the feedback dialog. The title
 * bar and the button at the bottom both just close the page.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ReportMessageComponent } from '@/components/reports/report-message/report-message.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { AlertService } from '@/util/alert/alert.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { whileShown } from '@/util/lifetime/while-shown';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';

/** Milliseconds. */
const INVITATION_DELAY = 3000;

/** Says that a photo report is on its way, and after a moment asks what the user thinks of it. */
@Component({
  selector: 'page-feedback',
  imports: [IonContent, PMIcon, ReportMessageComponent, TitleBarComponent, TranslatePipe],
  template: `
    <pm-title-bar [heading]="'common.return' | translate" (back)="page.close()" />
    <ion-content class="pm-page">
      <pm-report-message
        [heading]="'photos_report.generating_report' | translate"
        picture="assets/imgs/report-generate.svg"
      >
        <h3>{{ 'photos_report.almost_there' | translate }}</h3>
        <p
          class="pm-markup"
          [innerHTML]="'photos_report.notified_send_email_download_link_web' | translate"
        ></p>
      </pm-report-message>
    </ion-content>
    <footer class="pm-bottom-bar">
      <button type="button" class="pm-button" (click)="page.close()">
        <pm-icon src="icon-redo" /> {{ 'photos_report.generate_new_report' | translate }}
      </button>
    </footer>
  `,
})
export class FeedbackPage {
  protected readonly page = inject(PageRef);
  private readonly alerts = inject(AlertService);
  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
  private readonly lifetime = new Lifetime();

  constructor() {
    // The returned function undoes whichever step was reached: stop cancels an invitation that is
    // still waiting, and closeAlerts removes one that is already open. Without it the alert could
    // come up, or stay, over the page the user went to. Each showing starts a new delay with its
    // own stop.
    whileShown(() => {
      const stop = this.lifetime.after(INVITATION_DELAY, () => this.invite());
      return () => {
        stop();
        this.alerts.closeAlerts();
      };
    });
  }

  /**
   * Runs only when the delay is over, so the texts are in the language that is current then.
   */
  private invite(): void {
    this.alerts.showAlerts({
      title: this.translate.instant('photos_report.want_help_us'),
      message: this.translate.instant('photos_report.you_feedback_will_help'),
      icon: 'icon-feedback',
      // The alert is closed before the dialog opens, so that the two do not stand over the page
      // together. The answer of the dialog is not used here.
      onClick: () => {
        this.alerts.closeAlerts();
        void this.navigation.openDialog('FeedbackModal');
      },
    });
  }
}
