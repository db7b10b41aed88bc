import { inject, Injectable, Injector } from '@angular/core';
import type { ToastOptions } from '@ionic/angular';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { ServerSession } from '@/http-service/server-session';
import { escapeMarkup } from '@/util/markup/clean-markup';
import type { InputsOf } from '@/util/navigation/page-types';
import { PlatformService } from '@/util/platform/platform.service';
import { nextPaint } from '@/util/wait/wait';
import { LeaveDialog } from './leave-dialog/leave-dialog';
import { type LoadingHandle, LoadingNotices } from './loading-notices';
import { NoticeDialog } from './notice-dialog/notice-dialog';
import { NoticeDialogs } from './notice-dialogs';
import type { AlertOptions, ConfirmationOptions, NoticeAnswer, NoticeIcon } from './notice-options';

type ToastPosition = ToastOptions['position'];
type LeaveHandler = (leaves: boolean | null) => void;

/**
 * Tells or asks the user something briefly. Texts called markup are cleaned when they are shown; what a caller
 * joins into them it escapes itself.
 */
@Injectable({ providedIn: 'root' })
export class NoticeService {
  private readonly loadings = inject(LoadingNotices);
  private readonly dialogs = inject(NoticeDialogs);
  private readonly translate = inject(TranslateService);
  private readonly platform = inject(PlatformService);
  private readonly injector = inject(Injector);
  private readonly serverSession = inject(ServerSession);

  /** What is being told, by its words: a page whose requests fail together says so once. */
  private readonly feedback = new Map<string, Promise<unknown>>();

  /** Covers the screen until the returned handle is dismissed, or the user has waited long and taps it away. */
  showLoading(content = ''): LoadingHandle {
    return this.loadings.show(content);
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

  /** The same for work that keeps the browser from painting: it begins once the notice is on the screen. */
  async whileBusy<T>(work: () => T): Promise<T> {
    const loading = this.loadings.show('', { isSeenAtOnce: true });
    try {
      await loading.shown;
      await nextPaint();
      return work();
    } finally {
      await loading.dismiss();
    }
  }

  /** Closes itself after `duration` milliseconds. */
  showToast(message: string, duration = 3000, position: ToastPosition = 'bottom'): void {
    void this.toast(message, { duration, position });
  }

  /** Stays until the user has pressed its button. */
  showToastWithButton(message: string, position: ToastPosition = 'bottom'): void {
    void this.toast(message, { position, buttons: [{ text: 'Ok', role: 'cancel' }] });
  }

  /** `text` is markup. */
  showFeedback(title: string, text: string, icon: NoticeIcon = 'info'): void {
    void this.awaitFeedback(title, text, icon);
  }

  /** The same, and waits until it is closed: a dialog that opened meanwhile would cover it. */
  awaitFeedback(title: string, text: string, icon: NoticeIcon): Promise<void> {
    return this.tellOnce([title, text], () => this.openFeedback({ title, message: text, icon }));
  }

  /** The same with the keys of the texts. */
  feedbackByKey(title: string, text: string, icon: NoticeIcon = 'info'): void {
    void this.texts([title, text]).then((texts) => this.showFeedback(texts[title], texts[text], icon));
  }

  /** `text` is the key of what has been done. */
  showSuccess(text: string): void {
    void this.texts(['common.success', text]).then((texts) =>
      this.showFeedback(`${texts['common.success']}!`, texts[text], 'success'),
    );
  }

  showError(): void {
    this.feedbackByKey('common.oops', 'common.error_message', 'error');
  }

  /** Only tells: the caller has ended the session. */
  showUnauthorized(): void {
    this.feedbackByKey('common.session_expired', 'common.session_expired_message', 'info');
  }

  /** For a page that stays open, so that nothing is lost that was written on it. */
  showUnsaved(): void {
    this.feedbackByKey('common.session_expired', 'common.session_expired_unsaved', 'info');
  }

  /** `text` is plain. */
  showMessage(title: string, text: string): void {
    const notice = { title, message: escapeMarkup(text), icon: 'info', buttons: [{ text: 'Ok' }] } as const;
    void this.tellOnce([title, text], () => this.dialogs.open(NoticeDialog, notice));
  }

  /** `info` is markup. */
  showHelp(title: string, info: string): void {
    const notice = { title, message: info, icon: 'info', length: 'long' } as const;
    if (this.platform.isWeb) void this.tell(notice);
    else void this.dialogs.open(NoticeDialog, notice);
  }

  /** `info` is markup. */
  showPhotoHelp(title: string, info: string, large = false): void {
    void this.tell({ title, message: info, length: large ? 'large' : 'long' });
  }

  /** A picture that shows for two seconds. */
  showImageFeedback(title: string, imageUrl: string): void {
    const message = `<img src="${escapeMarkup(imageUrl)}" alt="">`;
    void this.dialogs.open(NoticeDialog, { title, message, duration: 2000 });
  }

  /** The handler of the pressed button runs. */
  showConfirmation(options: ConfirmationOptions): void {
    void this.ask(options);
  }

  /** The same, and waits for the answer; nothing when the question was closed without a button. */
  async ask(options: ConfirmationOptions): Promise<NoticeAnswer | undefined> {
    const { isWeb } = this.platform;
    const { title, subTitle, message = '', icon = 'info', inputs = [], buttons } = options;
    const question = { title, message, icon, inputs, buttons };
    const rules = { isQuestion: true, backdropDismiss: options.enableBackdropDismiss ?? !isWeb };
    const handle = ({ button, data }: NoticeAnswer) => button.handler?.(data);
    if (!isWeb) {
      return this.dialogs.open(
        NoticeDialog,
        { ...question, subTitle, accepts: (answer) => handle(answer) !== false },
        { ...rules, onBackdrop: () => buttons.find(({ role }) => role === 'cancel')?.handler?.({}) },
      );
    }
    const shown = inputs.length ? escapeMarkup(message) : message;
    const answer = await this.dialogs.open(NoticeDialog, { ...question, message: shown }, rules);
    if (answer) handle(answer);
    return answer;
  }

  /** Waits for the choice between some buttons; nothing when a new root has closed the question. */
  async showAlert({ icon, title, text, buttons }: AlertOptions): Promise<string | undefined> {
    const answer = await this.ask({
      icon,
      title,
      message: text,
      enableBackdropDismiss: false,
      buttons: Object.entries(buttons).map(([key, { text, value = key }]) => ({
        text,
        value,
        role: key === 'back' ? 'cancel' : undefined,
      })),
    });
    return answer?.button.value;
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
      ring: remainsToBeDone
        ? { before: 'Faltam', count: remainsToBeDone, after: 'Perguntas', filled: 280 / 440 }
        : { before: 'Nenhuma pergunta pendente', filled: 1 },
      text: texts['common.go_out_anyway'],
      stay: texts['common.back_to_checklist'],
      leave: texts['common.leave_anyway'],
    });
    handler(leaves);
  }

  private async askToLeave(
    question: InputsOf<LeaveDialog> & { readonly title: string },
  ): Promise<boolean | null> {
    return (await this.dialogs.open(LeaveDialog, question, { isQuestion: true })) ?? null;
  }

  private async tellOnce(words: readonly string[], open: () => Promise<unknown>): Promise<void> {
    const key = JSON.stringify(words);
    const shown = this.feedback.get(key) ?? open().finally(() => this.feedback.delete(key));
    this.feedback.set(key, shown);
    await shown;
  }

  private async openFeedback(notice: InputsOf<NoticeDialog> & { readonly title: string }): Promise<void> {
    if (this.platform.isWeb) return this.tell(notice);
    await this.dialogs.open(
      NoticeDialog,
      { ...notice, buttons: [{ text: 'Ok' }] },
      { backdropDismiss: false },
    );
  }

  /** A dialog with one button that closes it. */
  private async tell(notice: InputsOf<NoticeDialog> & { readonly title: string }): Promise<void> {
    const texts = await this.texts(['common.close']);
    await this.dialogs.open(NoticeDialog, { ...notice, buttons: [{ text: texts['common.close'] }] });
  }

  private async toast(message: string, options: ToastOptions): Promise<void> {
    if (this.serverSession.isEnding) return;
    try {
      const { Toasts } = await import('./toasts');
      await this.injector.get(Toasts).show({ message, ...options });
    } catch {
      // The line went before the toasts had come, but a dialog is always there.
      this.showFeedback(message, '');
    }
  }

  /** Waits for the table of texts where it is still on its way. */
  private texts<Key extends string>(keys: Key[]): Promise<Readonly<Record<Key, string>>> {
    return firstValueFrom(this.translate.get(keys));
  }
}
