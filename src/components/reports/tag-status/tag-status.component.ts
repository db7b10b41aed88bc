import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ReportStatus } from '@/interfaces/reports/report-data';
import { DownloadHistoryUtil } from '@/util/reports/download-history-util';

/** How far a file of the download history is. */
@Component({
  selector: 'pm-tag-status',
  imports: [TranslatePipe],
  template: `
    @if (chip(); as chip) {
      <span class="pm-chip" [attr.data-tone]="chip.tone">{{ chip.text | translate }}</span>
    }
  `,
  styles: `
    .pm-chip {
      justify-content: center;
      min-width: 82px;
    }
  `,
})
export class TagStatusComponent {
  readonly status = input.required<ReportStatus>();

  protected readonly chip = computed(() => DownloadHistoryUtil.getChip(this.status()));
}
