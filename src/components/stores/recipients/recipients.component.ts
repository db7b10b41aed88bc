import { booleanAttribute, Component, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { GroupDangerIcon } from '@/icons/icons/group-danger.icon';
import type { SortOrder } from '@/util/sort/sort';
import type { RecipientChoice } from '@/util/stores/recipient-choice';
import { type BadgeDetail, GroupBadgeComponent } from '../group-badge/group-badge.component';
import { RecipientListComponent, type SectionCount } from './recipient-list.component';
import { RecipientTablesComponent } from './recipient-tables.component';

/** The stores step of a wizard: the groups as badges, then what is placed in it, then the chosen groups' stores. */
@Component({
  selector: 'pm-recipients',
  imports: [
    GroupBadgeComponent,
    GroupDangerIcon,
    ListStateComponent,
    RecipientListComponent,
    RecipientTablesComponent,
    SectionHeaderComponent,
    TranslatePipe,
  ],
  templateUrl: './recipients.component.html',
  styleUrl: './recipients.component.scss',
  host: { class: 'pm-stack' },
})
export class RecipientsComponent {
  readonly choice = input.required<RecipientChoice>();
  /** Only the chosen groups and the marked stores show, and nothing can be changed. */
  readonly locked = input(false);
  /** The key of the line under the groups' title. */
  readonly hint = input('');
  /** With "marked" a line also warns of groups that are not whole. */
  readonly badges = input<BadgeDetail>('total');
  /** The list has its own count and search; the tables leave both to the page. */
  readonly layout = input<'list' | 'tables'>('list');
  /** Of the list. */
  readonly sectionCount = input<SectionCount>('selected-stores');
  /** Of the list: the word for stores follows the label of the switch that inverts the marks. */
  readonly switchNamesStores = input(false, { transform: booleanAttribute });
  /** Of the tables: the direction of the last sort, which the next one turns over. */
  readonly orderBy = model<SortOrder>('asc');
}
