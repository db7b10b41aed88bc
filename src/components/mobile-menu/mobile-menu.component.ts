import { Component, input } from '@angular/core';

/** The bar at the foot of a phone's screen, with a `pm-mobile-menu-item` for each destination. The web has none. */
@Component({
  selector: 'pm-mobile-menu',
  template: `@if (!isWeb()) {
    <nav>
      <div class="entries"><ng-content /></div>
    </nav>
  }`,
  styleUrl: './mobile-menu.component.scss',
})
export class MobileMenuComponent {
  readonly isWeb = input(false);
}
