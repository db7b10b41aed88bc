import { Component, inject, input, model, output } from '@angular/core';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { PlatformService } from '@/util/platform/platform.service';

/** The search box above a selection list: on the web it has no buttons, and only the Enter key searches. */
@Component({
  selector: 'pm-input-filter',
  imports: [SearchBoxComponent],
  template: `
    <pm-search-box
      [placeholder]="placeholder()"
      [withButtons]="withButtons()"
      [(text)]="text"
      (searched)="onSearch.emit($event)"
      (cancelled)="onClear.emit()"
    />
  `,
  styles: ':host { display: block }',
})
export class InputFilterComponent {
  readonly placeholder = input('');
  /** What stands in the field: at first what the list is searched for. */
  readonly text = model('');
  readonly withButtons = input(!inject(PlatformService).isWeb);
  readonly onSearch = output<string>();
  readonly onClear = output();
}
