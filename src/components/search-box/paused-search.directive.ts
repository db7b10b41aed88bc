import { Directive, effect, inject, input } from '@angular/core';
import type { PausedSearch } from '@/util/search/paused-search';
import { SearchBoxComponent } from './search-box.component';

/** Makes a search box that of a `PausedSearch`. The Enter key and the box's buttons do not wait for the pause. */
@Directive({ selector: 'pm-search-box[paused]' })
export class PausedSearchDirective {
  readonly paused = input.required<PausedSearch>();

  constructor() {
    const box = inject(SearchBoxComponent);
    effect(() => box.text.set(this.paused().typed()));
    box.text.subscribe((text) => {
      if (text !== this.paused().typed()) this.paused().type(text);
    });
    box.searched.subscribe(() => this.paused().submit());
    box.cancelled.subscribe(() => this.paused().submit());
  }
}
