/*
 * Draws a `pm-alert` while the banner signal for the type `ALERT` holds data; its `onClose` sets
 * the signal to null, which takes the element away again.
 */
import { Component, input } from '@angular/core';
import { AlertServiceTypes } from '@/util/alert/alert.service';
import { openBanner } from '@/util/alert/open-banner';
import { AlertComponent } from '../alert/alert.component';

/** The banner that `AlertService.showAlerts` opens. */
@Component({
  selector: 'pm-alert-default',
  imports: [AlertComponent],
  template: `
    @if (banner(); as data) {
      <pm-alert [data]="data" [fixedMenu]="fixedMenu()" (onClose)="banner.set(null)" />
    }
  `,
  styles: 'pm-alert { --banner-width: 1134px }',
})
export class AlertDefaultComponent {
  readonly fixedMenu = input(false);
  protected readonly banner = openBanner(AlertServiceTypes.ALERT);
}
