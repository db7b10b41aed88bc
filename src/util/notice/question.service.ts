import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { escapeMarkup } from '@/util/markup/clean-markup';
import type { ConfirmationOptions, NoticeAnswer, NoticeIcon } from './notice-options';
import { NoticeService } from './notice.service';
import { asMarkup, asText, type Wording } from './wording';

export interface Question {
  readonly title: Wording;
  readonly message?: Wording;
  /** The address of a photo that is shown below the message. */
  readonly picture?: string;
  readonly icon?: NoticeIcon;
  /** The button that agrees, "common.confirm" by default. */
  readonly confirm?: Wording;
  /** The button that does not, "common.cancel" by default. */
  readonly cancel?: Wording;
  /** What is agreed to cannot be undone. */
  readonly destructive?: boolean;
}

/** The button that agrees is "common.delete" by default. */
export interface TypedDeletion extends Pick<Question, 'confirm' | 'cancel'> {
  /** Tells what to type. */
  readonly title: Wording;
  readonly word: Wording;
  /** The title of the warning that another text brings. */
  readonly notDeleted: Wording;
  /** The text of that warning, "common.typing_error" by default. */
  readonly mistyped?: Wording;
}

/** Questions of yes or no. One that is left without a button, or that a new root closes, is answered with no. */
@Injectable({ providedIn: 'root' })
export class QuestionService {
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly open = new Set<string>();

  async confirm(question: Question): Promise<boolean> {
    const answer = await this.ask(this.confirmation(question));
    return answer?.button.value === 'confirm';
  }

  /** True when the user has typed the word, in any letter case; another text is told to be wrong. */
  async confirmByTyping(deletion: TypedDeletion): Promise<boolean> {
    const {
      title,
      notDeleted,
      mistyped = 'common.typing_error',
      confirm = 'common.delete',
      cancel,
    } = deletion;
    const word = asText(deletion.word, this.translate).toLowerCase();
    const answer = await this.ask({
      ...this.confirmation({ title, confirm, cancel, destructive: true }),
      inputs: [{ name: 'confirm', placeholder: word }],
    });
    if (answer?.button.value !== 'confirm') return false;
    if (answer.data['confirm'].toLowerCase() === word) return true;
    this.notice.showFeedback(
      asText(notDeleted, this.translate),
      asMarkup(mistyped, this.translate),
      'warning',
    );
    return false;
  }

  /** A second press can come before the dialog covers its button: that one gets no dialog, and no answer. */
  private async ask(options: ConfirmationOptions): Promise<NoticeAnswer | undefined> {
    const wording = `${options.title}\n${options.message}`;
    if (this.open.has(wording)) return undefined;
    this.open.add(wording);
    return this.notice.ask(options).finally(() => this.open.delete(wording));
  }

  private confirmation(question: Question): ConfirmationOptions {
    const { title, message = '', picture, icon, destructive } = question;
    const { confirm = 'common.confirm', cancel = 'common.cancel' } = question;
    const photo = picture ? `<img src="${escapeMarkup(picture)}" alt="">` : '';
    return {
      title: asText(title, this.translate),
      message: asMarkup(message, this.translate) + photo,
      icon: icon ?? (destructive ? 'warning' : 'info'),
      enableBackdropDismiss: false,
      buttons: [
        { text: asText(cancel, this.translate), role: 'cancel' },
        { text: asText(confirm, this.translate), value: 'confirm', destructive },
      ],
    };
  }
}
