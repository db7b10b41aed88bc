import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PageRef } from '@/util/navigation/page-ref';

/** Who is on the other side of a conversation. */
@Component({
  selector: 'page-profile-chat',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  template: `
    <pm-title-bar form="phone" [heading]="'common.page_not_built' | translate" (back)="page.close()" />
    <ion-content class="pm-page" />
  `,
  host: { class: 'pm-narrow-page' },
})
export class ProfileChatPage {
  readonly chatPath = input.required<string>();
  readonly group = input(false);

  protected readonly page = inject(PageRef);
}
