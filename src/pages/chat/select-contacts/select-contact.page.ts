import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { ChatMessageView } from '@/interfaces/chat/chat';
import { PageRef } from '@/util/navigation/page-ref';

/** Where a message is forwarded to. */
@Component({
  selector: 'page-select-contact',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  template: `
    <pm-title-bar form="phone" [heading]="'common.page_not_built' | translate" (back)="page.close()" />
    <ion-content class="pm-page" />
  `,
  host: { class: 'pm-narrow-page' },
})
export class SelectContactPage {
  readonly message = input.required<ChatMessageView>();
  readonly originPath = input<string>();

  protected readonly page = inject(PageRef);
}
