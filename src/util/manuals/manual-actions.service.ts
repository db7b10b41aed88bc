import { inject, Injectable } from '@angular/core';
import { RolesEnum } from '@/Enums/roles.enum';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { DailyProgressReportRequest } from '@/interfaces/manuals/daily-progress-report';
import type { CardCounter, Manual } from '@/interfaces/manuals/manual';
import type { ManualStoreRow } from '@/interfaces/manuals/manual-follow-up';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { FailureService } from '@/util/failure/failure.service';
import { ShareService } from '@/util/file/share.service';
import { StoredFileService } from '@/util/file/stored-file.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { SheetOption } from '@/util/notice/option-sheet.service';
import { QuestionService } from '@/util/notice/question.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { wait } from '@/util/wait/wait';

/** What the tracker calls a guide that was fetched; it depends on the page. */
type GuideExport = 'Exportou manual de montagem' | 'Exportou orientação do manual';

/** The loading notice stays this long (milliseconds) after a deletion has failed. */
const FAILURE_PAUSE = 1000;

/**
 * What can be done with a whole manual, from its card or its page. Each operation tells the user itself how it ended.
 * The `…Option`s are entries for an option sheet with their conditions: a page lists those that it offers.
 */
@Injectable({ providedIn: 'root' })
export class ManualActionsService {
  private readonly failure = inject(FailureService);
  private readonly files = inject(StoredFileService);
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly question = inject(QuestionService);
  private readonly session = inject(SessionService);
  private readonly sharing = inject(ShareService);
  private readonly tracking = inject(UsageTrackingService);

  attachmentsOption(manual: Manual): SheetOption {
    return {
      text: 'common.attachments',
      icon: 'attach-outline',
      when: isPublished(manual) && manual.attachs.length > 0,
      handler: () => this.goToAttachmentsModal(manual),
    };
  }

  editOption({ id, status }: Manual): SheetOption {
    return {
      text: 'common.edit_manual',
      icon: 'pencil-outline',
      when: status.code !== 'FZ' && this.session.hasPermission('edit_manual'),
      handler: () => this.goToManualsCreatePage(id),
    };
  }

  viewOption(manual: Manual, trackedAs: GuideExport): SheetOption {
    return {
      text: 'common.view_manual',
      icon: 'eye-outline',
      when: hasGuide(manual),
      handler: () => this.downloadAndViewManual(manual, trackedAs),
    };
  }

  shareOption(manual: Manual): SheetOption {
    return {
      text: 'common.share_manual',
      icon: 'share-social-outline',
      when: hasGuide(manual),
      handler: () => this.sharing.shareFile(manual.manualPDF!.url, manual.id, { privately: true }),
    };
  }

  /** An administrator first chooses whom the report covers. */
  dailyProgressOption(manual: Manual): SheetOption {
    return {
      text: 'common.daily_progress',
      icon: 'bar-chart-outline',
      when: isPublished(manual) && this.session.hasPermission('generate_daily_report'),
      handler: () =>
        this.session.hasRole(RolesEnum.ADM, RolesEnum.SUPERADM)
          ? this.navigation.openDialog('ReportFiltersModal', { manual })
          : this.getReportManual({
              manual: manual.id,
              type: this.session.hasRole(RolesEnum.DIRETOR) ? 'director' : '',
            }),
    };
  }

  fiveStarsReportOption(manual: Manual): SheetOption {
    return {
      text: 'common.five_stars_report',
      icon: 'star-outline',
      when: isPublished(manual),
      handler: () => this.downloadReportFiveStartsManual(manual),
    };
  }

  deleteOption(manual: Manual, onDeleted: () => unknown): SheetOption {
    return {
      text: 'common.delete_manual',
      icon: 'trash-outline',
      destructive: true,
      when: this.session.hasPermission('remove_manual'),
      handler: async () => (await this.confirmDeleteManual(manual)) && onDeleted(),
    };
  }

  /** At head office, whoever gives stars sees the five-star gallery too. */
  seesGallery(): boolean {
    return this.session.hasPermission('five-stars') || this.session.hasPermission('view-five-stars');
  }

  /** With `recurrence` the wizard edits the manual's series. */
  goToManualsCreatePage(manualId: number, { recurrence = false } = {}): Promise<void> {
    return this.navigation.push('ManualsCreatePage', { manualId, recurrence });
  }

  /** Opens one store's work for head office. Only its row knows how many of its attempts the store has used. */
  goToInternalPage(
    manual: Manual,
    { id, storeName, reproval_qty }: ManualStoreRow,
    statusSpacesStores?: string | readonly string[] | null,
  ): Promise<void> {
    return this.notice.whileLoading(() =>
      this.navigation.push('ManualsDetailsPage', {
        manual: { ...manual, reproval_qty },
        manualStoreId: id,
        manualStoreName: storeName,
        statusSpacesStores,
      }),
    );
  }

  /** Opens what a card's counter counts: a store's spaces, or for head office the stores. */
  async openCounter(
    manual: Manual,
    { status, number }: CardCounter,
    { emptyText }: { emptyText: string },
  ): Promise<void> {
    if (Number(number) === 0) return this.notice.feedbackByKey('common.oops', emptyText, 'error');
    const page = this.session.isStore() ? 'ManualsStoresViewDetailPage' : 'StoresPage';
    await this.notice.whileLoading(() => this.navigation.push(page, { manual, statusSpacesStores: status }));
  }

  showManualName(name: string | null): void {
    this.notice.showFeedback(name ?? '', '');
  }

  async goToAttachmentsModal({ attachs }: Manual): Promise<void> {
    await this.navigation.openDialog('AttachmentsModal', { attachs });
  }

  async downloadAndViewManual({ id, manualPDF }: Manual, trackedAs: GuideExport): Promise<void> {
    if (await this.files.open(manualPDF?.url, id)) this.tracking.action(trackedAs);
  }

  /** The daily progress report. No failure of it ends the session. */
  async getReportManual(request: DailyProgressReportRequest): Promise<void> {
    try {
      const { url } = recordOf(await this.notice.whileLoading(() => this.manuals.getReport(request)));
      if (await this.files.open(url, request.manual)) this.tracking.action('Exportou acompanhamento diário');
    } catch {
      this.notice.showError();
    }
  }

  /** An expired session is left to the page's next request. */
  async downloadReportFiveStartsManual({ id }: Manual): Promise<void> {
    try {
      const { path, fileName } = await this.manuals.getReportFiveStarts(id);
      await this.files.open(path, fileName);
    } catch (error) {
      if (statusOf(error) !== 401) this.notice.showError();
    }
  }

  /** Asks for the typed word; true when the manual is gone. */
  async confirmDeleteManual({ id }: Manual): Promise<boolean> {
    const isSure = await this.question.confirmByTyping({
      title: 'common.delete_manual_confirm',
      word: 'common.delete_manual',
      notDeleted: 'common.manual_not_deleted',
    });
    if (!isSure) return false;
    try {
      await this.notice.whileLoading(() => this.deleteManual(id));
    } catch (error) {
      await this.failure.report(error);
      return false;
    }
    this.notice.showSuccess('common.manual_delete_success');
    return true;
  }

  private async deleteManual(id: number): Promise<void> {
    try {
      await this.manuals.delete(id);
    } catch (error) {
      await wait(FAILURE_PAUSE);
      throw error;
    }
  }
}

function isPublished({ status }: Manual): boolean {
  return status.code !== 'RS';
}

function hasGuide(manual: Manual): boolean {
  return isPublished(manual) && Boolean(manual.manualPDF?.url);
}
