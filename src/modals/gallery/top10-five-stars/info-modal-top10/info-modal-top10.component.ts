/*
 * Draws the content of the top-ten card from its two inputs and passes a click on its button up to
 * the parent. It keeps no state of its own and neither closes nor opens anything.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { HeartIconBlack } from '@/icons/icons/heart-black.icon';
import { StarUnfilledIcon } from '@/icons/icons/star-unfilled.icon';

/** What the top-ten card says, and its button. */
@Component({
  selector: 'pm-infos-modal-top10',
  imports: [HeartIconBlack, StarUnfilledIcon, TranslatePipe],
  template: `
    <h2 class="pm-row">
      @if (!isWeb()) {
        <icon-heart-black aria-hidden="true" />
      }
      Top 10
    </h2>
    <div class="pm-markup" [innerHTML]="message()"></div>
    <img src="assets/imgs/img-modal-top10.svg" width="240" height="180" alt="" />
    <button type="button" class="pm-button wide" (click)="onClickBtn.emit()">
      <icon-star-unfilled aria-hidden="true" /> {{ 'common.view_gallery' | translate }}
    </button>
  `,
  styleUrl: './info-modal-top10.component.scss',
  host: { class: 'pm-stack', '[class.web]': 'isWeb()' },
})
export class InfoModalTop10Component {
  /**
   * On the web the heart beside the title is left out and the host gets the class "web".
   */
  readonly isWeb = input(false);
  /** Markup. */
  readonly message = input.required<string>();
  /**
   * Carries no value; the parent already holds the notification that the click concerns.
   */
  readonly onClickBtn = output();
}
