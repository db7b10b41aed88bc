import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Opens a section of a filter: its title and the button that clears it. */
@Component({
  selector: 'pm-filters-header',
  imports: [TranslatePipe],
  templateUrl: './filters-header.component.html',
  styleUrl: './filters-header.component.scss',
})
export class FiltersHeaderComponent {
  readonly showClearFilter = input(true);
  readonly countSelectedFilters = input(0);
  readonly onClearAll = output();
}
