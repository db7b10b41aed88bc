import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PageRef } from '@/util/navigation/page-ref';

/** A group's name and picture. */
@Component({
  selector: 'page-form-group',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  template: `
    <pm-title-bar form="phone" [heading]="'common.page_not_built' | translate" (back)="page.close()" />
    <ion-content class="pm-page" />
  `,
  host: { class: 'pm-narrow-page' },
})
export class FormGroupChatPage {
  /** Of the group that is edited. */
  readonly chatPath = input<string>();

  protected readonly page = inject(PageRef);
}
