import { Component, input } from '@angular/core';
import { GroupAlertIcon } from '@/icons/icons/group-alert.icon';
import { GroupCheckIcon } from '@/icons/icons/group-check.icon';
import { GroupTimesIcon } from '@/icons/icons/group-times.icon';
import type { StoreGroup } from '@/interfaces/stores/store-group';
import { CountedPipe } from '@/pipes/counted.pipe';
import type { OfferedGroup } from '@/util/stores/recipient-choice';

/** After a group's name: nothing, the number of its stores, or also how many are marked and a sign. */
export type BadgeDetail = 'name' | 'total' | 'marked';

/** A group of stores, pressed while it is chosen. Its content is the name. */
@Component({
  selector: 'button[pm-group-badge]',
  imports: [CountedPipe, GroupAlertIcon, GroupCheckIcon, GroupTimesIcon],
  templateUrl: './group-badge.component.html',
  styleUrl: './group-badge.component.scss',
  host: { '[attr.aria-pressed]': 'group().checked' },
})
export class GroupBadgeComponent {
  readonly group = input.required<StoreGroup & Partial<OfferedGroup>>();
  readonly detail = input.required<BadgeDetail>();
}
