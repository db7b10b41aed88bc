import { inject, Injectable, Injector, type Type } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { ServerSession } from '@/http-service/server-session';
import { dialogInjector, type DialogRef } from '@/util/navigation/dialog-ref';
import { answerOf } from '@/util/navigation/overlay-answer';
import type { InputsOf } from '@/util/navigation/page-types';
import { whileChanging } from '@/util/navigation/while-changing';

type AnswerOf<Notice> = Notice extends { readonly dialog: DialogRef<infer Answer> } ? Answer : never;

export interface NoticeDialogOptions {
  /** A question belongs to the pages, and a new root closes it. What is only told stays. */
  readonly isQuestion?: boolean;
  /** Whether a click outside and Escape close the dialog. */
  readonly backdropDismiss?: boolean;
  /** Runs when one of the two has closed it. */
  readonly onBackdrop?: () => void;
  /** It closes by itself then: what it tells is no longer true. */
  readonly until?: Promise<unknown>;
}

/**
 * Opens the dialogs of notices. Their code comes with the first page and not when they are first opened,
 * so that a lost network can be told.
 */
@Injectable({ providedIn: 'root' })
export class NoticeDialogs {
  private readonly modals = inject(ModalController);
  private readonly injector = inject(Injector);
  private readonly serverSession = inject(ServerSession);

  /** The answer; nothing when the dialog was left without one, or belongs to a session that ends. */
  async open<Notice extends { readonly dialog: DialogRef<never> }>(
    component: Type<Notice>,
    inputs: InputsOf<Notice> & { readonly title: string },
    { isQuestion, backdropDismiss = true, onBackdrop, until }: NoticeDialogOptions = {},
  ): Promise<AnswerOf<Notice> | undefined> {
    if (this.serverSession.isEnding) return undefined;
    const element: HTMLIonModalElement = await this.modals.create({
      component,
      componentProps: inputs,
      cssClass: isQuestion ? 'notice question' : 'notice',
      backdropDismiss,
      htmlAttributes: { 'aria-label': inputs.title },
      injector: dialogInjector(this.injector, (answer) => element.dismiss(answer)),
    });
    const answer = answerOf<AnswerOf<Notice>>(element);
    const shown = whileChanging(() => element.present());
    void until?.then(() => element.dismiss());
    const [{ data, role }] = await Promise.all([answer, shown]);
    if (role === 'backdrop') onBackdrop?.();
    return data;
  }

  /** The loading notice too. */
  async closeAll(): Promise<void> {
    const notices = document.querySelectorAll<HTMLIonModalElement | HTMLIonLoadingElement>(
      'ion-modal.notice, ion-loading',
    );
    await Promise.all([...notices].map((notice) => notice.dismiss()));
  }
}
