import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StatusChipComponent } from '@/components/status-chip/status-chip.component';
import type { ManualStoreRow } from '@/interfaces/manuals/manual-follow-up';

/** How a store stands in a manual, and since when. */
@Component({
  selector: 'store-badges',
  imports: [StatusChipComponent, TranslatePipe],
  template: `
    @let row = store();
    @let hasBegun = row.status.code !== 'NI';
    @if (showsRejection() && row.reproval_qty >= 2 && row.lastReproval) {
      <span class="pm-chip" data-tone="danger"
        >{{ 'common.rejected_sing' | translate }} {{ row.lastReproval }}</span
      >
    }
    <pm-status-chip [status]="row.status">
      {{ row.status.code === 'AA' ? ('common.awaiting_approval_abbr' | translate) : row.status.name }}
      {{ hasBegun ? row.lastUpdate : '' }}
    </pm-status-chip>
    @if (hasBegun && row.spaceNotSelected) {
      <span class="pm-chip" data-tone="attention">{{ 'common.dynamic_space_not_selected' | translate }}</span>
    }
  `,
  styles: ':host { display: flex; flex-wrap: wrap; gap: var(--pm-space-1) var(--pm-space-2) }',
})
export class StoreBadges {
  readonly store = input.required<ManualStoreRow>();
  /** Of a store that was sent back more than once it also tells when that last happened. */
  readonly showsRejection = input(false);
}
