/*
 * Draws a button with a placeholder and a count, and below it the projected options while the list
 * is open. Opening, closing and disabling come from `DropDown`; this class adds only what the
 * button shows. The options need both `isWeb()` and `openSelect()`.
 */
import { Component, input } from '@angular/core';
import { CountComponent } from '@/components/count/count.component';
import { DropDown } from '@/components/custom-select/drop-down';
import { ArrowComboIcon } from '@/icons/icons/arrow-combo.icon';

/** A filter bar's box for several choices: it tells how many there are, and drops down what is marked `options`. */
@Component({
  selector: 'pm-common-select-filter',
  imports: [ArrowComboIcon, CountComponent],
  template: `
    <button
      type="button"
      class="box"
      [disabled]="disabled()"
      [attr.aria-expanded]="openSelect()"
      (click)="showDropdown()"
    >
      <span class="name" [class.chosen]="markPlaceholder() && countSelect()">{{ data().placeholder }}</span>
      <pm-count data-tone="primary" [of]="countSelect()" />
      <icon-arrow-combo aria-hidden="true" />
    </button>
    @if (isWeb() && openSelect()) {
      <div class="list"><ng-content select="[options]" /></div>
    }
  `,
  styleUrls: ['../custom-select/select-box.scss', './common-select-filter.component.scss'],
})
export class CommonSelectFilterComponent extends DropDown {
  readonly data = input.required<{ readonly placeholder: string }>();
  /**
   * Given by the host, not counted from the projected options. At 0 the placeholder never gets the
   * class `chosen`.
   */
  readonly countSelect = input(0);
}
