import { inject, Injectable, Injector, type Type } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { dialogInjector, type DialogRef } from '@/util/navigation/dialog-ref';
import type { InputsOf } from '@/util/navigation/page-types';

type AnswerOf<Notice> = Notice extends { readonly dialog: DialogRef<infer Answer> } ? Answer : never;

interface NoticeDialogOptions {
  readonly cssClass?: string;
  /** Whether a click outside and Escape close the dialog. */
  readonly backdropDismiss?: boolean;
}

/**
 * Opens the dialogs of notices. Their code comes with the first page and not when they are first opened,
 * so that a lost network can be told.
 */
@Injectable({ providedIn: 'root' })
export class NoticeDialogs {
  private readonly modals = inject(ModalController);
  private readonly injector = inject(Injector);

  /** The answer; nothing when the dialog was left without one. */
  async open<Notice extends { readonly dialog: DialogRef<never> }>(
    component: Type<Notice>,
    inputs: InputsOf<Notice> & { readonly title: string },
    { cssClass = '', backdropDismiss = true }: NoticeDialogOptions = {},
  ): Promise<AnswerOf<Notice> | undefined> {
    const element: HTMLIonModalElement = await this.modals.create({
      component,
      componentProps: inputs,
      cssClass: `notice ${cssClass}`,
      backdropDismiss,
      htmlAttributes: { 'aria-label': inputs.title },
      injector: dialogInjector(this.injector, (answer) => element.dismiss(answer)),
    });
    await element.present();
    return (await element.onDidDismiss()).data;
  }
}
