import { Component } from '@angular/core';
import { IconModule } from '@/icons/icon.module';

@Component({
  selector: 'workbench-icons',
  imports: [IconModule],
  template: `<icon-add-photo /><icon-check-square /><icon-xls /><ion-notification /><icon-btn-left />
    <pm-icon src="Iconly/Light/Close Square" /><pm-icon src="Iconly/Light/24/Lock" />`,
})
export class IconsSection {}
