import { Component, DestroyRef, inject, input, model, output } from '@angular/core';
import { SearchBoxComponent } from '../search-box/search-box.component';

/** The search starts by itself once nothing has been typed for so long. */
const PAUSE = 2000;

/** The search box that searches by itself, and names itself above while it holds a text. */
@Component({
  selector: 'pm-common-search-box',
  imports: [SearchBoxComponent],
  templateUrl: './common-search-box.component.html',
  styles: ':host { display: grid; gap: var(--pm-space-1) }',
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

  protected searchNow(text: string): void {
    clearTimeout(this.search);
    this.onSearch.emit(text);
  }

  protected cancel(held: string): void {
    clearTimeout(this.search);
    this.onCancel.emit(held);
  }
}
