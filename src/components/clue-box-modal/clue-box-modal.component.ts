import { Component, ElementRef, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckSquareIcon } from '@/icons/icons/check-square.icon';
import { CloseFilledIcon } from '@/icons/icons/close-circle-filled.icon';
import { InfoSquareIcon } from '@/icons/icons/info-square.icon';
import { WifiIcon } from '@/icons/icons/wifi.icon';

export type ClueBoxColor = 'grey' | 'green' | 'red' | 'yellow' | 'light-blue' | 'blue';

/** A notice inside a page or dialog. */
@Component({
  selector: 'clue-box-modal',
  imports: [CheckSquareIcon, CloseFilledIcon, InfoSquareIcon, TranslatePipe, WifiIcon],
  templateUrl: './clue-box-modal.component.html',
  styleUrl: './clue-box-modal.component.scss',
  host: { '[class]': 'backgroundColor()' },
})
export class ClueBoxModalComponent {
  readonly title = input<string>();
  /** Markup. */
  readonly text = input<string>();
  readonly backgroundColor = input<ClueBoxColor>('grey');
  readonly icon = input('info');
  readonly linkText = input<string>();
  /** Handed back when the link is pressed. */
  readonly data = input<string>();

  readonly sendData = output<string | undefined>();
  /** The closed box, which stays hidden until its host sets `hidden` to false again. */
  readonly onClose = output<HTMLElement>();

  private readonly box = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected closeBox(): void {
    this.box.hidden = true;
    this.onClose.emit(this.box);
  }
}
