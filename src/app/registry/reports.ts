import type { Area } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

export const REPORTS = {
  DownloadHistoryPage: { load: unbuilt },
  DownloadPage: { load: unbuilt, open: true, needsRecord: true },
  EvolutionPage: { load: unbuilt },
  FeedbackPage: { load: unbuilt },
  PhotosReportDesktopPage: { load: unbuilt },
  PhotosReportPage: { load: unbuilt },
  RankingPage: { load: unbuilt },
  ReportPage: { load: unbuilt },
  ThanksByFeedbackPage: { load: unbuilt },
  EvolutionFiltersModal: { load: unbuilt },
  FeedbackModal: { load: unbuilt },
  FiltersHistoryModal: { load: unbuilt },
  FiltersModal: { load: unbuilt },
  GeneratingReportModal: { load: unbuilt },
  MoreReasonsModal: { load: unbuilt },
  NotificationDownloadModal: {
    load: () => import('@/modals/reports/notification-download/notification-download.modal'),
  },
  PhotosReportConfigsModal: { load: unbuilt },
  PhotosReportProfileFilterModal: {
    load: () => import('@/modals/reports/profile-filter/photos-report-profile-filter.modal'),
  },
  PhotosReportProfileStoreFilterDesktopModal: {
    load: () => import('@/modals/reports/store-filter/photos-report-profile-store-filter.modal'),
  },
  PhotosReportProfileStoreFilterModal: {
    load: () => import('@/modals/reports/store-filter/photos-report-profile-store-filter.modal'),
  },
  PhotosReportSpaceFilterDesktopModal: {
    load: () => import('@/modals/reports/space-filter/photos-report-space-filter.modal'),
  },
  PhotosReportSpaceFilterModal: {
    load: () => import('@/modals/reports/space-filter/photos-report-space-filter.modal'),
  },
  PhotosReportTypeFilterModal: { load: unbuilt },
  ProfileFilterDesktopModal: {
    load: () => import('@/modals/reports/profile-filter/photos-report-profile-filter.modal'),
  },
  QualityBySpaceModal: { load: unbuilt },
  ReportFiltersModal: { load: unbuilt },
  ReportInfoModal: { load: unbuilt },
} satisfies Area;
