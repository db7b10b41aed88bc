/*
 * Ties the dashboard pages and their dialogs to loaders and opening rules. The overview pages ask
 * for permissions, the two report pages share a rule that also looks at the parameters, and the
 * task and rework pages carry `needsRecord`. The dialogs have no condition of their own and rely
 * on the page that opens them.
 */
import { type AccessRule, all, type Area, holds, ofHeadOffice } from '@/util/navigation/page-registry';

/** A store's users read its own report, all others that of a store which they have chosen. */
const readsReport: AccessRule = (rights, params) =>
  rights.isStore() || 'storeResponsible' in params || 'userStore' in params;

export const DASHBOARD = {
  DashReportPage: {
    load: () => import('@/pages/dashboard/dash-report/dash-report.page'),
    access: holds('view_dashboard'),
  },
  DashboardPage: {
    // A store user passes on the first test, whatever the parameters. Anyone else needs one of the
    // two keys: `{ userStore: s }` passes, `{}` fails all three tests. `QualityPage` uses the same
    // rule, so a new key added there opens both pages.
    load: () => import('@/pages/dashboard/dashboard/dashboard.page'),
    access: readsReport,
  },
  DashboardTasksPage: {
    load: () => import('@/pages/dashboard/tasks/dashboard-tasks.page'),
    needsRecord: true,
  },
  ListingStoreDashPage: {
    // Joins a rule on the kind of user with one on permissions; the report page above asks for a
    // permission alone.
    load: () => import('@/pages/dashboard/listing-store-dash/listing-store-dash.page'),
    access: all(ofHeadOffice, holds('view_dashboard', 'view_photo_report', 'generate_end_report')),
  },
  ManualResultRankingPage: {
    load: () => import('@/pages/dashboard/manual-result-ranking/manual-result-ranking.page'),
    access: holds('view_dashboard'),
  },
  QualityPage: { load: () => import('@/pages/dashboard/quality/quality.page'), access: readsReport },
  ReproveReworkPage: {
    load: () => import('@/pages/dashboard/reprove-rework/reprove-rework.page'),
    needsRecord: true,
  },
  ReworkReasonPage: {
    load: () => import('@/pages/dashboard/rework-reason/rework-reason.page'),
    needsRecord: true,
  },
  DashPeriodFilterDesktopModal: {
    // Loads the same module as `DashPeriodFilterModal` below. A module is evaluated once however
    // often it is imported, so both names share its code and an edit there reaches both.
    load: () => import('@/modals/dashboard/dash-period-filter/dash-period-filter.modal'),
  },
  DashPeriodFilterModal: {
    load: () => import('@/modals/dashboard/dash-period-filter/dash-period-filter.modal'),
  },
  DashboardCategoryFiltersModal: {
    load: () => import('@/modals/dashboard/category-filters/dashboard-category-filters.modal'),
  },
  DashboardFiltersModal: { load: () => import('@/modals/dashboard/filters/dashboard-filters.modal') },
  DashboardManagerModal: { load: () => import('@/modals/dashboard/manager/dashboard-manager.modal') },
  DashboardManualFilterModal: {
    load: () => import('@/modals/dashboard/manual-filter/dashboard-manual-filter.modal'),
  },
  DashboardSortModal: { load: () => import('@/modals/dashboard/sort/dashboard-sort.modal') },
  DashboardTypeFilterModal: {
    load: () => import('@/modals/dashboard/type-filter/dashboard-type-filter.modal'),
  },
  FilterDashModal: { load: () => import('@/modals/dashboard/filter-dash/filter-dash.modal') },
  FilterDashWebModal: { load: () => import('@/modals/dashboard/filter-dash/filter-dash.modal') },
  RotateDeviceModal: { load: () => import('@/modals/dashboard/rotate-device/rotate-device.modal') },
  SeeMoreReasonsDashModal: {
    load: () => import('@/modals/dashboard/see-more-reasons/see-more-reasons-dash.modal'),
  },
} satisfies Area;
