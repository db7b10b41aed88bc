import { Component, input, output } from '@angular/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { CountComponent } from '../count/count.component';
import { TooltipButtonComponent } from '../tooltip-button/tooltip-button.component';

/** A round button of a web page's toolbar with any icon. */
@Component({
  selector: 'pm-button-action-page',
  imports: [CountComponent, PMIcon, TooltipButtonComponent],
  template: `
    <button type="button" [attr.aria-label]="customTooltip()" (click)="onClick.emit()">
      <pm-icon [src]="iconSrc()" />
    </button>
    <pm-count [of]="count()" />
    @if (customTooltip()) {
      <tooltip-button [customTooltip]="customTooltip()" [left]="left()" />
    }
  `,
  styleUrl: '../round-button/round-button.component.scss',
  host: { class: 'blue' },
})
export class ButtonActionPageComponent {
  readonly iconSrc = input.required<string>();
  /** Shown under the pointer, and the button's name for a screen reader. */
  readonly customTooltip = input<string>();
  readonly left = input<string>();
  /** Shown on the button's edge, such as how many filters are set. */
  readonly count = input<number>();
  readonly onClick = output();
}
