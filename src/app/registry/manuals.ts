import type { AccessRule, Area } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

/** Whoever opens a stored manual, or follows a notification, has been let in by the opener. */
const mayOpenWizard: AccessRule = (rights, params) =>
  'manualId' in params || 'isNotification' in params || rights.hasPermission('create_manual');

export const MANUALS = {
  AdvancedFiltersPage: { load: unbuilt },
  ManualsCreatePage: { load: unbuilt, access: mayOpenWizard },
  ManualsDetailsActivePage: { load: unbuilt },
  ManualsListingActivePage: { load: unbuilt },
  ManualsListingPage: { load: unbuilt },
  ManualsStoresViewDetailPage: { load: unbuilt },
  ManualsStoresViewListingPage: { load: unbuilt },
  ManualsStoresViewSpacePage: { load: unbuilt },
  StoresActivePage: { load: unbuilt },
  StoresPage: { load: unbuilt },
  AttachmentsModal: { load: () => import('@/modals/manuals/attachments/attachments.modal') },
  DynamicExecutionModal: { load: unbuilt },
  FinalizedManualModal: { load: unbuilt },
  ManualEndingModal: { load: unbuilt },
  NotApplicableModal: { load: unbuilt },
  SendManualModal: { load: unbuilt },
  SpaceGroupsModal: { load: unbuilt },
  SpacePhotosModal: { load: unbuilt },
  SpacePhotosReorderModal: { load: unbuilt },
} satisfies Area;
