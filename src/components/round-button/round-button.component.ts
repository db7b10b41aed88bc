/*
 * Draws a button with one of two icons and emits `onClick` when it is pressed. The tooltip is in
 * the page only while it has a text and the button is enabled.
 */
import { Component, input, output } from '@angular/core';
import { ChartSquareIcon } from '@/icons/icons/chart-square.icon';
import { PlusIcon } from '@/icons/icons/plus.icon';
import { TooltipButtonComponent } from '../tooltip-button/tooltip-button.component';

/** A round button of a web page's toolbar. */
@Component({
  selector: 'round-button',
  imports: [ChartSquareIcon, PlusIcon, TooltipButtonComponent],
  template: `
    <button
      type="button"
      [attr.aria-label]="customTooltip()"
      [disabled]="disabled()"
      (click)="onClick.emit()"
    >
      @switch (btnType()) {
        @case ('add') {
          <icon-plus />
        }
        @case ('chart') {
          <icon-chart-square />
        }
      }
    </button>
    @if (customTooltip() && !disabled()) {
      <tooltip-button [customTooltip]="customTooltip()" [left]="left()" />
    }
  `,
  styleUrl: './round-button.component.scss',
})
export class RoundButtonComponent {
  /**
   * Has no default: when it is left out, neither case matches and the button has no icon.
   */
  readonly btnType = input<'add' | 'chart'>();
  /** Shown under the pointer, and the button's name for a screen reader. */
  readonly customTooltip = input<string>();
  /**
   * Handed to the tooltip unchanged, so it has no effect without `customTooltip`.
   */
  readonly left = input<string>();
  readonly disabled = input(false);
  readonly onClick = output();
}
