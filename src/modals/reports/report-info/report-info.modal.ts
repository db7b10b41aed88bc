/*
 * Presents one report with its status and the action it allows, all derived from the data input by
 * DownloadHistoryUtil, so the view follows when that input changes. The action button does no work
 * here: it closes with both flags set, and cancelling closes with an empty object. Sharing is the
 * exception, as it is carried out from this dialog, which stays open meanwhile.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ReportItemComponent } from '@/components/reports/report-item/report-item.component';
import { TagStatusComponent } from '@/components/reports/tag-status/tag-status.component';
import { type ShownUser, UserInfoComponent } from '@/components/user-info/user-info.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { ReportData } from '@/interfaces/reports/report-data';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { ShareService } from '@/util/file/share.service';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { DownloadHistoryUtil } from '@/util/reports/download-history-util';
import { DownloadHistoryService } from '@/util/reports/download-history.service';

/**
 * Keyed by action type, so an action returned by getActionType needs an entry here to have an
 * icon.
 */
const ICONS = {
  download: 'Iconly/Light/20/Arrow-download',
  regenerate: 'Iconly/Light/20/Arrow-synchronize',
  wait_generating: 'Iconly/Light/20/Time-Circle',
};

/** A phone's view of one file of the download history. Whoever opened it carries out the action. */
@Component({
  selector: 'modal-report-info',
  imports: [
    DateFormatPipe,
    DialogFrame,
    LowerCasePipe,
    PMIcon,
    ReportItemComponent,
    TagStatusComponent,
    TranslatePipe,
    UserInfoComponent,
  ],
  templateUrl: './report-info.modal.html',
  styleUrl: './report-info.modal.scss',
})
export class ReportInfoModal {
  readonly data = input.required<ReportData>();
  readonly user = input<ShownUser>();
  readonly dialog = inject<DialogRef<{ readonly confirm?: true; readonly actionButton?: true }>>(DialogRef);

  private readonly history = inject(DownloadHistoryService);
  private readonly sharing = inject(ShareService);

  protected readonly icons = ICONS;
  protected readonly actionType = computed(() => DownloadHistoryUtil.getActionType(this.data()));
  protected readonly isReady = computed(() => DownloadHistoryUtil.isReady(this.data()));
  protected readonly hasExpired = computed(() => DownloadHistoryUtil.hasExpired(this.data()));
  /**
   * The history is asked about the path just when the action is a download; for 'regenerate' or
   * 'wait_generating' the answer is false without a lookup.
   */
  protected readonly isRefused = computed(
    () => this.actionType() === 'download' && this.history.isRefused(this.data().path),
  );

  protected shareReport(): void {
    // Both values come from one reading of the input, so the path and the id belong to the same
    // report.
    const { path, id } = this.data();
    void this.sharing.shareFile(path, id, { privately: true });
  }

  /**
   * Says nothing about which action was meant, so the opener has to work that out from the report
   * it passed in.
   */
  protected clickButtonAction(): void {
    void this.dialog.close({ confirm: true, actionButton: true });
  }

  /**
   * An empty object rather than no result lets the opener read confirm from it and find it
   * undefined.
   */
  protected cancel(): void {
    void this.dialog.close({});
  }
}
