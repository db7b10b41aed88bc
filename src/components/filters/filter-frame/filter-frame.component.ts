import { NgTemplateOutlet } from '@angular/common';
import { booleanAttribute, Component, inject, input, output } from '@angular/core';
import { PlatformService } from '@/util/platform/platform.service';
import { SelectModalComponent } from '../select-modal/select-modal.component';
import { SelectModalDesktopComponent } from '../select-modal-desktop/select-modal-desktop.component';

/** Puts the content of a filter dialog into the frame of the platform. */
@Component({
  selector: 'pm-filter-frame',
  imports: [NgTemplateOutlet, SelectModalComponent, SelectModalDesktopComponent],
  templateUrl: './filter-frame.component.html',
  styles: ':host { display: contents; }',
})
export class FilterFrameComponent {
  readonly saveAndCloseButtons = input(false);
  /** On the web the cross alone closes. */
  readonly hideBackButton = input(false, { transform: booleanAttribute });
  readonly onClose = output();
  readonly onApply = output();
  /** Only the web has a button for it. */
  readonly onClear = output();

  protected readonly isWeb = inject(PlatformService).isWeb;
}
