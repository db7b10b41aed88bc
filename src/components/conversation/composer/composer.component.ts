import {
  afterRenderEffect,
  booleanAttribute,
  Component,
  type ElementRef,
  input,
  model,
  output,
  viewChild,
} from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { EmojiPickerComponent } from '@/components/emoji-picker/emoji-picker.component';
import { TextAreaAutoSizeDirective } from '@/directives/text-area-auto-size.directive';
import { SendIcon } from '@/icons/icons/send.icon';

/**
 * The foot of a conversation: a text that grows, emoji and the send button. What is marked `lead` stands before the
 * box, `tool` inside its end, `card` (a quote, a chosen file) above the text. The class `page-foot` fits it below a
 * page's content.
 */
@Component({
  selector: 'pm-composer',
  imports: [EmojiPickerComponent, IonIcon, SendIcon, TextAreaAutoSizeDirective, TranslatePipe],
  templateUrl: './composer.component.html',
  styleUrl: './composer.component.scss',
  host: { '[class.field]': 'asField()' },
})
export class ComposerComponent {
  /** The page empties it once it is sent. */
  readonly text = model('');
  readonly showEmojiPicker = model(false);
  readonly placeholder = input.required<string>();
  /** By default any text can be sent. */
  readonly canSend = input<boolean>();
  /** No text can be written. */
  readonly disabled = input(false, { transform: booleanAttribute });
  /** One field among others, whose form has a button of its own. */
  readonly asField = input(false, { transform: booleanAttribute });
  /** The lines with which the box begins. */
  readonly rows = input(1);
  /** Pixels. */
  readonly maxHeight = input(120);
  readonly onSend = output();
  /** The keyboard or the emoji are about to cover the end of the conversation. */
  readonly onWrite = output();

  private readonly field = viewChild.required<ElementRef<HTMLTextAreaElement>>('field');
  private readonly size = viewChild.required(TextAreaAutoSizeDirective);

  constructor() {
    // Emoji and the page change the text without an input event.
    afterRenderEffect(() => {
      this.text();
      this.size().adjust();
      const field = this.field().nativeElement;
      if (this.showEmojiPicker()) field.scrollTop = field.scrollHeight;
    });
  }

  protected switchEmojiPicker(): void {
    if (this.showEmojiPicker()) this.field().nativeElement.focus();
    else this.write(true);
  }

  protected write(withEmoji: boolean): void {
    this.showEmojiPicker.set(withEmoji);
    this.onWrite.emit();
  }
}
