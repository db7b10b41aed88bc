import { NgTemplateOutlet } from '@angular/common';
import {
  afterNextRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { BackButton, topOverlay } from '@/util/navigation/back-button';
import { PlatformService } from '@/util/platform/platform.service';
import { type DialogForm, dialogForm } from '../dialog-form';
import { Entries } from '../entries';

/**
 * The frame of every dialog: a head, a body that scrolls, and a foot. What is marked `actions` stands in the head,
 * `toolbar` between head and body, `icon` with the heading, and `footer` in the foot, the main button last.
 * A dialog's styles may set `--dialog-width`, `--dialog-padding` and `--dialog-heading-case` on it; the class
 * `headless` is for content that brings its own heading.
 *
 * Once something was entered, neither a click outside nor Escape closes the dialog.
 */
@Component({
  selector: 'pm-dialog',
  imports: [NgTemplateOutlet, TranslatePipe],
  templateUrl: './dialog-frame.html',
  styleUrl: './dialog-frame.scss',
  host: {
    '[attr.data-form]': 'shownForm()',
    '(focusin)': 'entries.note()',
    '(pointerdown)': 'entries.note()',
    '(document:keydown.escape)': 'escape()',
  },
})
export class DialogFrame {
  readonly form = input<DialogForm>('window');
  readonly heading = input<string>();
  /** The actions need the whole head, so only a screen reader gets the heading. */
  readonly hidesHeading = input(false);
  /**
   * The buttons of the head that ask to close: a cross, an arrow back, both or none. "return" is the cross on the
   * desktop, and on a phone the arrow with its word in place of the heading.
   */
  readonly exit = input<'close' | 'back' | 'both' | 'return' | 'none'>('close');
  /** Whether a tap outside may close the dialog, where its opener allows it too. */
  readonly closesOutside = input(true);
  /** A photo or a drawing was entered, which no field shows. */
  readonly holdsPicture = input(false);
  /** The user wants to leave: by the head, by the back button, or by Escape where a click outside does not close. */
  readonly onClose = output();

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly shownForm = dialogForm(this.form);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly entries = new Entries(this.host);
  private readonly body = viewChild.required<ElementRef<HTMLElement>>('body');

  constructor() {
    // A handler of the dialog's own is registered later, and so comes first.
    inject(DestroyRef).onDestroy(inject(BackButton).register(() => this.onClose.emit(), this.host));
    afterNextRender(() => {
      const modal = this.host.closest('ion-modal');
      if (!modal) return;
      modal.addEventListener('didPresent', () => this.letKeysScroll());
      if (!this.closesOutside()) modal.backdropDismiss = false;
      modal.canDismiss = async (_, role) => role !== 'backdrop' || !this.hasEntries();
    });
  }

  protected escape(): void {
    const overlay = topOverlay();
    if (!overlay?.contains(this.host) || overlay.backdropDismiss || this.hasEntries()) return;
    this.onClose.emit();
  }

  private hasEntries(): boolean {
    return this.holdsPicture() || this.entries.exist();
  }

  /** Safari scrolls a text by the keyboard only where it can take the focus. */
  private letKeysScroll(): void {
    const body = this.body().nativeElement;
    if (body.scrollHeight > body.clientHeight && !body.querySelector('a, button, input')) body.tabIndex = 0;
  }
}
