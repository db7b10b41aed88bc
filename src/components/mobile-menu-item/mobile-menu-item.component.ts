import { Component, computed, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import {
  construct,
  constructOutline,
  folderOpen,
  folderOpenOutline,
  home,
  homeOutline,
  list,
  listOutline,
  megaphone,
  megaphoneOutline,
  person,
  personOutline,
  reader,
  readerOutline,
  statsChart,
  statsChartOutline,
} from 'ionicons/icons';

/** Filled for the page being shown, in outline for the others. */
const ICONS = {
  'ios-home': [home, homeOutline],
  'ios-folder-open': [folderOpen, folderOpenOutline],
  'ios-megaphone': [megaphone, megaphoneOutline],
  'ios-list': [list, listOutline],
  'ios-list-box': [reader, readerOutline],
  'ios-stats': [statsChart, statsChartOutline],
  'ios-build': [construct, constructOutline],
  'ios-contact': [person, personOutline],
} as const;

export interface MenuItemOptions {
  /** The code of the destination. */
  readonly id: string;
  /** Its page is being shown. */
  readonly active: boolean;
  readonly menuIcon: keyof typeof ICONS;
  readonly title: string;
}

/** One destination of the bar at the foot of the screen. */
@Component({
  selector: 'pm-mobile-menu-item',
  imports: [IonIcon],
  template: `
    <button
      type="button"
      [attr.aria-current]="options().active ? 'page' : null"
      (click)="onClick.emit(options().id)"
    >
      <ion-icon [icon]="icon()" aria-hidden="true" />
      <span>{{ options().title }}</span>
    </button>
  `,
  styleUrl: './mobile-menu-item.component.scss',
})
export class MobileMenuItemComponent {
  readonly options = input.required<MenuItemOptions>();
  readonly onClick = output<string>();

  protected readonly icon = computed(() => ICONS[this.options().menuIcon][this.options().active ? 0 : 1]);
}
