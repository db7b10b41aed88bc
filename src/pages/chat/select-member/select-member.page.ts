import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { ChatInfo, NewChat } from '@/interfaces/chat/chat';
import { PageRef } from '@/util/navigation/page-ref';

/** Chooses the members of a group. */
@Component({
  selector: 'page-select-member',
  imports: [IonContent, TitleBarComponent, TranslatePipe],
  template: `
    <pm-title-bar form="phone" [heading]="'common.page_not_built' | translate" (back)="page.close()" />
    <ion-content class="pm-page" />
  `,
  host: { class: 'pm-narrow-page' },
})
export class SelectMemberPage {
  /** The group that is to be created, or the one that is edited. */
  readonly chat = input.required<ChatInfo | NewChat>();
  readonly isCreate = input(false);
  /** Of the group that is edited, without the user. */
  readonly members = input<readonly string[]>([]);

  protected readonly page = inject(PageRef);
}
