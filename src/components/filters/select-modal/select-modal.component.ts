import { Component, inject, input, output } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { AlertInfoComponent } from '../../alert-info/alert-info.component';
import { BulkWork } from '@/util/filters/bulk-work';

/** The frame of a filter dialog on the phone: a way back, the content, and one button that applies the choice. */
@Component({
  selector: 'pm-select-modal',
  imports: [AlertInfoComponent, DialogFrame, IonSpinner, PMIcon, TranslatePipe],
  templateUrl: './select-modal.component.html',
  styleUrl: './select-modal.component.scss',
})
export class SelectModalComponent {
  readonly disabledApplyButton = input(true);
  readonly onClose = output();
  readonly onApply = output();

  protected readonly bulkWork = inject(BulkWork);

  protected close(): void {
    if (!this.bulkWork.isRunning()) this.onClose.emit();
  }
}
