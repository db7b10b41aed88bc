import { inject, Injectable, Injector } from '@angular/core';
import type { AlertOptions as KitAlertOptions, ToastOptions } from '@ionic/angular';
import { AlertController } from '@ionic/angular/alert-controller';
import { LoadingController } from '@ionic/angular/loading-controller';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { cleanMarkup, escapeMarkup } from '@/util/markup/clean-markup';
import type { InputsOf } from '@/util/navigation/page-types';
import { PlatformService } from '@/util/platform/platform.service';
import { LeaveDialog } from './leave-dialog/leave-dialog';
import { NoticeDialog } from './notice-dialog/notice-dialog';
import { NoticeDialogs } from './notice-dialogs';
import type { AlertOptions, ConfirmationOptions } from './notice-options';

export type NoticeIcon = 'info' | 'success' | 'warning' | 'error';

/** The loading notice that one caller opened; nobody else closes it. */
export interface LoadingHandle {
  dismiss(): Promise<void>;
}

/** What a phone's alert shows; its message is markup. */
type PhoneAlertOptions = Omit<KitAlertOptions, 'message' | 'cssClass'> & {
  readonly message?: string;
  readonly cssClass?: string;
};
type ToastPosition = ToastOptions['position'];
type LeaveHandler = (leaves: boolean | null) => void;

/**
 * Tells or asks the user something briefly. The one place that knows how notices look: on the desktop they
 * are dialogs of our own, on a phone mostly the kit's alerts. Texts called markup are cleaned here; what a
 * caller joins into them it escapes itself.
 */
@Injectable({ providedIn: 'root' })
export class NoticeService {
  private readonly alerts = inject(AlertController);
  private readonly loadings = inject(LoadingController);
  private readonly dialogs = inject(NoticeDialogs);
  private readonly translate = inject(TranslateService);
  private readonly platform = inject(PlatformService);
  private readonly injector = inject(Injector);

  /** Covers the screen until the returned handle is dismissed. */
  showLoading(content = ''): LoadingHandle {
    const shown = this.loadings
      .create({
        ...(content
          ? { message: escapeMarkup(content) }
          : { htmlAttributes: { 'aria-label': this.translate.instant('common.wait') } }),
        spinner: 'circles',
        cssClass: 'notice',
      })
      .then(async (overlay) => {
        await overlay.present();
        return overlay;
      });
    return {
      dismiss: async () => {
        await (await shown).dismiss();
      },
    };
  }

  /** Covers the screen while `work` runs, whatever comes of it. */
  async whileLoading<T>(work: () => Promise<T>, content = ''): Promise<T> {
    const loading = this.showLoading(content);
    try {
      return await work();
    } finally {
      await loading.dismiss();
    }
  }

  /** Closes itself after `duration` milliseconds. */
  showToast(message: string, duration = 3000, position: ToastPosition = 'bottom'): void {
    void this.toast({ message, duration, position });
  }

  /** Stays until the user has pressed its button. */
  showToastWithButton(message: string, position: ToastPosition = 'bottom'): void {
    void this.toast({ message, position, buttons: [{ text: 'Ok', role: 'cancel' }] });
  }

  /** `text` is markup. */
  showFeedback(title: string, text: string, icon: NoticeIcon = 'info'): void {
    if (this.platform.isWeb) void this.tell(title, text, icon);
    else void this.alert({ header: title, message: text, buttons: ['Ok'], backdropDismiss: false });
  }

  /** The same with the keys of the texts. */
  feedbackByKey(title: string, text: string, icon: NoticeIcon = 'info'): void {
    void this.texts([title, text]).then((texts) => this.showFeedback(texts[title], texts[text], icon));
  }

  showError(): void {
    this.feedbackByKey('common.oops', 'common.error_message', 'error');
  }

  /** Only tells: the caller has ended the session. */
  showUnauthorized(): void {
    this.feedbackByKey('common.session_expired', 'common.session_expired_message', 'info');
  }

  /** `text` is plain. */
  showMessage(title: string, text: string): void {
    const message = escapeMarkup(text);
    void this.dialogs.open(NoticeDialog, { title, message, icon: 'info', buttons: [{ text: 'Ok' }] });
  }

  /** `info` is markup. */
  showHelp(title: string, info: string): void {
    const cssClass = 'info-text-left';
    if (this.platform.isWeb) void this.tell(title, info, 'info', cssClass);
    else void this.alert({ header: title, message: info, cssClass });
  }

  /** `info` is markup. */
  showPhotoHelp(title: string, info: string, large = false): void {
    void this.tell(title, info, null, large ? 'modal-large' : 'modal-text-left');
  }

  /** A picture that shows for two seconds. */
  showImageFeedback(title: string, imageUrl: string): void {
    const message = `<img src="${escapeMarkup(imageUrl)}" alt="">`;
    void this.dialogs.open(NoticeDialog, { title, message, duration: 2000 });
  }

  showConfirmation(options: ConfirmationOptions): void {
    if (this.platform.isWeb) void this.askInDialog(options);
    else void this.askInAlert(options);
  }

  /** Waits for the choice between some buttons. */
  showAlert({ icon, title, text, buttons }: AlertOptions): Promise<string> {
    return new Promise((resolve) =>
      this.showConfirmation({
        icon,
        title,
        message: text,
        enableBackdropDismiss: false,
        buttons: Object.entries(buttons).map(([key, { text, value = key }]) => ({
          text,
          handler: () => resolve(value),
        })),
      }),
    );
  }

  /**
   * Asks whether to leave a manual that is still open for answers. `handler` gets true to leave, false to go
   * on with it and null when the user chose neither.
   */
  async showCheckoutConfirmation(remainsToBeDone: number, handler: LeaveHandler): Promise<void> {
    const texts = await this.texts([
      'common.pending_tasks',
      'common.leave_without_finishing_tasks',
      'common.return_to_tasks',
      'common.leave_anyway',
      'common.pending_plural',
      'common.tasks',
      'common.click_to_send_manual',
      'common.send_manual',
    ]);
    const ring = {
      before: texts['common.pending_plural'],
      count: remainsToBeDone,
      after: texts['common.tasks'],
      filled: 1,
    };
    const isDone = remainsToBeDone === 0;
    const leaves = await this.askToLeave({
      title: texts['common.pending_tasks'],
      ring: isDone ? undefined : ring,
      text: texts[isDone ? 'common.click_to_send_manual' : 'common.leave_without_finishing_tasks'],
      stay: texts[isDone ? 'common.send_manual' : 'common.return_to_tasks'],
      leave: texts['common.leave_anyway'],
    });
    handler(leaves);
  }

  /** The same for a questionnaire with required questions left unanswered. */
  async showFormLeaveConfirmation(remainsToBeDone: number, handler: LeaveHandler): Promise<void> {
    const texts = await this.texts([
      'common.not_over_yet',
      'common.go_out_anyway',
      'common.back_to_checklist',
      'common.leave_anyway',
    ]);
    const leaves = await this.askToLeave({
      title: texts['common.not_over_yet'],
      ring: { before: 'Faltam', count: remainsToBeDone, after: 'Perguntas', filled: 280 / 440 },
      text: texts['common.go_out_anyway'],
      stay: texts['common.back_to_checklist'],
      leave: texts['common.leave_anyway'],
    });
    handler(leaves);
  }

  private async askToLeave(
    question: InputsOf<LeaveDialog> & { readonly title: string },
  ): Promise<boolean | null> {
    const options = { cssClass: 'question checkout-manual-modal' };
    return (await this.dialogs.open(LeaveDialog, question, options)) ?? null;
  }

  private async askInDialog(options: ConfirmationOptions): Promise<void> {
    const { title, message = '', icon = 'info', inputs = [], buttons, enableBackdropDismiss } = options;
    const answer = await this.dialogs.open(
      NoticeDialog,
      { title, message, icon, inputs, buttons },
      { cssClass: 'question', backdropDismiss: enableBackdropDismiss ?? false },
    );
    answer?.button.handler?.(answer.data);
  }

  private askInAlert(options: ConfirmationOptions): Promise<void> {
    const { title, subTitle, message, cssClass = '', inputs = [], buttons, enableBackdropDismiss } = options;
    return this.alert({
      header: title,
      subHeader: subTitle,
      message,
      cssClass: `question ${cssClass}`,
      backdropDismiss: enableBackdropDismiss ?? true,
      inputs: inputs.map(({ handler, ...field }) => ({
        ...field,
        handler: () => handler?.(),
        attributes: { 'aria-label': field.label ?? field.placeholder, onInput: () => handler?.() },
      })),
      buttons: buttons.map(({ text, role, handler }) => ({
        text,
        role,
        // Only a plain false keeps the alert open; it does not wait for what the handler starts.
        handler: (data?: Record<string, string>) => handler?.(data ?? {}) !== false,
      })),
    });
  }

  /** A dialog with one button that closes it. */
  private async tell(
    title: string,
    message: string,
    icon: NoticeIcon | null,
    cssClass?: string,
  ): Promise<void> {
    const texts = await this.texts(['common.close']);
    const buttons = [{ text: texts['common.close'] }];
    await this.dialogs.open(NoticeDialog, { title, message, icon, buttons }, { cssClass });
  }

  private async alert({ message = '', cssClass = '', ...options }: PhoneAlertOptions): Promise<void> {
    const alert = await this.alerts.create({
      ...options,
      message: cleanMarkup(message),
      cssClass: `notice ${cssClass}`,
    });
    await alert.present();
  }

  private async toast({ message = '', ...options }: ToastOptions & { message?: string }): Promise<void> {
    const { Toasts } = await import('./toasts');
    await this.injector.get(Toasts).show({ ...options, message: escapeMarkup(message), cssClass: 'notice' });
  }

  /** Waits for the table of texts where it is still on its way. */
  private texts<Key extends string>(keys: Key[]): Promise<Readonly<Record<Key, string>>> {
    return firstValueFrom(this.translate.get(keys));
  }
}
