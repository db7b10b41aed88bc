import type { PageName } from '@/util/navigation/page-types';

/**
 * What users open after their home, the most used first, each page followed by its dialogs. Whoever may open the first
 * page of a road goes along it. What is missing here comes when it is opened.
 */
export const ROADS: readonly (readonly [PageName, ...PageName[]])[] = [
  // A store, on a phone and often on a poor line: a third of all code has to do.
  [
    'HomeStorePage',
    'ManualsStoresViewListingPage',
    'ManualsStoresViewDetailPage',
    'ManualsStoresViewSpacePage',
    'CommentsModal',
    'PhotoViewerModal',
    'NotApplicableModal',
    'FormStoreListingPage',
    'FormStoreDetailsPage',
    'AnnouncementsListingStorePage',
    'AnnouncementListingStoreDetailPage',
    'NotificationsPage',
    'ChecklistListingStorePage',
    'ChecklistListingStoreDetailPage',
    'ChecklistItemStatusModal',
    'ChecklistCommentsModal',
    'DynamicExecutionModal',
  ],

  // A carrier
  [
    'ChecklistListingSupplierPage',
    'ChecklistListingSupplierStoresPage',
    'ChecklistSupplierItemsPage',
    'ChecklistItemStatusModal',
    'ChecklistCommentsModal',
    'ChecklistSupplieItemCancelModal',
    'PhotoViewerModal',
    'DeliveryOptionsPage',
    'DeliverySelectStorePage',
    'DeliveryCreatePage',
    'DeliveryTermsConfirmModal',
    'DeliveriesPage',
    'ChecklistListingSupplierResendPage',
    'ChecklistSupplierStoresFiltersModal',
    'ChecklistSupplierItemsFiltersModal',
    'CalendarModal',
    'ProfilePage',
  ],

  // Head office: how far the stores are
  ['AdvancedFiltersPage'],
  [
    'ManualsListingActivePage',
    'ManualsDetailsActivePage',
    'StoresActivePage',
    'ManualsDetailsPage',
    'CommentsModal',
    'PhotoViewerModal',
    'ApproveWithReasonsModal',
    'ToggleApproveEvidenceModal',
    'StoresPage',
  ],
  ['AnnouncementsListingAdmPage', 'AnnouncementsListingAdmDetailPage', 'AnnouncementListingStoreDetailPage'],
  ['FormAdmListingPage', 'FormAdmDetailsPage', 'AnswerStatusPage', 'FormStoreDetailsPage'],
  [
    'ChecklistListingAdmPage',
    'ChecklistListingSupplierStoresPage',
    'ChecklistSupplierItemsPage',
    'ChecklistItemStatusModal',
    'ChecklistCommentsModal',
  ],
  ['HomePage', 'NotificationsPage', 'CalendarModal'],
  // What it sends them
  [
    'ManualsCreatePage',
    'SpacePhotosModal',
    'SpacesFilterModal',
    'SpaceGroupsModal',
    'CustomSelectOptionsModal',
    'TimepickerModal',
    'CropPhotoModal',
    'DrawingPhotoModal',
  ],
  ['AnnouncementsCreatePage'],
  ['FormCreatePage', 'NewQuestionModal', 'FormCategoriesFilterModal'],
  ['ChecklistCreatePage', 'ItemListPage', 'ChecklistItemDetailModal'],
  // Figures and reports
  ['ListingStoreDashPage', 'DashReportPage', 'FilterDashModal', 'ManualFilterModal', 'DashPeriodFilterModal'],
  ['HomePage', 'DownloadHistoryPage', 'FormResultsPage'],
  [
    'ReportPage',
    'FiltersModal',
    'ManualsFilterModal',
    'StoresFilterModal',
    'GroupsFilterModal',
    'PhotosReportDesktopPage',
    'PhotosReportProfileStoreFilterModal',
    'PhotosReportSpaceFilterModal',
    'FeedbackPage',
  ],
  ['ListingStoreDashPage', 'DashboardPage', 'QualityPage', 'DashboardTasksPage'],
  ['EvolutionPage', 'EvolutionFiltersModal'],
  // Settings
  ['EvaluationReasonsPage', 'NewEvaluationReasonModal'],
  ['UsersPage', 'DefineSegmentationModal'],
  ['SegmentationPage', 'SegmentationFormModal', 'SegmentationUsersModal'],
  ['HomePage', 'ProfilePage'],

  // Whoever chats
  ['ChatListPage', 'ChattingPage', 'ContactListPage'],
];
