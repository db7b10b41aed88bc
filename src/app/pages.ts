import { InjectionToken } from '@angular/core';
import type { PageImport, PageName } from '@/util/navigation/page-types';

/** Shown for a name whose page does not exist yet. */
export const unbuilt = () => import('./unbuilt/unbuilt.page').then((m) => m.UnbuiltPage);

/**
 * Every page, dialog and popover of the application under the class name by which it is opened.
 * Its code loads when it is first opened.
 */
export const PAGES = {
  // chat/modals
  AudioModal: unbuilt,
  // chat/pages
  ChatListPage: unbuilt,
  ChattingPage: unbuilt,
  ContactListPage: unbuilt,
  FormGroupChatPage: unbuilt,
  FullscreenImageChatPage: unbuilt,
  ModuleItemSendPage: unbuilt,
  ProfileChatPage: unbuilt,
  SelectContactPage: unbuilt,
  SelectMemberPage: unbuilt,
  // modals
  AlertModal: () => import('@/modals/alert/alert.modal').then((m) => m.AlertModal),
  AnnouncementsFiltersModal: unbuilt,
  AnnouncementsSortModal: unbuilt,
  ApproveWithReasonsModal: unbuilt,
  AttachmentsModal: () =>
    import('@/modals/manuals/attachments/attachments.modal').then((m) => m.AttachmentsModal),
  ChangePassModal: () =>
    import('@/modals/account/change-pass/change-pass.modal').then((m) => m.ChangePassModal),
  CommentsModal: unbuilt,
  ComparePhotoModal: unbuilt,
  ConfirmCancelModal: () =>
    import('@/modals/confirm-cancel/confirm-cancel.modal').then((m) => m.ConfirmCancelModal),
  CropPhotoModal: unbuilt,
  CustomSelectOptionsModal: () =>
    import('@/modals/custom-select-options/custom-select-options.modal').then(
      (m) => m.CustomSelectOptionsModal,
    ),
  DashboardSortModal: unbuilt,
  DrawingPhotoModal: unbuilt,
  DynamicExecutionModal: unbuilt,
  EvolutionFiltersModal: unbuilt,
  FeedbackModal: unbuilt,
  FiltersModal: unbuilt,
  FiveStarSlidesModal: unbuilt,
  ForceUpdateAppModal: () =>
    import('@/modals/updates/force-update-app/force-update-app.modal').then((m) => m.ForceUpdateAppModal),
  GeneratingReportModal: unbuilt,
  IntroVideoModal: () =>
    import('@/modals/updates/intro-video/intro-video.modal').then((m) => m.IntroVideoModal),
  ManagerModal: () => import('@/modals/stores/manager/manager.modal').then((m) => m.ManagerModal),
  MoreReasonsModal: unbuilt,
  NewEvaluationReasonModal: unbuilt,
  NewNotApplyModal: unbuilt,
  NewQuestionModal: unbuilt,
  NotApplicableModal: unbuilt,
  NotificationFileModal: () =>
    import('@/modals/notification-file/notification-file.modal').then((m) => m.NotificationFileModal),
  NotificationModal: () =>
    import('@/modals/notification/notification.modal').then((m) => m.NotificationModal),
  ObservationsModal: () =>
    import('@/modals/observations/observations.modal').then((m) => m.ObservationsModal),
  PhotoInfoModal: () => import('@/modals/photos/photo-info/photo-info.modal').then((m) => m.PhotoInfoModal),
  PhotoViewerModal: () =>
    import('@/modals/photos/photo-viewer/photo-viewer.modal').then((m) => m.PhotoViewerModal),
  QualityBySpaceModal: unbuilt,
  ReportFiltersModal: unbuilt,
  SendManualModal: unbuilt,
  SpaceGroupsModal: unbuilt,
  SpacePhotosModal: unbuilt,
  SpacePhotosReorderModal: unbuilt,
  TermsModal: () => import('@/modals/account/terms/terms.modal').then((m) => m.TermsModal),
  TimepickerModal: () => import('@/modals/timepicker/timepicker.modal').then((m) => m.TimepickerModal),
  ToggleApproveEvidenceModal: unbuilt,
  TourAppModal: unbuilt,
  UpdateAppModal: () => import('@/modals/updates/update-app/update-app.modal').then((m) => m.UpdateAppModal),
  VideoWebModal: () => import('@/modals/video-web/video-web.modal').then((m) => m.VideoWebModal),
  // modals/checklists
  ChecklistCommentsModal: unbuilt,
  ChecklistHotkeysModal: unbuilt,
  ChecklistInfoItemModal: unbuilt,
  ChecklistItemDetailModal: unbuilt,
  ChecklistItemListModal: unbuilt,
  ChecklistItemModal: unbuilt,
  ChecklistItemStatusModal: unbuilt,
  ChecklistStoresModal: unbuilt,
  ChecklistSupplieItemCancelModal: unbuilt,
  ChecklistSupplierItemsFiltersModal: unbuilt,
  ChecklistSupplierStoresFiltersModal: unbuilt,
  DeliveryTermsConfirmModal: unbuilt,
  DeliveryTermsModal: unbuilt,
  MoreReasonsChecklistSupplierModal: unbuilt,
  // modals/common
  InformationModal: () => import('@/modals/information/information.modal').then((m) => m.InformationModal),
  // modals/dash-report
  FilterDashModal: unbuilt,
  FilterDashWebModal: unbuilt,
  SeeMoreReasonsDashModal: unbuilt,
  // modals/dashboard
  DashboardCategoryFiltersModal: unbuilt,
  DashboardFiltersModal: unbuilt,
  DashboardManagerModal: unbuilt,
  DashboardManualFilterModal: unbuilt,
  DashboardTypeFilterModal: unbuilt,
  // modals/home
  HomePeriodFilterModal: unbuilt,
  // modals/manual
  FinalizedManualModal: unbuilt,
  ManualEndingModal: unbuilt,
  RotateDeviceModal: unbuilt,
  Top10FiveStarsModal: unbuilt,
  // modals/report-download-history
  FiltersHistoryModal: unbuilt,
  NotificationDownloadModal: unbuilt,
  ReportInfoModal: unbuilt,
  // modals/segmentation
  ClueSegmentationModal: unbuilt,
  DefineSegmentationModal: unbuilt,
  SegmentationFormModal: unbuilt,
  SegmentationUsersModal: unbuilt,
  // modals/selects
  CategoriesFilterModal: () =>
    import('@/modals/selects/categories-filter/categories-filter.modal').then((m) => m.CategoriesFilterModal),
  DynamicSpacesFilterModal: () =>
    import('@/modals/selects/dynamic-spaces-filter/dynamic-spaces-filter.modal').then(
      (m) => m.DynamicSpacesFilterModal,
    ),
  FormCategoriesFilterModal: () =>
    import('@/modals/selects/form-categories-filter/form-categories-filter.modal').then(
      (m) => m.FormCategoriesFilterModal,
    ),
  GroupsFilterModal: () =>
    import('@/modals/selects/groups-filter/groups-filter.modal').then((m) => m.GroupsFilterModal),
  ManualsFilterModal: () =>
    import('@/modals/selects/manuals-filter/manuals-filter.modal').then((m) => m.ManualsFilterModal),
  SpacesFilterModal: () =>
    import('@/modals/selects/spaces-filter/spaces-filter.modal').then((m) => m.SpacesFilterModal),
  StoresFilterModal: () =>
    import('@/modals/selects/stores-filter/stores-filter.modal').then((m) => m.StoresFilterModal),
  UsersFilterModal: () =>
    import('@/modals/selects/users-filter/users-filter.modal').then((m) => m.UsersFilterModal),
  // modals/filters
  DashPeriodFilterDesktopModal: () =>
    import('@/modals/dashboard/dash-period-filter/dash-period-filter.modal').then(
      (m) => m.DashPeriodFilterModal,
    ),
  DashPeriodFilterModal: () =>
    import('@/modals/dashboard/dash-period-filter/dash-period-filter.modal').then(
      (m) => m.DashPeriodFilterModal,
    ),
  FiltersPeriodModal: () =>
    import('@/modals/filters/period-filter/filters-period.modal').then((m) => m.FiltersPeriodModal),
  ManualFilterDesktopModal: () =>
    import('@/modals/filters/manual-filter/manual-filter.modal').then((m) => m.ManualFilterModal),
  ManualFilterModal: () =>
    import('@/modals/filters/manual-filter/manual-filter.modal').then((m) => m.ManualFilterModal),
  PhotosReportConfigsModal: unbuilt,
  PhotosReportProfileFilterModal: () =>
    import('@/modals/reports/profile-filter/photos-report-profile-filter.modal').then(
      (m) => m.PhotosReportProfileFilterModal,
    ),
  PhotosReportProfileStoreFilterDesktopModal: () =>
    import('@/modals/reports/store-filter/photos-report-profile-store-filter.modal').then(
      (m) => m.PhotosReportProfileStoreFilterModal,
    ),
  PhotosReportProfileStoreFilterModal: () =>
    import('@/modals/reports/store-filter/photos-report-profile-store-filter.modal').then(
      (m) => m.PhotosReportProfileStoreFilterModal,
    ),
  PhotosReportSpaceFilterDesktopModal: () =>
    import('@/modals/reports/space-filter/photos-report-space-filter.modal').then(
      (m) => m.PhotosReportSpaceFilterModal,
    ),
  PhotosReportSpaceFilterModal: () =>
    import('@/modals/reports/space-filter/photos-report-space-filter.modal').then(
      (m) => m.PhotosReportSpaceFilterModal,
    ),
  PhotosReportTypeFilterModal: unbuilt,
  ProfileFilterDesktopModal: () =>
    import('@/modals/reports/profile-filter/photos-report-profile-filter.modal').then(
      (m) => m.PhotosReportProfileFilterModal,
    ),
  // pages/announcements
  AnnouncementListingStoreDetailPage: unbuilt,
  AnnouncementsCreatePage: unbuilt,
  AnnouncementsListingAdmDetailPage: unbuilt,
  AnnouncementsListingAdmPage: unbuilt,
  AnnouncementsListingAdmReportPage: unbuilt,
  AnnouncementsListingStorePage: unbuilt,
  // pages/checklist
  ChecklistCreatePage: unbuilt,
  ChecklistGraphicsPage: unbuilt,
  ChecklistListingAdmPage: unbuilt,
  ChecklistListingStoreDetailPage: unbuilt,
  ChecklistListingStorePage: unbuilt,
  ChecklistListingSupplierPage: unbuilt,
  ChecklistListingSupplierResendPage: unbuilt,
  ChecklistListingSupplierStoresPage: unbuilt,
  ChecklistStoresStatusDeliveredPage: unbuilt,
  ChecklistStoresStatusOnCarriagePage: unbuilt,
  ChecklistStoresStatusPendingPage: unbuilt,
  ChecklistStoresStatusProblemPage: unbuilt,
  ChecklistStoresStatusReceivedPage: unbuilt,
  ChecklistSupplierItemsPage: unbuilt,
  DeliveriesPage: unbuilt,
  DeliveryCreatePage: unbuilt,
  DeliveryOptionsPage: unbuilt,
  DeliverySelectStorePage: unbuilt,
  ItemListPage: unbuilt,
  // pages/dashboard
  DashboardPage: unbuilt,
  DashboardTasksPage: unbuilt,
  ListingStoreDashPage: unbuilt,
  QualityPage: unbuilt,
  ReproveReworkPage: unbuilt,
  ReworkReasonPage: unbuilt,
  // pages/evolution
  EvolutionPage: unbuilt,
  // pages/forms
  AnswerStatusPage: unbuilt,
  FormAdmDetailsPage: unbuilt,
  FormAdmHistoryPage: unbuilt,
  FormAdmListingPage: unbuilt,
  FormCreatePage: unbuilt,
  FormResultsPage: unbuilt,
  FormStoreDetailsPage: unbuilt,
  FormStoreListingPage: unbuilt,
  // pages/home
  HomePage: unbuilt,
  HomeStorePage: unbuilt,
  NewHomeStorePage: unbuilt,
  // pages/manuals
  AdvancedFiltersPage: unbuilt,
  ManualResultRankingPage: unbuilt,
  ManualsCreatePage: unbuilt,
  ManualsDetailsActivePage: unbuilt,
  ManualsDetailsPage: unbuilt,
  ManualsFiveStarGaleryDetailsPage: unbuilt,
  ManualsFiveStarGaleryReactionsPage: unbuilt,
  ManualsFiveStarGalleryPage: unbuilt,
  ManualsListingActivePage: unbuilt,
  ManualsListingPage: unbuilt,
  ManualsStoresViewDetailPage: unbuilt,
  ManualsStoresViewListingPage: unbuilt,
  ManualsStoresViewSpacePage: unbuilt,
  StoresActivePage: unbuilt,
  StoresPage: unbuilt,
  // pages/notifications
  NotificationsPage: () =>
    import('@/pages/notifications/notifications.page').then((m) => m.NotificationsPage),
  // pages/onboarding
  ConfirmationTokenPage: () =>
    import('@/pages/account/confirmation-token/confirmation-token.page').then((m) => m.ConfirmationTokenPage),
  LoginPage: () => import('@/pages/account/login/login.page').then((m) => m.LoginPage),
  RecoverPasswordPage: () =>
    import('@/pages/account/recover-password/recover-password.page').then((m) => m.RecoverPasswordPage),
  RecoveryPage: () => import('@/pages/account/recovery/recovery.page').then((m) => m.RecoveryPage),
  UpdatePasswordPage: () =>
    import('@/pages/account/update-password/update-password.page').then((m) => m.UpdatePasswordPage),
  // pages/photos-report
  DownloadPage: unbuilt,
  FeedbackPage: unbuilt,
  PhotosReportDesktopPage: unbuilt,
  PhotosReportPage: unbuilt,
  ThanksByFeedbackPage: unbuilt,
  // pages/profile
  ProfilePage: () => import('@/pages/account/profile/profile.page').then((m) => m.ProfilePage),
  // pages/ranking
  DashReportPage: unbuilt,
  RankingPage: unbuilt,
  // pages/report
  ReportPage: unbuilt,
  // pages/reports
  DownloadHistoryPage: unbuilt,
  // pages/select-company
  SelectCompanyPage: () =>
    import('@/pages/account/select-company/select-company.page').then((m) => m.SelectCompanyPage),
  // pages/settings
  EvaluationReasonsPage: unbuilt,
  SegmentationPage: unbuilt,
  UsersPage: unbuilt,
  // popover
  ColorsPopover: unbuilt,
  WidthPopover: unbuilt,
};

/** The registry as the navigation reads it; the workbench puts samples in the place of some pages. */
export const PAGE_REGISTRY = new InjectionToken<Readonly<Record<PageName, PageImport>>>('PAGE_REGISTRY', {
  factory: () => PAGES,
});
