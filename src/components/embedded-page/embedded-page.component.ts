import { Component, computed, input } from '@angular/core';

/** Another site's page in a frame. It plays, opens windows and saves files, but cannot lead the application elsewhere. */
@Component({
  selector: 'pm-embedded-page',
  templateUrl: './embedded-page.component.html',
  styleUrl: './embedded-page.component.scss',
})
export class EmbeddedPageComponent {
  /** Has passed `safeWebAddress`. */
  readonly address = input.required<string>();
  /** What the page is, for a screen reader. */
  readonly label = input.required<string>();

  protected readonly isOwnOrigin = computed(
    () => new URL(this.address(), document.baseURI).origin === location.origin,
  );
}
