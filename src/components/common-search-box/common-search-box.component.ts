import { Component, input, model, output } from '@angular/core';
import { Lifetime } from '@/util/lifetime/lifetime';
import { SearchBoxComponent } from '../search-box/search-box.component';

/** The search starts by itself once nothing has been typed for so long. */
const PAUSE = 2000;

/** The search box that names itself on its edge while it holds a text, and searches by itself. */
@Component({
  selector: 'pm-common-search-box',
  imports: [SearchBoxComponent],
  templateUrl: './common-search-box.component.html',
  styleUrl: './common-search-box.component.scss',
})
export class CommonSearchBoxComponent {
  readonly placeholder = input('');
  readonly textFilter = model('');
  readonly cancelButton = input('');
  readonly maxLength = input<number | null>(null);
  /** Without it only the Enter key and the magnifier search. */
  readonly searchesTyped = input(true);
  readonly onSearch = output<string>();
  /** The text that the field holds. */
  readonly onCancel = output<string>();

  private readonly search = new Lifetime().debounce(PAUSE, (text: string) => this.onSearch.emit(text));

  protected type(text: string): void {
    this.textFilter.set(text);
    if (this.searchesTyped()) this.search(text);
  }

  protected searchNow(text: string): void {
    this.search.cancel();
    this.onSearch.emit(text);
  }

  protected cancel(held: string): void {
    this.search.cancel();
    this.onCancel.emit(held);
  }
}
