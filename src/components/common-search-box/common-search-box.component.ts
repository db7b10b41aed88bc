import { Component, input, model, output } from '@angular/core';
import { Lifetime } from '@/util/lifetime/lifetime';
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

  private readonly search = new Lifetime().debounce(PAUSE, (text: string) => this.onSearch.emit(text));

  protected type(text: string): void {
    this.textFilter.set(text);
    this.search(text);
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
