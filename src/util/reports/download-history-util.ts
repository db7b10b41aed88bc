import type { TranslateService } from '@ngx-translate/core';
import type { AlertModalConfig } from '@/interfaces/alert-modal-config';
import type { ReportData, ReportStatus, ReportType } from '@/interfaces/reports/report-data';
import type { Tone } from '@/theme/tone';

type Texts = Pick<TranslateService, 'instant'>;

/** What can be done with a file. The text of each is in the table "history_download". */
export type ReportAction = 'wait_generating' | 'regenerate' | 'download';

interface StatusChip {
  readonly text: string;
  readonly tone: Tone;
}

const READY: StatusChip = { text: 'common.success', tone: 'success' };

const CHIPS: Readonly<Record<ReportStatus, StatusChip>> = {
  processing: { text: 'history_download.processing', tone: 'warning' },
  success: READY,
  completed: READY,
  'pre-expired': READY,
  expired: { text: 'history_download.expired', tone: 'special' },
  error: { text: 'history_download.failed', tone: 'danger' },
};

/** The explanation of a report type, under its own name. */
const INFOS: Readonly<Record<ReportType, { readonly icon: string; readonly image?: string }>> = {
  report_result: {
    icon: 'IconCircleGraphPie',
    image: 'assets/svg/image-modal-info/image_result_report.svg',
  },
  report_photos: {
    icon: 'IconCircleImage',
    image: 'assets/svg/image-modal-info/image_photo_report.svg',
  },
  download_photos: { icon: 'IconCircleDownload' },
  report_announcement: { icon: 'IconCircleAnnouncement' },
};

/** What follows from a file of the download history, and the dialogs that explain one. */
export const DownloadHistoryUtil = {
  /** None for a status that a newer server may have. */
  getChip(status: ReportStatus): StatusChip | undefined {
    return CHIPS[status];
  },

  isReady({ status }: Pick<ReportData, 'status'>): boolean {
    return CHIPS[status] === READY;
  },

  /** It was removed after its time, or before. */
  hasExpired({ status, deleted_at }: Pick<ReportData, 'status' | 'deleted_at'>): boolean {
    return !!deleted_at && status !== 'error';
  },

  getActionType({ status, deleted_at }: Pick<ReportData, 'status' | 'deleted_at'>): ReportAction {
    if (deleted_at || status === 'error') return 'regenerate';
    return status === 'processing' ? 'wait_generating' : 'download';
  },

  getInfoByType(type: ReportType, texts: Texts): AlertModalConfig {
    const { icon, image } = INFOS[type];
    return explanation(`history_download.${type}`, icon, texts, image);
  },

  /** Tells that a file could not be generated again. */
  getModalFalha(texts: Texts): AlertModalConfig {
    return explanation('history_download.report_generation_failure', 'IconCircleClose', texts);
  },
};

function explanation(title: string, icon: string, texts: Texts, image?: string): AlertModalConfig {
  return {
    headerIcon: `Iconly/Light/80/${icon}`,
    title: texts.instant(title),
    template: 'photo-report-config',
    data: { description: texts.instant(`${title}_info`), image },
  };
}
