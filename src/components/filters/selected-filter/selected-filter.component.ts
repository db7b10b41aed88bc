import { booleanAttribute, Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { FigurePipe } from '@/pipes/figure.pipe';
import type { FilterItem } from '@/util/filters/filter-item';

/** One chosen value on a filter bar. The bar itself drops the value when asked to. */
@Component({
  selector: 'pm-selected-filter',
  imports: [FigurePipe, PMIcon, TranslatePipe],
  templateUrl: './selected-filter.component.html',
  styleUrl: './selected-filter.component.scss',
  host: { '[class.narrow]': 'withMaxWidth()' },
})
export class SelectedFilterComponent {
  readonly item = input<FilterItem>();
  readonly withMaxWidth = input(false, { transform: booleanAttribute });
  /** Shown when there is no item. */
  readonly title = input('');
  readonly deletable = input(true);
  readonly onDelete = output<FilterItem | undefined>();
}
