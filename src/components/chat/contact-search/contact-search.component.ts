/*
 * Ties a search box to the list it is given: the text is bound both ways to the list's
 * `textFilter`, and searching and cancelling call the list's own methods.
 */
import { afterNextRender, Component, input, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import type { ContactList } from '@/util/chat/contact-list';

/** The search box of a list of contacts. It takes the focus when it appears. */
@Component({
  selector: 'pm-contact-search',
  imports: [SearchBoxComponent, TranslatePipe],
  template: `
    <pm-search-box
      [placeholder]="'common.store_responsible_area' | translate"
      [(text)]="list().textFilter"
      (searched)="list().search($event)"
      (cancelled)="list().removeFilter()"
    />
  `,
})
export class ContactSearchComponent {
  readonly list = input.required<ContactList>();

  private readonly box = viewChild.required(SearchBoxComponent);

  constructor() {
    // The required query has no box to give until the view is rendered, and would throw.
    afterNextRender(() => this.box().focus());
  }
}
