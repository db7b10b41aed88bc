/*
 * Sends a request for a new password, shows the message that the server answers with and closes
 * the page. A submit passes the form's rules, then the action, then askForPassword, which deals
 * with its own failures. After a failure the page stays open with the address still in the form,
 * so the user can try again.
 */
import { Component, inject, signal } from '@angular/core';
import { email, form, FormField, required } from '@angular/forms/signals';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { FieldVerdictDirective } from '@/directives/field-verdict.directive';
import { RecoveryService } from '@/providers/account/recovery.service';
import { StorageService } from '@/providers/storage/storage.service';
import { Action } from '@/util/failure/action';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';

/** Asks for a new password in one step; the server's own text tells what happens next. */
@Component({
  selector: 'page-onboarding',
  imports: [FieldVerdictDirective, FormField, IonContent, IonIcon, TranslatePipe],
  templateUrl: './recovery.page.html',
  styleUrls: ['../onboarding/onboarding.scss', './recovery.page.scss'],
})
export class RecoveryPage {
  private readonly recovery = inject(RecoveryService);
  private readonly storage = inject(StorageService);
  private readonly page = inject(PageRef);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly platform = inject(PlatformService);
  private readonly asking = new Action();

  protected readonly recoveryForm = form(signal({ email: '' }), (path) => {
    required(path.email);
    email(path.email);
  });

  ionViewDidEnter(): void {
    // The two stored values are written on Android alone. Neither write is awaited, so entering
    // the page does not wait for storage.
    if (!this.platform.isAndroid) return;
    void this.storage.setCurrentPageIsInitial(false);
    void this.storage.setExitAlertCount(0);
  }

  protected async submitForm(event: Event): Promise<void> {
    event.preventDefault();
    // An invalid form ends the submit without a request. The action receives a function, so
    // nothing is sent before it calls that function.
    if (this.recoveryForm().valid()) await this.asking.run(() => this.askForPassword());
  }

  private async askForPassword(): Promise<void> {
    const { email } = this.recoveryForm().value();
    try {
      // The language of this request is fixed to pt-br and does not depend on the one in use on
      // the device.
      const { message } = await this.notice.whileLoading(
        () => this.recovery.requestChangePass(email, 'pt-br'),
        this.translate.instant('configs.please_wait'),
      );
      // An answer without a message still counts as success: null or undefined becomes an empty
      // text under the title.
      this.notice.showFeedback(this.translate.instant('common.all_very_well'), message ?? '', 'success');
      // Comes after the feedback and inside the try, so a close that rejects is told as an error
      // too.
      await this.page.close();
    } catch {
      this.notice.showFeedback('Ops!', this.translate.instant('common.login_error'), 'error');
    }
  }

  protected goToLoginPage(): void {
    void this.notice.whileLoading(() => this.page.close());
  }
}
