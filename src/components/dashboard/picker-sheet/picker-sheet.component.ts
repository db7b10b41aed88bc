import { booleanAttribute, Component, computed, inject, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PullUpComponent } from '@/components/pull-up/pull-up.component';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { PlatformService } from '@/util/platform/platform.service';

/**
 * The frame of a picker of the store report's filter, whose choice is kept whenever it closes. What is marked `icon`
 * stands before the heading, `toolbar` above the list.
 */
@Component({
  selector: 'pm-picker-sheet',
  imports: [DialogFrame, PullUpComponent, TranslatePipe],
  templateUrl: './picker-sheet.component.html',
  styleUrl: './picker-sheet.component.scss',
})
export class PickerSheetComponent {
  readonly heading = input.required<string>();
  /** For a long list. On a phone the sheet is pulled up to fill the screen, and down until it closes. */
  readonly long = input(false, { transform: booleanAttribute });
  readonly onClose = output();
  readonly onClear = output();

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly isResizable = computed(() => this.long() && !this.isWeb);
  protected readonly isMaximized = signal(false);

  protected setMaximized(isTaller: boolean): void {
    if (!isTaller && !this.isMaximized()) this.onClose.emit();
    else this.isMaximized.set(isTaller);
  }
}
