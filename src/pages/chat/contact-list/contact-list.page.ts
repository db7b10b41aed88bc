import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PageRef } from '@/util/navigation/page-ref';

/** With whom a new conversation can be begun. */
@Component({
  selector: 'page-contact-list',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  template: `
    <pm-title-bar form="phone" [heading]="'common.page_not_built' | translate" (back)="page.close()" />
    <ion-content class="pm-page" />
  `,
  host: { class: 'pm-narrow-page' },
})
export class ContactListPage {
  readonly companyPath = input.required<string>();
  readonly myPath = input<string>();

  protected readonly page = inject(PageRef);
}
