import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SearchIcon } from '@/icons/icons/search.icon';

/** The magnifier of a title bar, which shows and hides the page's search box. */
@Component({
  selector: 'pm-search-toggle',
  imports: [SearchIcon, TranslatePipe],
  template: `
    <button
      type="button"
      class="pm-icon-button"
      [attr.aria-label]="'common.search' | translate"
      [attr.aria-expanded]="open()"
      (click)="toggled.emit()"
    >
      <icon-search />
    </button>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class SearchToggleComponent {
  readonly open = input.required<boolean>();
  readonly toggled = output();
}
