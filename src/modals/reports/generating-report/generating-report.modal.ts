import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Tells that the server is still at a report, and will send the link to it by e-mail. */
@Component({
  selector: 'modal-generating-report',
  imports: [DialogFrame, TranslatePipe],
  template: `
    <pm-dialog
      form="card"
      [class.large]="isWeb()"
      [heading]="'photos_report.generating_report' | translate"
      (onClose)="closeModal()"
    >
      <img src="assets/imgs/report-generate.svg" alt="" />
      <h3>{{ 'photos_report.almost_there' | translate }}</h3>
      <p>
        {{ 'photos_report.will_send_email' | translate }}
        <br />
        {{ 'photos_report.download_link' | translate }}
      </p>
    </pm-dialog>
  `,
  styleUrl: './generating-report.modal.scss',
})
export class GeneratingReportModal {
  /** There is room for a large card. */
  readonly isWeb = input(false);
  readonly dialog = inject(DialogRef);

  protected closeModal(): void {
    void this.dialog.close();
  }
}
