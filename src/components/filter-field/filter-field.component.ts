import { NgTemplateOutlet } from '@angular/common';
import { booleanAttribute, Component, input, output } from '@angular/core';
import { RightIcon } from '@/icons/icons/right.icon';

/**
 * One filter of a list of filters: its name leads to where it is chosen, the content below shows the choice. Where that
 * is made in the field itself, as the desktop has room for it, the name is no button.
 */
@Component({
  selector: 'pm-filter-field',
  imports: [NgTemplateOutlet, RightIcon],
  templateUrl: './filter-field.component.html',
  styleUrl: './filter-field.component.scss',
  host: { role: 'group', '[class.disabled]': 'disabled()', '[attr.aria-disabled]': 'disabled() || null' },
})
export class FilterFieldComponent {
  readonly desktop = input(false, { transform: booleanAttribute });
  readonly disabled = input(false);
  readonly goTo = output<true>();

  protected goToFilter(): void {
    if (!this.disabled()) this.goTo.emit(true);
  }
}
