/*
 * Ties the report pages and their many filter dialogs to loaders and opening rules. A page may
 * carry a permission rule, `needsRecord`, both or neither; the two say different things, one about
 * the user and one about what the page is opened with. The dialogs carry neither. Several of them
 * come in pairs of names that load one module.
 */
import { type Area, holds } from '@/util/navigation/page-registry';

export const REPORTS = {
  DownloadHistoryPage: {
    load: () => import('@/pages/reports/download-history/download-history.page'),
  },
  DownloadPage: {
    // Open and in need of a record at once: the first mark does not replace the second, just as
    // with the confirmation page of the account area.
    load: () => import('@/pages/reports/download/download.page'),
    open: true,
    needsRecord: true,
  },
  EvolutionPage: {
    // Unlike the two photo report pages, this one has a permission rule and `needsRecord` side by
    // side; `RankingPage` and `ReportPage` do the same.
    load: () => import('@/pages/reports/evolution/evolution.page'),
    access: holds('evolution_report'),
    needsRecord: true,
  },
  FeedbackPage: { load: () => import('@/pages/reports/feedback/feedback.page') },
  PhotosReportDesktopPage: {
    load: () => import('@/pages/reports/photos-report-desktop/photos-report-desktop.page'),
    access: holds('list_manuals'),
  },
  PhotosReportPage: {
    load: () => import('@/pages/reports/photos-report/photos-report.page'),
    access: holds('list_manuals'),
  },
  RankingPage: {
    load: () => import('@/pages/reports/ranking/ranking.page'),
    access: holds('view_dashboard'),
    needsRecord: true,
  },
  ReportPage: {
    load: () => import('@/pages/reports/report/report.page'),
    access: holds('view_photo_report'),
    needsRecord: true,
  },
  ThanksByFeedbackPage: {
    load: () => import('@/pages/reports/thanks-by-feedback/thanks-by-feedback.page'),
  },
  EvolutionFiltersModal: {
    load: () => import('@/modals/reports/evolution-filters/evolution-filters.modal'),
  },
  FeedbackModal: { load: () => import('@/modals/reports/feedback/feedback.modal') },
  FiltersHistoryModal: {
    load: () => import('@/modals/reports/filters-history/filters-history.modal'),
  },
  FiltersModal: { load: () => import('@/modals/reports/filters/filters.modal') },
  GeneratingReportModal: {
    load: () => import('@/modals/reports/generating-report/generating-report.modal'),
  },
  MoreReasonsModal: { load: () => import('@/modals/reports/more-reasons/more-reasons.modal') },
  NotificationDownloadModal: {
    load: () => import('@/modals/reports/notification-download/notification-download.modal'),
  },
  PhotosReportConfigsModal: {
    load: () => import('@/modals/reports/configs/photos-report-configs.modal'),
  },
  PhotosReportProfileFilterModal: {
    // `ProfileFilterDesktopModal` further down loads this module too, though its name lacks the
    // common prefix. Look for both names before changing or moving the file.
    load: () => import('@/modals/reports/profile-filter/photos-report-profile-filter.modal'),
  },
  PhotosReportProfileStoreFilterDesktopModal: {
    // Shares its module with the entry below, so what differs between the two names cannot come
    // from the loader.
    load: () => import('@/modals/reports/store-filter/photos-report-profile-store-filter.modal'),
  },
  PhotosReportProfileStoreFilterModal: {
    load: () => import('@/modals/reports/store-filter/photos-report-profile-store-filter.modal'),
  },
  PhotosReportSpaceFilterDesktopModal: {
    // The space filter is paired in the same way: two names, one module.
    load: () => import('@/modals/reports/space-filter/photos-report-space-filter.modal'),
  },
  PhotosReportSpaceFilterModal: {
    load: () => import('@/modals/reports/space-filter/photos-report-space-filter.modal'),
  },
  PhotosReportTypeFilterModal: {
    load: () => import('@/modals/reports/type-filter/photos-report-type-filter.modal'),
  },
  ProfileFilterDesktopModal: {
    load: () => import('@/modals/reports/profile-filter/photos-report-profile-filter.modal'),
  },
  QualityBySpaceModal: {
    load: () => import('@/modals/reports/quality-by-space/quality-by-space.modal'),
  },
  ReportFiltersModal: {
    load: () => import('@/modals/reports/report-filters/report-filters.modal'),
  },
  ReportInfoModal: { load: () => import('@/modals/reports/report-info/report-info.modal') },
} satisfies Area;
