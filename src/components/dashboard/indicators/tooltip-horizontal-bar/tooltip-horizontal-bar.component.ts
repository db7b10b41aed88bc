import { Component } from '@angular/core';

/** Shows what it holds under the bar in which it is placed, while the pointer rests there. Screen readers always find it. */
@Component({
  selector: 'pm-tooltip-horizontal-bar',
  template: '<ng-content />',
  styleUrl: './tooltip-horizontal-bar.component.scss',
})
export class TooltipHorizontalBarComponent {}
