import { Component, type ElementRef, inject, input, model, output, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SearchIcon } from '@/icons/icons/search.icon';
import { PlatformService } from '@/util/platform/platform.service';

/** The search box of every list. A list that follows each key binds `text`; one that waits listens to `searched`. */
@Component({
  selector: 'pm-search-box',
  imports: [SearchIcon, TranslatePipe],
  templateUrl: './search-box.component.html',
  styleUrl: './search-box.component.scss',
  host: { class: 'pm-box' },
})
export class SearchBoxComponent {
  protected readonly isWeb = inject(PlatformService).isWeb;
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  readonly placeholder = input.required<string>();
  /** On the desktop it stands on the box's border once a text has taken the place of the placeholder. */
  readonly caption = input('');
  readonly text = model('');
  readonly maxLength = input<number | null>(50);
  /** The magnifier can be pressed, and a button empties the box. */
  readonly withButtons = input(true);
  /** In place of "common.cancel". */
  readonly cancelText = input('');
  /** By the Enter key or the magnifier. */
  readonly searched = output<string>();
  /** The box was emptied by its button; this is what it held. */
  readonly cancelled = output<string>();

  focus(): void {
    this.field().nativeElement.focus();
  }

  protected search(): void {
    // A phone's keyboard would cover what is found.
    if (!this.isWeb) this.field().nativeElement.blur();
    this.searched.emit(this.text());
  }

  protected cancel(): void {
    const held = this.text();
    this.text.set('');
    // The button goes with the text, and the keyboard's place would go with it.
    if (this.isWeb) this.focus();
    this.cancelled.emit(held);
  }
}
