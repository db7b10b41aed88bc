import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { SearchIcon } from '@/icons/icons/search.icon';
import type { ContactList } from '@/util/chat/contact-list';
import { PageRef } from '@/util/navigation/page-ref';

/** The top bar of a page that lists contacts, with the button that opens and closes its search. */
@Component({
  selector: 'pm-contact-title-bar',
  imports: [SearchIcon, TitleBarComponent, TranslatePipe],
  template: `
    <pm-title-bar form="phone" [heading]="heading()" (back)="page.close()">
      <button
        right
        type="button"
        class="pm-icon-button"
        [attr.aria-label]="'common.search' | translate"
        [attr.aria-expanded]="list().showFilter()"
        (click)="list().searchToggle()"
      >
        <icon-search />
      </button>
    </pm-title-bar>
  `,
})
export class ContactTitleBarComponent {
  readonly heading = input.required<string>();
  readonly list = input.required<ContactList>();

  protected readonly page = inject(PageRef);
}
