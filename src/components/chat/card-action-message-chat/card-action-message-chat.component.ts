import { afterRenderEffect, Component, ElementRef, inject, input, output, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ForwardIcon } from '@/icons/icons/forward.icon';
import { ReplyIcon } from '@/icons/icons/reply.icon';

export type MessageAction = 'forward' | 'reply';

/** What can be done with a held message. Placed right after the page's title bar, it lies over what follows. */
@Component({
  selector: 'pm-card-action-message-chat',
  imports: [ForwardIcon, ReplyIcon, TranslatePipe],
  template: `
    @if (open()) {
      <div class="bar">
        <button #first type="button" class="pm-button" data-tone="dark" (click)="actionClick.emit('forward')">
          <icon-forward aria-hidden="true" /> {{ 'chat.to_forward' | translate }}
        </button>
        <button type="button" class="pm-button" data-tone="dark" (click)="actionClick.emit('reply')">
          <icon-reply aria-hidden="true" /> {{ 'chat.to_respond' | translate }}
        </button>
      </div>
    }
  `,
  styleUrl: './card-action-message-chat.component.scss',
  host: { '(document:click)': 'clickout($event)', '(keydown.escape)': 'escape()' },
})
export class CardActionMessageChatComponent {
  readonly open = input(false);
  /** By a click elsewhere. After an action the page hides the card itself. */
  readonly close = output();
  readonly actionClick = output<MessageAction>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly first = viewChild<ElementRef<HTMLElement>>('first');
  private focusedBefore: Element | null = null;

  constructor() {
    // The keyboard would have all the messages between the held one and the card to go through.
    afterRenderEffect(() => {
      this.focusedBefore = document.activeElement;
      this.first()?.nativeElement.focus({ preventScroll: true });
    });
  }

  protected escape(): void {
    if (this.focusedBefore instanceof HTMLElement) this.focusedBefore.focus({ preventScroll: true });
    this.close.emit();
  }

  protected clickout(click: Event): void {
    if (this.open() && !click.composedPath().includes(this.host)) this.close.emit();
  }
}
