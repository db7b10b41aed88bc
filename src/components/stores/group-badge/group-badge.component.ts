import { LowerCasePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { GroupAlertIcon } from '@/icons/icons/group-alert.icon';
import { GroupCheckIcon } from '@/icons/icons/group-check.icon';
import { GroupTimesIcon } from '@/icons/icons/group-times.icon';
import type { StoreGroup } from '@/interfaces/stores/store-group';
import type { OfferedGroup } from '@/util/stores/recipient-choice';

/** After a group's name: nothing, the number of its stores, or also how many are marked and a sign. */
export type BadgeDetail = 'name' | 'total' | 'marked';

/** A group of stores, pressed while it is chosen. Its content is the name. */
@Component({
  selector: 'button[pm-group-badge]',
  imports: [GroupAlertIcon, GroupCheckIcon, GroupTimesIcon, LowerCasePipe, TranslatePipe],
  templateUrl: './group-badge.component.html',
  styleUrl: './group-badge.component.scss',
  host: { '[attr.aria-pressed]': 'group().checked' },
})
export class GroupBadgeComponent {
  readonly group = input.required<StoreGroup & Partial<OfferedGroup>>();
  readonly detail = input.required<BadgeDetail>();
}
