import type { AccessRule, Area } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

const mayOpenWizard: AccessRule = (rights, params) =>
  rights.hasPermission('announcementEdit' in params ? 'edit_announcement' : 'add_announcement');

export const ANNOUNCEMENTS = {
  AnnouncementListingStoreDetailPage: { load: unbuilt },
  AnnouncementsCreatePage: { load: unbuilt, access: mayOpenWizard },
  AnnouncementsListingAdmDetailPage: { load: unbuilt },
  AnnouncementsListingAdmPage: { load: unbuilt },
  AnnouncementsListingAdmReportPage: { load: unbuilt },
  AnnouncementsListingStorePage: { load: unbuilt },
  AnnouncementsFiltersModal: { load: unbuilt },
  AnnouncementsSortModal: { load: unbuilt },
} satisfies Area;
