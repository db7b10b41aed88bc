/*
 * Ties the announcement pages and dialogs to their loaders and opening rules. The listings are
 * split by audience, one for head office and one for stores, while the detail and report pages
 * carry `needsRecord` in place of a rule. The wizard chooses its permission from the parameters it
 * is opened with.
 */
import {
  type AccessRule,
  all,
  type Area,
  holds,
  ofHeadOffice,
  ofStores,
} from '@/util/navigation/page-registry';

/**
 * Looks for the key only, whatever its value: `{ announcementEdit: x }` asks for
 * 'edit_announcement', `{}` asks for 'add_announcement'. Neither permission stands in for the
 * other.
 */
const mayOpenWizard: AccessRule = (rights, params) =>
  rights.hasPermission('announcementEdit' in params ? 'edit_announcement' : 'add_announcement');

export const ANNOUNCEMENTS = {
  AnnouncementListingStoreDetailPage: {
    load: () => import('@/pages/announcements/reading/announcement-listing-store-detail.page'),
    needsRecord: true,
  },
  AnnouncementsCreatePage: {
    load: () => import('@/pages/announcements/create/announcements-create.page'),
    access: mayOpenWizard,
  },
  AnnouncementsListingAdmDetailPage: {
    load: () => import('@/pages/announcements/results/announcements-listing-adm-detail.page'),
    needsRecord: true,
  },
  AnnouncementsListingAdmPage: {
    load: () => import('@/pages/announcements/office-listing/announcements-listing-adm.page'),
    access: all(ofHeadOffice, holds('list_announcements')),
  },
  AnnouncementsListingAdmReportPage: {
    load: () => import('@/pages/announcements/report/announcements-listing-adm-report.page'),
    needsRecord: true,
  },
  AnnouncementsListingStorePage: {
    load: () => import('@/pages/announcements/store-listing/announcements-listing-store.page'),
    access: ofStores,
  },
  AnnouncementsFiltersModal: {
    load: () => import('@/modals/announcements/filters/announcements-filters.modal'),
  },
  AnnouncementsSortModal: { load: () => import('@/modals/announcements/sort/announcements-sort.modal') },
} satisfies Area;
