/*
 * Draws the profile of a store or a person above a bar of the tasks done. The same template serves
 * both, because toCard gives a store a user of its own, with the store's name as userName.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FractionBarComponent } from '@/components/fraction-bar/fraction-bar.component';
import { InfoProfileComponent } from '@/components/info-profile/info-profile.component';
import { CountedPipe } from '@/pipes/counted.pipe';
import type { PersonCard, StoreCard } from './engagement-card';

/** The engagement of one store, or of all those that somebody looks after. */
@Component({
  selector: 'pm-dash-store-card-task',
  imports: [CountedPipe, FractionBarComponent, InfoProfileComponent, TitleCasePipe, TranslatePipe],
  template: `
    @let shown = store();
    <span class="pm-row">
      <info-profile class="grows" [user]="shown.user" />
      @if (shown.storesCount; as count) {
        <span class="pm-muted">{{ count | counted: 'store' | titlecase }}</span>
      }
    </span>
    <pm-fraction-bar [label]="'dashboard.tasks' | translate" [figures]="shown" />
  `,
  styles: ':host { --profile-avatar: 36px }',
  host: { class: 'pm-stack' },
})
export class DashStoreCardTaskComponent {
  /**
   * The number of stores is shown only where it is truthy, so it is left out for a store, which
   * has none, and also for a person with 0 stores.
   */
  readonly store = input.required<PersonCard | StoreCard>();
}
