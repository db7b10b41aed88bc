import { Component, input, output } from '@angular/core';
import { RightIcon } from '@/icons/icons/right.icon';

/** One filter of a list of filters: its name leads to where it is chosen, the content below shows the choice. */
@Component({
  selector: 'pm-filter-field',
  imports: [RightIcon],
  templateUrl: './filter-field.component.html',
  styleUrl: './filter-field.component.scss',
  host: { '[class.disabled]': 'disabled()' },
})
export class FilterFieldComponent {
  /** Without the arrow. */
  readonly desktop = input(false);
  readonly disabled = input(false);
  readonly goTo = output<true>();

  protected goToFilter(): void {
    if (!this.disabled()) this.goTo.emit(true);
  }
}
