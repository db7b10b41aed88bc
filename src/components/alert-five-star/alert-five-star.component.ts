/*
 * Draws a `pm-alert` with a row of five stars as its content while the banner signal for
 * `ALERT_FIVE_STAR` holds data, and empties that signal on `onClose`. The stars are a fixed
 * decoration, hidden from screen readers, and do not depend on the data.
 */
import { Component, input } from '@angular/core';
import { StarIcon } from '@/icons/icons/star.icon';
import { AlertServiceTypes } from '@/util/alert/alert.service';
import { openBanner } from '@/util/alert/open-banner';
import { AlertComponent } from '../alert/alert.component';

/** The banner that `AlertService.showAlertsFiveStar` opens: a photo got five stars. */
@Component({
  selector: 'pm-alert-five-star',
  imports: [AlertComponent, StarIcon],
  template: `
    @if (banner(); as data) {
      <pm-alert [data]="data" [fixedMenu]="fixedMenu()" (onClose)="banner.set(null)">
        <div class="stars" aria-hidden="true">
          @for (star of [1, 2, 3, 4, 5]; track star) {
            <icon-star />
          }
        </div>
      </pm-alert>
    }
  `,
  styles: `
    .stars {
      --icon-color: var(--pm-warning);

      color: var(--pm-warning);
    }
  `,
})
export class AlertFiveStarComponent {
  readonly fixedMenu = input(false);

  /**
   * The type is what separates this banner from the one in `AlertDefaultComponent`.
   */
  protected readonly banner = openBanner(AlertServiceTypes.ALERT_FIVE_STAR);
}
