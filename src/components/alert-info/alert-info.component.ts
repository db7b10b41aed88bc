import { Component, input } from '@angular/core';
import { AlertServiceTypes } from '@/util/alert/alert.service';
import { openBanner } from '@/util/alert/open-banner';
import { AlertComponent } from '../alert/alert.component';

/** The banner that `AlertService.showAlertsInfo` opens, if the data name the same `id` or, like it, none. */
@Component({
  selector: 'pm-alert-info',
  imports: [AlertComponent],
  template: `
    @if (banner(); as data) {
      <pm-alert [data]="data" [fixedMenu]="fixedMenu()" (onClose)="banner.set(null)" />
    }
  `,
})
export class AlertInfoComponent {
  readonly id = input<string>();
  readonly fixedMenu = input(false);
  protected readonly banner = openBanner(AlertServiceTypes.ALERT_INFO, ({ id }) => id === this.id());
}
