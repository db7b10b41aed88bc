import { Component, inject, input, linkedSignal, output } from '@angular/core';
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
  readonly placeholder = input('');
  /** What the list is searched for at present. */
  readonly text = input('');
  /** Without them, only the Enter key searches. */
  readonly withButtons = input(!inject(PlatformService).isWeb);
  readonly onSearch = output<string>();
  readonly onClear = output();

  protected readonly typed = linkedSignal(() => this.text());

  protected clear(): void {
    this.typed.set('');
    this.onClear.emit();
  }
}
