/*
 * Shows one `ReportData` and carries out the action that `DownloadHistoryUtil.getActionType` picks
 * for it. Action, expiry and user are all computed from the `data` input, so they follow when the
 * parent passes another report. An answer from the details dialog leads into `clickAction`, which
 * downloads the file or has it generated again. The component never changes the report itself:
 * after a regeneration it only emits `update`.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { UserInfoComponent } from '@/components/user-info/user-info.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { ReportData } from '@/interfaces/reports/report-data';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { AlertService } from '@/util/alert/alert.service';
import { Action } from '@/util/failure/action';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { DownloadHistoryUtil } from '@/util/reports/download-history-util';
import { DownloadHistoryService } from '@/util/reports/download-history.service';
import { ReportItemComponent } from '../report-item/report-item.component';
import { TagStatusComponent } from '../tag-status/tag-status.component';
import { TooltipExpiredComponent } from '../tooltip-expired/tooltip-expired.component';

/**
 * Two of the keys, `download` and `regenerate`, are the action types that `clickAction` acts on,
 * so they must keep the same spelling.
 */
const ICONS = {
  download: 'Iconly/Light/12/Cloud-download',
  regenerate: 'Iconly/Light/12/Arrow-synchronize',
  wait_generating: 'Iconly/Light/12/Time-Circle',
};

/** One file of the download history: a row of the table on the desktop, on a phone a card that opens its details. */
@Component({
  selector: 'pm-item-download-table, tr[pm-item-download-table]',
  imports: [
    DateFormatPipe,
    LowerCasePipe,
    PMIcon,
    ReportItemComponent,
    TagStatusComponent,
    TooltipExpiredComponent,
    TranslatePipe,
    UserInfoComponent,
  ],
  templateUrl: './item-download-table.component.html',
  styleUrl: './item-download-table.component.scss',
})
export class ItemDownloadTableComponent {
  readonly data = input.required<ReportData>();
  readonly isWeb = input.required<boolean>();
  /** The file is being generated again, so what the list shows of it is out of date. */
  readonly update = output();

  private readonly alerts = inject(AlertService);
  private readonly history = inject(DownloadHistoryService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly regeneration = new Action({
    coversScreen: true,
    onFailure: () => this.alerts.showAlertModal(DownloadHistoryUtil.getModalFalha(this.translate)),
  });

  protected readonly icons = ICONS;
  protected readonly actionType = computed(() => DownloadHistoryUtil.getActionType(this.data()));
  protected readonly hasExpired = computed(() => DownloadHistoryUtil.hasExpired(this.data()));
  /**
   * Gives `full_name` and `thumb` the names `name` and `photo`. `clickReport` hands this same
   * object to the dialog.
   */
  protected readonly user = computed(() => {
    const { full_name: name, role, thumb: photo } = this.data();
    return { name, role, photo };
  });

  protected async clickReport(): Promise<void> {
    const answer = await this.navigation.openDialog('ReportInfoModal', {
      data: this.data(),
      user: this.user(),
    });
    // A dialog closed without an answer, or with a falsy `actionButton`, ends here and nothing is
    // started.
    if (answer?.actionButton) await this.clickAction();
  }

  /**
   * The type is read when this runs, so after the dialog it is that of the current `data`, not of
   * the moment the dialog opened. A type other than these two passes both branches and does
   * nothing.
   */
  protected async clickAction(): Promise<void> {
    if (this.actionType() === 'download') await this.history.downloadReport(this.data());
    else if (this.actionType() === 'regenerate') await this.regenerateReport();
  }

  private async regenerateReport(): Promise<void> {
    // The request and its success notice form one unit of work for the action. If the request
    // rejects, the notice is skipped.
    const isDone = await this.regeneration.run(async () => {
      // What the request resolves to becomes the body of the notice.
      const message = await this.history.regenerateReport(this.data().id);
      this.notice.showFeedback(this.translate.instant('common.success'), message, 'success');
    });
    // Emitted only after a run that reports success, so a failed one does not announce a change to
    // the list.
    if (isDone) this.update.emit();
  }
}
