/*
 * Takes the code, has the server check it, and carries address and code on to the page that sets
 * the password. The submission object holds the running state and the error text, while the digits
 * signal decides whether there is a whole code to send. Asking for a new code runs beside this
 * with its own flag and reports through notices, not through the error line.
 */
import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { statusOf } from '@/http-service/server-error';
import { RecoveryService } from '@/providers/account/recovery.service';
import { SessionService } from '@/providers/session/session.service';
import { escapeMarkup } from '@/util/markup/clean-markup';
import { focusFirstField } from '@/util/focus/focus-first-field';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { RecoveryHead } from '../onboarding/recovery-head';
import { Submission } from '../onboarding/submission';
import { SubmitButton } from '../onboarding/submit-button';
import { CodeBoxes, EMPTY_CODE } from './code-boxes/code-boxes';

/** Second step to a new password: the server checks the e-mailed code. */
@Component({
  selector: 'page-onboarding',
  imports: [CodeBoxes, IonContent, RecoveryHead, SubmitButton, TranslatePipe],
  templateUrl: './confirmation-token.page.html',
  styleUrl: '../onboarding/onboarding.scss',
})
export class ConfirmationTokenPage {
  readonly email = input.required<string>();

  private readonly recovery = inject(RecoveryService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);

  /**
   * Read once, when the page is built; requests for a new code send this value.
   */
  private readonly language = inject(SessionService).language();
  private readonly boxes = viewChild.required(CodeBoxes);
  protected readonly digits = signal(EMPTY_CODE);
  /**
   * Boxes hold text, so a "0" counts as filled: 1, 0, 4, 0 is complete, while one empty box makes
   * it false.
   */
  protected readonly complete = computed(() => this.digits().every((digit) => digit));
  protected readonly submission = new Submission();
  /** A new code is being requested. */
  protected readonly resendToken = signal(false);

  ionViewWillEnter(): void {
    this.submission.reset();
    this.boxes().empty();
  }

  ionViewDidEnter(): void {
    focusFirstField(() => this.boxes().focus());
  }

  protected async submitForm(event: Event): Promise<void> {
    event.preventDefault();
    // Checked here as well as at the button, so a submit with a gap or during a running check
    // sends nothing.
    if (!this.complete() || this.submission.running()) return;
    // Both are read before the wait, so the next page gets the very pair that the server accepted.
    const email = this.email();
    const token = this.digits().join('');
    await this.submission.run(async () => {
      // A rejection skips the navigation: status 406 shows the text for an incorrect code, any
      // other failure the maintenance text.
      await this.recovery.validToken(email, token);
      // Whoever has gone back meanwhile stays there.
      if (this.navigation.activePage() !== 'ConfirmationTokenPage') return;
      await this.navigation.push('UpdatePasswordPage', { email, token });
    }, 'common.incorrect_code');
  }

  protected async resendPasswordRecovery(): Promise<void> {
    this.resendToken.set(true);
    // The line about the last code would otherwise stay beside the news of a fresh one.
    this.submission.error.set('');
    try {
      await this.recovery.requestChangePass(this.email(), this.language);
      const sent = this.translate.instant('common.new_code_confirmation');
      this.notice.showFeedback(
        this.translate.instant('common.success'),
        `${sent} (${escapeMarkup(this.email())}).`,
        'success',
      );
    } catch (error) {
      // An unknown address is 404 here and 406 on the page that asks for the first code.
      const reason = statusOf(error) === 404 ? 'common.no_email_found' : 'common.maintenance_error';
      this.notice.feedbackByKey('common.error', reason, 'error');
    } finally {
      this.resendToken.set(false);
    }
  }
}
