import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PageRef } from '@/util/navigation/page-ref';

/** Sends an announcement into the private conversation with somebody. */
@Component({
  selector: 'page-module-item-send',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  template: `
    <pm-title-bar form="phone" [heading]="'common.page_not_built' | translate" (back)="page.close()" />
    <ion-content class="pm-page" />
  `,
  host: { class: 'pm-narrow-page' },
})
export class ModuleItemSendPage {
  readonly userId = input.required<number | string>();
  readonly announcement = input<{ readonly id: number }>();

  protected readonly page = inject(PageRef);
}
