import { Component, inject, input, output } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { AlertInfoComponent } from '../../alert-info/alert-info.component';
import { BulkWork } from '@/util/filters/bulk-work';

/** The frame of a filter dialog on the web, which stands at the right edge of the window. */
@Component({
  selector: 'pm-select-modal-desktop',
  imports: [AlertInfoComponent, DialogFrame, IonSpinner, PMIcon, TranslatePipe],
  templateUrl: './select-modal-desktop.component.html',
  styleUrl: './select-modal-desktop.component.scss',
})
export class SelectModalDesktopComponent {
  readonly heading = input<string>();
  readonly disabledApplyButton = input(true);
  readonly hideBackButton = input(false);
  /** Offers to save or cancel, in place of to apply or clear. */
  readonly saveAndCloseButtons = input(false);
  readonly onClose = output();
  readonly onClear = output();
  readonly onApply = output();

  protected readonly bulkWork = inject(BulkWork);

  protected close(): void {
    if (!this.bulkWork.isRunning()) this.onClose.emit();
  }
}
