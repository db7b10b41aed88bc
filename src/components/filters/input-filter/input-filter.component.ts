import { Component, inject, input, model, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { PlatformService } from '@/util/platform/platform.service';

/** The search box above a selection list. */
@Component({
  selector: 'pm-input-filter',
  imports: [PMIcon, TranslatePipe],
  templateUrl: './input-filter.component.html',
  styleUrl: './input-filter.component.scss',
})
export class InputFilterComponent {
  private readonly isWeb = inject(PlatformService).isWeb;

  readonly placeholder = input('');
  /** What stands in the field: at first what the list is searched for. A list that follows each key binds it. */
  readonly text = model('');
  /** Without them, only the Enter key searches. */
  readonly withButtons = input(!this.isWeb);
  readonly onSearch = output<string>();
  readonly onClear = output();

  protected search(field: HTMLInputElement): void {
    // A phone's keyboard would cover what is found.
    if (!this.isWeb) field.blur();
    this.onSearch.emit(this.text());
  }

  protected clear(): void {
    this.text.set('');
    this.onClear.emit();
  }
}
