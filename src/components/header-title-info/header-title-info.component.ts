/*
 * Shows a heading and adds the icon and the second line only where their inputs call for them.
 */
import { Component, input } from '@angular/core';
import { InfoCircleIcon } from '@/icons/icons/info-circle.icon';

/** The title in a page's top bar, with a second line where it has one. */
@Component({
  selector: 'pm-header-title-info',
  imports: [InfoCircleIcon],
  template: `
    <div class="pm-row">
      <h1>{{ title() }}</h1>
      @if (hasInfo()) {
        <icon-info-circle aria-hidden="true" />
      }
    </div>
    @if (description()) {
      <p class="pm-ellipsis">{{ description() }}</p>
    }
  `,
  styles: `
    :host {
      --icon-width: 16px;

      display: block;
    }

    p {
      margin: 0;
      font-size: var(--pm-text-xs);
      text-transform: none;
      opacity: 0.88;
    }
  `,
})
export class HeaderTitleInfoComponent {
  readonly title = input<string>();
  /**
   * Undefined, null and an empty string all leave the paragraph out.
   */
  readonly description = input<string | null>();
  /**
   * Adds only a sign: the icon has no click handler and is hidden from screen readers.
   */
  readonly hasInfo = input(false);
}
