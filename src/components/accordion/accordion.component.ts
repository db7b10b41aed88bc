import { Component, input, linkedSignal } from '@angular/core';
import { DownIcon } from '@/icons/icons/down.icon';
import { UpIcon } from '@/icons/icons/up.icon';

/** A block whose header opens and closes it. What stands in a closed block keeps its state. */
@Component({
  selector: 'pm-accordion',
  imports: [DownIcon, UpIcon],
  templateUrl: './accordion.component.html',
  styleUrl: './accordion.component.scss',
})
export class AccordionComponent {
  readonly opened = input(false);

  protected readonly isOpen = linkedSignal(() => this.opened());
}
