/*
 * Keeps the progress of a password change in signals and moves it on only when a request has
 * succeeded. `knownPass` links the parts: `forgotCuttentPassSend` fills it, `canConfirm` compares
 * the typed password with it, and a finished change replaces it. `confirmScreen1` has a code
 * requested and sets `awaitsCode`; `confirmScreen2` has that code checked, sends the new password
 * and clears the form.
 */
import { Component, computed, inject, type OnInit, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { RecoveryService } from '@/providers/account/recovery.service';
import { StorageService } from '@/providers/storage/storage.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { escapeMarkup } from '@/util/markup/clean-markup';
import { onBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { Action } from '@/util/failure/action';
import { NoticeService } from '@/util/notice/notice.service';

const EMPTY = { currentPass: '', newPass: '', confirmNewPass: '' };

/**
 * Changes the password in two steps: the old and the new one, then the code that the server e-mails. The server
 * judges the code; the old password is compared here, with the one that this dialog has seen last.
 */
@Component({
  selector: 'modal-change-pass',
  imports: [DialogFrame, FormField, IonIcon, TranslatePipe],
  templateUrl: './change-pass.modal.html',
  styleUrl: './change-pass.modal.scss',
})
export class ChangePassModal implements OnInit {
  readonly dialog = inject<DialogRef>(DialogRef);

  private readonly recovery = inject(RecoveryService);
  private readonly storage = inject(StorageService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly asking = new Action({ coversScreen: true, onFailure: () => this.notice.showError() });

  protected readonly currentEmail = signal('');
  /** Held in memory only: nothing until the server has issued a temporary password. */
  private readonly knownPass = signal<string | null>(null);

  protected readonly passForm = form(signal(EMPTY));
  /**
   * While `knownPass` is null, whatever is typed counts as wrong, since no text equals null. An
   * untouched field shows no error.
   */
  protected readonly hasErrorCurrentPass = computed(
    () => this.passForm.currentPass().dirty() && this.passForm.currentPass().value() !== this.knownPass(),
  );
  /**
   * Editing either field switches on both checks below: with only the confirmation typed, the new
   * password has length 0 and fails both.
   */
  private readonly newPassEdited = computed(
    () => this.passForm.newPass().dirty() || this.passForm.confirmNewPass().dirty(),
  );
  /**
   * "abc12" has 5 characters and is flagged, "abc123" has 6 and is not.
   */
  protected readonly hasErrorNewPassLength = computed(
    () => this.newPassEdited() && this.passForm.newPass().value().length < 6,
  );
  protected readonly hasErrorNewPass = computed(
    () => this.newPassEdited() && this.passForm.newPass().value() !== this.passForm.confirmNewPass().value(),
  );
  /** A short password is warned of, not refused. */
  protected readonly canConfirm = computed(() => {
    const { currentPass, newPass, confirmNewPass } = this.passForm().value();
    // The tests for empty texts matter: two empty new passwords would otherwise count as equal.
    return (
      currentPass !== '' && currentPass === this.knownPass() && newPass !== '' && newPass === confirmNewPass
    );
  });

  protected readonly forgotCuttentPass = signal(false);
  protected readonly awaitsCode = signal(false);
  protected readonly tokenInput = signal('');
  protected readonly tokenError = signal(false);
  protected readonly success = signal(false);

  constructor() {
    onBackButton(() => undefined);
  }

  async ngOnInit(): Promise<void> {
    const saved = await this.storage.getCredentialsInStorage();
    this.currentEmail.set(saved?.email ?? '');
  }

  protected async confirmScreen1(event: Event): Promise<void> {
    // Keeps the browser from submitting the form itself, which would load the page anew.
    event.preventDefault();
    if (!this.canConfirm()) return;
    if (await this.asking.run(() => this.requestCode())) this.awaitsCode.set(true);
  }

  protected async resendToken(): Promise<void> {
    if (!(await this.asking.run(() => this.requestCode()))) return;
    this.notice.feedbackByKey('common.success', 'configs.new_token_sent_email', 'success');
  }

  /** Keeps the first four digits of what was typed or pasted. */
  protected typeToken(field: HTMLInputElement): void {
    // "12a-345" becomes "12345", then "1234". Writing it back keeps the field and `tokenInput` the
    // same.
    field.value = field.value.replace(/\D/g, '').slice(0, 4);
    this.tokenInput.set(field.value);
  }

  protected async confirmScreen2(event: Event): Promise<void> {
    event.preventDefault();
    // Read before the first await, so the code that is checked and the password that is sent
    // belong to the same submit.
    const [email, token, { newPass }] = [this.currentEmail(), this.tokenInput(), this.passForm().value()];
    if (!token) return;
    try {
      // Runs outside `asking`, so that a rejection sets `tokenError` instead of calling
      // `showError`.
      await this.notice.whileLoading(() => this.recovery.validToken(email, token));
    } catch {
      this.tokenError.set(true);
      return;
    }
    // On failure everything typed stays in place and the step can be submitted again.
    if (!(await this.asking.run(() => this.recovery.changePassByToken(email, token, newPass)))) return;
    await this.storage.setCredentialsInStorage({ email });
    // Set only after the server has accepted the change; another change in this dialog is compared
    // with it.
    this.knownPass.set(newPass);
    // Clears the dirty marks along with the values; emptied fields still marked as edited would
    // show the length error.
    this.passForm().reset(EMPTY);
    this.tokenInput.set('');
    this.tokenError.set(false);
    this.awaitsCode.set(false);
    this.success.set(true);
  }

  /** Has the server e-mail a temporary password, which then is the current one. */
  protected async forgotCuttentPassSend(): Promise<void> {
    const sent = this.translate.instant('configs.temporary_password_will_be_sent_email');
    // The text is markup, so the address is escaped before it goes between the tags.
    const answer = await this.notice.showAlert({
      icon: 'info',
      title: this.translate.instant('common.forgot_your_password'),
      text: `${sent} <b>${escapeMarkup(this.currentEmail())}</b>.<br>${this.translate.instant('configs.wish_continue')}`,
      buttons: {
        back: { text: this.translate.instant('common.return') },
        ok: { text: this.translate.instant('common.yes') },
      },
    });
    if (answer !== 'ok') return;
    await this.asking.run(async () => {
      const { password } = await this.recovery.changePass();
      // Throwing makes the action fail, so `knownPass` keeps its value and `forgotCuttentPass`
      // stays as it was.
      if (!password) throw new Error('The server has issued no password');
      await this.storage.setCredentialsInStorage({ email: this.currentEmail() });
      this.knownPass.set(password);
      this.forgotCuttentPass.set(true);
    });
  }

  private requestCode(): Promise<unknown> {
    return this.recovery.requestChangePass(this.currentEmail(), 'pt-br');
  }
}
