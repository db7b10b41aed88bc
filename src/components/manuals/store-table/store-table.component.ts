import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { TableComponent } from '@/components/table/table.component';
import type { ManualStoreRow } from '@/interfaces/manuals/manual-follow-up';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { ManualUtils } from '@/util/manuals/manual-utils';
import { PlatformService } from '@/util/platform/platform.service';
import { AttemptsPipe } from '../attempts.pipe';
import { CallButtonComponent } from '@/components/stores/call-button/call-button.component';
import { CommentsButtonComponent } from '../comments-button/comments-button.component';
import { StorePeopleComponent } from '../store-people/store-people.component';
import { StoreBadges } from './store-badges';

/** The stores of a manual for head office: a table on the desktop, rows on a phone. */
@Component({
  selector: 'pm-store-table',
  imports: [
    AttemptsPipe,
    CallButtonComponent,
    CommentsButtonComponent,
    IonIcon,
    NgTemplateOutlet,
    NormalizeNamePipe,
    StoreBadges,
    StorePeopleComponent,
    TableComponent,
    TranslatePipe,
  ],
  templateUrl: './store-table.component.html',
  styleUrl: './store-table.component.scss',
})
export class StoreTableComponent {
  readonly stores = input.required<readonly ManualStoreRow[]>();
  /** See `StoreBadges`. */
  readonly showsRejection = input(false);
  readonly onOpen = output<ManualStoreRow>();

  protected readonly isWeb = inject(PlatformService).isWeb;

  /** The id of the one store whose people are shown. They stay so when the list is read anew. */
  protected readonly expanded = signal<number | null>(null);
  protected readonly hasLimit = computed(() => this.stores().some((store) => ManualUtils.sendLimitOf(store)));

  protected expandItem(store: ManualStoreRow): void {
    this.expanded.update((open) => (open === store.id ? null : store.id));
  }
}
