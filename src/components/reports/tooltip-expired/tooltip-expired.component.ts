import { Component, input } from '@angular/core';

/** Above the button that holds it, while the pointer or the focus is there: until when the file stood. */
@Component({
  selector: 'pm-tooltip-expired',
  template: '{{ title() }}',
  styleUrl: './tooltip-expired.component.scss',
})
export class TooltipExpiredComponent {
  readonly title = input.required<string>();
}
