import { Component, input } from '@angular/core';

/** The label of a round button, shown below it. The button itself carries it as its name. */
@Component({
  selector: 'tooltip-button',
  template: '{{ customTooltip() }}',
  styleUrl: './tooltip-button.component.scss',
  host: { 'aria-hidden': 'true', '[style.--left]': 'left()' },
})
export class TooltipButtonComponent {
  readonly customTooltip = input<string>();
  /** Where it begins, from the button's left edge: "-60px" for a button at the edge of the window. */
  readonly left = input<string>();
}
