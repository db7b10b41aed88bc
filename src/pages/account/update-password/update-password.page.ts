/*
 * Takes a new password typed twice and sends it with the address and the token that the opener
 * passed in. The form checks length and agreement, and the submission lets one request run at a
 * time. After a success the user is told and then led to the profile or to the login, depending on
 * whether the session has a user.
 */
import { Component, inject, input, signal } from '@angular/core';
import { form, FormField, minLength, required, validate } from '@angular/forms/signals';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldVerdictDirective } from '@/directives/field-verdict.directive';
import { RecoveryService } from '@/providers/account/recovery.service';
import { SessionService } from '@/providers/session/session.service';
import { focusFirstField } from '@/util/focus/focus-first-field';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { FieldErrors } from '../onboarding/field-errors';
import { RecoveryHead } from '../onboarding/recovery-head';
import { Submission } from '../onboarding/submission';
import { SubmitButton } from '../onboarding/submit-button';

/**
 * Both the first value of the form and the one it is reset to, so that a new page and a page
 * entered again start alike.
 */
const EMPTY = { password: '', confirmationPassword: '' };

/** Last step to a new password: the server takes it together with the e-mailed code. */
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
  templateUrl: './update-password.page.html',
  styleUrl: '../onboarding/onboarding.scss',
})
export class UpdatePasswordPage {
  readonly email = input.required<string>();
  readonly token = input.required<string>();

  private readonly recovery = inject(RecoveryService);
  private readonly session = inject(SessionService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);

  protected readonly updateForm = form(signal(EMPTY), (path) => {
    required(path.password);
    // Three characters are refused and four are enough. The confirmation has the same limit.
    minLength(path.password, 4);
    required(path.confirmationPassword);
    minLength(path.confirmationPassword, 4);
    // The mismatch is attached to the confirmation, yet it also reads the password, so an edit in
    // either field checks it again. With abcd1 above and abcd2 here it is an error; with abcd1 in
    // both it is null. Until the password has been edited nothing is compared.
    validate(path.confirmationPassword, ({ value, valueOf, stateOf }) =>
      stateOf(path.password).dirty() && value() !== valueOf(path.password) ? { kind: 'mismatch' } : null,
    );
  });
  protected readonly showPassword = signal(false);
  protected readonly submission = new Submission();

  ionViewWillEnter(): void {
    this.submission.reset();
    // Clears both passwords as well as the dirty mark on which the mismatch rule depends.
    this.updateForm().reset(EMPTY);
  }

  ionViewDidEnter(): void {
    focusFirstField(() => this.updateForm.password().focusBoundControl());
  }

  protected async submitForm(event: Event): Promise<void> {
    event.preventDefault();
    // Stops a form that breaks a rule and a second press during a running request.
    if (this.updateForm().invalid() || this.submission.running()) return;
    await this.submission.run(async () => {
      await this.recovery.changePassByToken(this.email(), this.token(), this.updateForm.password().value());
      // Stands before the test of the active page, so that someone who has gone back still learns
      // that the password has changed.
      this.notice.feedbackByKey('common.success', 'common.password_updated', 'success');
      // Whoever has gone back meanwhile stays there.
      if (this.navigation.activePage() !== 'UpdatePasswordPage') return;
      // Sets a new root instead of pushing a page. The session is read now, after the request, and
      // not when the page was opened.
      await this.navigation.setRoot(this.session.user() ? 'ProfilePage' : 'LoginPage');
    }, 'common.password_update_error');
  }
}
