import { Component, computed } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { GroupComponent } from '../group/group.component';
import { ItemComponent } from '../item/item.component';

/** A group row whose set may be empty: it then does not open. It never shows a counter. */
@Component({
  selector: 'pm-grouped-list',
  imports: [ItemComponent, PMIcon, TranslatePipe],
  templateUrl: '../group/group.component.html',
  styleUrl: '../group/group.component.scss',
})
export class GroupedListComponent extends GroupComponent {
  protected override readonly opens = computed(() => this.group().count().total > 0);
  protected override readonly showsCounter = computed(() => false);
}
