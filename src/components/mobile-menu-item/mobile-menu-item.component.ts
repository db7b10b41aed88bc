import { Component, computed, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

const ICONS = {
  'ios-home': 'home',
  'ios-folder-open': 'folder-open',
  'ios-megaphone': 'megaphone',
  'ios-list': 'list',
  'ios-list-box': 'reader',
  'ios-stats': 'stats-chart',
  'ios-build': 'construct',
  'ios-contact': 'person',
} as const;

export interface MenuItemOptions {
  /** The code of the destination. */
  readonly id: string;
  /** Its page is being shown. */
  readonly active: boolean;
  /** One of the kit's, or the name of a drawing. */
  readonly menuIcon: keyof typeof ICONS | `Iconly/${string}`;
  readonly title: string;
}

/** One destination of the bar at the foot of the screen. */
@Component({
  selector: 'pm-mobile-menu-item',
  imports: [IonIcon, PMIcon],
  template: `
    <button
      type="button"
      [attr.aria-current]="options().active ? 'page' : null"
      (click)="onClick.emit(options().id)"
    >
      @if (kitIcon(); as name) {
        <ion-icon [name]="name" aria-hidden="true" />
      } @else {
        <pm-icon [src]="options().menuIcon" />
      }
      <span>{{ options().title }}</span>
    </button>
  `,
  styleUrl: './mobile-menu-item.component.scss',
})
export class MobileMenuItemComponent {
  readonly options = input.required<MenuItemOptions>();
  readonly onClick = output<string>();

  /** Filled for the page being shown, in outline for the others. */
  protected readonly kitIcon = computed(() => {
    const { active, menuIcon } = this.options();
    const names: Readonly<Record<string, string | undefined>> = ICONS;
    const name = names[menuIcon];
    return name && (active ? name : `${name}-outline`);
  });
}
