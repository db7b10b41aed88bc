import { Component, inject, input } from '@angular/core';
import { SearchToggleComponent } from '@/components/search-toggle/search-toggle.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { ContactList } from '@/util/chat/contact-list';
import { PageRef } from '@/util/navigation/page-ref';

/** The top bar of a page that lists contacts, with the button that opens and closes its search. */
@Component({
  selector: 'pm-contact-title-bar',
  imports: [SearchToggleComponent, TitleBarComponent],
  template: `
    <pm-title-bar form="phone" [heading]="heading()" (back)="page.close()">
      <pm-search-toggle right [open]="list().showFilter()" (toggled)="list().searchToggle()" />
    </pm-title-bar>
  `,
})
export class ContactTitleBarComponent {
  readonly heading = input.required<string>();
  readonly list = input.required<ContactList>();

  protected readonly page = inject(PageRef);
}
