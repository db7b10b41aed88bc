/*
 * Adds a tone to each of four shared module signs and draws them as a wrapping row of icon and
 * translated name.
 */
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { MODULE_SIGNS } from '@/util/home/module-signs';

/** The signs of the four modules, whichever of them the company has. */
@Component({
  selector: 'pm-module-item-tour',
  imports: [PMIcon, TranslatePipe],
  template: `
    @for (module of modules; track module.name) {
      <div>
        <span class="pm-disc" [attr.data-tone]="module.tone"><pm-icon [src]="module.icon" /></span>
        <span class="pm-label">{{ module.name | translate }}</span>
      </div>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      gap: var(--pm-space-2);
      padding-top: var(--pm-space-2);
    }

    div {
      display: grid;
      justify-items: center;
      gap: var(--pm-space-1);
    }
  `,
})
export class ModuleItemTourComponent {
  /**
   * The order here is the order on screen. `tone` follows the spread, so it would win over a
   * `tone` in the sign itself. Rows are tracked by `name`, so the names must differ from one
   * another.
   */
  protected readonly modules = [
    { ...MODULE_SIGNS.manuals, tone: 'attention' },
    { ...MODULE_SIGNS.announcements, tone: 'special' },
    { ...MODULE_SIGNS.forms, tone: 'dark' },
    { ...MODULE_SIGNS.shipments, tone: 'info' },
  ] as const;
}
