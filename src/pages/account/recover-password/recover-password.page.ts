/*
 * Takes an e-mail address, asks the server to send a code to it and hands the address on to the
 * page where that code is confirmed. The form's rules and the submission's running state together
 * decide whether a press on submit does anything. Each entry starts from a blank form and a reset
 * submission, then puts the focus in the field once the page has appeared.
 */
import { Component, inject, signal } from '@angular/core';
import { email, form, FormField, required } from '@angular/forms/signals';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldVerdictDirective } from '@/directives/field-verdict.directive';
import { RecoveryService } from '@/providers/account/recovery.service';
import { SessionService } from '@/providers/session/session.service';
import { focusFirstField } from '@/util/focus/focus-first-field';
import { NavigationService } from '@/util/navigation/navigation.service';
import { FieldErrors } from '../onboarding/field-errors';
import { RecoveryHead } from '../onboarding/recovery-head';
import { Submission } from '../onboarding/submission';
import { SubmitButton } from '../onboarding/submit-button';

/** First step to a new password: the server e-mails a code to the address typed here. */
@Component({
  selector: 'page-onboarding',
  imports: [
    FieldErrors,
    FieldVerdictDirective,
    FormField,
    IonContent,
    IonIcon,
    RecoveryHead,
    SubmitButton,
    TranslatePipe,
  ],
  templateUrl: './recover-password.page.html',
  styleUrl: '../onboarding/onboarding.scss',
})
export class RecoverPasswordPage {
  private readonly recovery = inject(RecoveryService);
  private readonly navigation = inject(NavigationService);

  /**
   * Read once, when the page is built; a later change in the session does not reach the request.
   */
  private readonly language = inject(SessionService).language();
  protected readonly recoverForm = form(signal({ email: '' }), (path) => {
    required(path.email);
    email(path.email);
  });
  protected readonly submission = new Submission();

  ionViewWillEnter(): void {
    this.submission.reset();
    // Ionic can keep a page alive beneath others, so the address typed earlier is cleared here on
    // entry. The reset also drops the touched and dirty marks.
    this.recoverForm().reset({ email: '' });
  }

  ionViewDidEnter(): void {
    // Done after the transition and not in ionViewWillEnter, when the page is still on its way in.
    focusFirstField(() => this.recoverForm.email().focusBoundControl());
  }

  protected async submitForm(event: Event): Promise<void> {
    event.preventDefault();
    // The first test stops an empty or malformed address, the second a repeated press while a
    // request is under way.
    if (this.recoverForm().invalid() || this.submission.running()) return;
    const { email } = this.recoverForm().value();
    await this.submission.run(async () => {
      await this.recovery.requestChangePass(email, this.language);
      // Whoever has gone back meanwhile stays there.
      if (this.navigation.activePage() !== 'RecoverPasswordPage') return;
      await this.navigation.push('ConfirmationTokenPage', { email });
    }, 'common.no_email_found');
  }
}
