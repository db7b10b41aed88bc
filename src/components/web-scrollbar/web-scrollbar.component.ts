import { Component, inject } from '@angular/core';
import { PlatformService } from '@/util/platform/platform.service';

/** Holds a page's content: on the web it scrolls by itself, on phones the page does. Elements marked `slides` follow. */
@Component({
  selector: 'pm-web-scrollbar',
  template: `
    <div class="column"><ng-content /></div>
    <ng-content select="[slides]" />
  `,
  styleUrl: './web-scrollbar.component.scss',
  host: { '[class.web]': 'isWeb' },
})
export class WebScrollbarComponent {
  protected readonly isWeb = inject(PlatformService).isWeb;
}
