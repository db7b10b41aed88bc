/*
 * Shows one store row and keeps no state of its own. The row and whether it stands open both come
 * from the parent. The two events carry no data, so whoever listens must already know which store
 * the card belongs to.
 */
import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ExpandableComponent } from '@/components/expandable/expandable.component';
import { AttemptsPipe } from '@/components/manuals/attempts.pipe';
import { CallButtonComponent } from '@/components/stores/call-button/call-button.component';
import { CommentsButtonComponent } from '@/components/manuals/comments-button/comments-button.component';
import { StorePeopleComponent } from '@/components/manuals/store-people/store-people.component';
import type { ManualStoreRow } from '@/interfaces/manuals/manual-follow-up';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';

/** One store of the list, edged in the colour of its status. */
@Component({
  selector: 'li[store-card]',
  imports: [
    AttemptsPipe,
    CallButtonComponent,
    CommentsButtonComponent,
    ExpandableComponent,
    IonIcon,
    NormalizeNamePipe,
    StorePeopleComponent,
    TranslatePipe,
  ],
  templateUrl: './store-card.html',
  styleUrl: './store-card.scss',
  host: { class: 'pm-card flush', '[style.border-left-color]': 'store().status.backColor' },
})
export class StoreCard {
  readonly store = input.required<ManualStoreRow>();
  /**
   * The card never changes this itself: it can only emit, and the parent answers with a new value.
   */
  readonly expanded = input.required<boolean>();
  readonly onExpand = output();
  readonly onOpen = output();

  /**
   * Angular templates cannot reach the global `Infinity`, only members of the class, so it is
   * handed over here.
   */
  protected readonly uncapped = Infinity;
}
