import { Component, input, model } from '@angular/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

/** An icon that shows and hides something, such as the search box of a list. */
@Component({
  selector: 'pm-icon-toggle',
  imports: [PMIcon],
  template: `<button
    type="button"
    class="pm-icon-button"
    [attr.aria-label]="label()"
    [attr.aria-expanded]="shown()"
    (click)="shown.set(!shown())"
  >
    <pm-icon [src]="icon()" />
  </button>`,
})
export class IconToggleComponent {
  readonly icon = input.required<string>();
  readonly label = input.required<string>();
  readonly shown = model(false);
}
