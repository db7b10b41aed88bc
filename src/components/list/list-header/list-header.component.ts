import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Above a selection list: how many of its items are chosen, and the choice of all or none. */
@Component({
  selector: 'pm-list-header',
  imports: [TranslatePipe],
  templateUrl: './list-header.component.html',
  styleUrl: './list-header.component.scss',
})
export class ListHeaderComponent {
  readonly title = input<string>();
  readonly selectedCount = input<number>();
  readonly totalItems = input<number>();
  readonly showSelectAll = input(true);
  readonly showUnselectAll = input(false);
  /** While all items are being chosen or unchosen. */
  readonly loading = input(false);
  readonly onSelectAll = output();
  readonly onUnselectAll = output();

  /** Until the total is known, the chosen ones alone. */
  protected readonly counter = computed(() =>
    [this.selectedCount(), this.totalItems()].filter((count) => count != null).join('/'),
  );
  private readonly isAllChosen = computed(() => this.selectedCount() === this.totalItems());
  protected readonly offersSelectAll = computed(
    () => this.showSelectAll() && !(this.showUnselectAll() && this.isAllChosen()),
  );
  protected readonly offersUnselectAll = computed(
    () => this.showUnselectAll() && this.isAllChosen() && !!this.totalItems(),
  );
}
