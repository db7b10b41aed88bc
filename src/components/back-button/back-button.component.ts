import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

/** The arrow before a title. Whoever places it listens to its `click`. */
@Component({
  selector: 'pm-back-button',
  imports: [PMIcon, TranslatePipe],
  template: `
    <button type="button" class="pm-icon-button" [attr.aria-label]="'common.return' | translate">
      <pm-icon src="Iconly/Light/Arrow - Left 4" />
    </button>
  `,
  // The arrow, not the room around it, stands on the page's edge.
  styles: ':host { display: flex; margin-inline-start: -12px }',
})
export class BackButtonComponent {}
