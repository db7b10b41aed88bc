import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { FilterGroup } from '@/util/filters/filter-item';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { type ImageType, ItemComponent } from '../item/item.component';

/**
 * A row that stands for a set and opens into its members. The list that places it opens the group, and places the
 * members while it is open: `@if (group.opened()) { <div items>…</div> }`.
 */
@Component({
  selector: 'pm-list-group',
  imports: [ItemComponent, PMIcon, TranslatePipe],
  templateUrl: './group.component.html',
  styleUrl: './group.component.scss',
})
export class GroupComponent {
  readonly group = input.required<FilterGroup>();
  readonly imageType = input<ImageType>('round');
  readonly selected = input(false);
  readonly counter = input(true);
  readonly onClick = output<FilterGroup>();
  /** Whether the group is to be open. */
  readonly onOpen = output<boolean>();

  /** Whether it has an arrow. */
  protected readonly opens = computed(() => true);
  protected readonly showsCounter = computed(() => this.counter() && this.group().opened());
  protected readonly isChosen = computed(() => this.selected() || this.group().count().selected > 0);
}
