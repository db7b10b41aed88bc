import { Component, DestroyRef, inject, input, model, output } from '@angular/core';
import { SearchIcon } from '@/icons/icons/search.icon';

/** The search starts by itself once nothing has been typed for so long. */
const PAUSE = 2000;

/** A search field with a button that leaves the search. */
@Component({
  selector: 'pm-common-search-box',
  imports: [SearchIcon],
  templateUrl: './common-search-box.component.html',
  styleUrl: './common-search-box.component.scss',
})
export class CommonSearchBoxComponent {
  readonly placeholder = input('');
  readonly textFilter = model('');
  readonly cancelButton = input('');
  readonly onSearch = output<string>();
  /** The text that the field holds. */
  readonly onCancel = output<string>();

  private search?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.search));
  }

  protected type(text: string): void {
    this.textFilter.set(text);
    clearTimeout(this.search);
    this.search = setTimeout(() => this.onSearch.emit(text), PAUSE);
  }

  protected cancel(): void {
    clearTimeout(this.search);
    this.onCancel.emit(this.textFilter());
  }
}
