import { type Area, holds } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

export const DASHBOARD = {
  DashReportPage: { load: unbuilt },
  DashboardPage: { load: unbuilt },
  DashboardTasksPage: { load: unbuilt },
  ListingStoreDashPage: {
    load: unbuilt,
    access: holds('view_dashboard', 'view_photo_report', 'generate_end_report'),
  },
  ManualResultRankingPage: { load: unbuilt },
  QualityPage: { load: unbuilt },
  ReproveReworkPage: { load: unbuilt },
  ReworkReasonPage: { load: unbuilt },
  DashPeriodFilterDesktopModal: {
    load: () => import('@/modals/dashboard/dash-period-filter/dash-period-filter.modal'),
  },
  DashPeriodFilterModal: {
    load: () => import('@/modals/dashboard/dash-period-filter/dash-period-filter.modal'),
  },
  DashboardCategoryFiltersModal: { load: unbuilt },
  DashboardFiltersModal: { load: unbuilt },
  DashboardManagerModal: { load: unbuilt },
  DashboardManualFilterModal: { load: unbuilt },
  DashboardSortModal: { load: unbuilt },
  DashboardTypeFilterModal: { load: unbuilt },
  FilterDashModal: { load: unbuilt },
  FilterDashWebModal: { load: unbuilt },
  RotateDeviceModal: { load: unbuilt },
  SeeMoreReasonsDashModal: { load: unbuilt },
} satisfies Area;
