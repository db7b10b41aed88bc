/*
 * Ties the manual pages and dialogs to loaders and opening rules. The listings share one
 * permission rule, the wizard decides by its parameters first and by a permission last, and the
 * pages below a listing carry `needsRecord`. The dialogs have no condition of their own.
 */
import { type AccessRule, all, type Area, holds, ofHeadOffice } from '@/util/navigation/page-registry';

/** Whoever opens a stored manual, or follows a notification, has been let in by the opener. */
const mayOpenWizard: AccessRule = (rights, params) =>
  'manualId' in params || 'isNotification' in params || rights.hasPermission('create_manual');

/**
 * Made once and used by three listings, so a change of the permission name moves them together.
 */
const mayList = holds('list_manuals');

export const MANUALS = {
  ManualsCreatePage: {
    // Opened with `{}`, the wizard asks for 'create_manual'. With `{ manualId: 7 }` the first test
    // already holds and no permission is looked up. Only the presence of a key counts, so an
    // opener that means a new manual must leave both keys out rather than set them to undefined.
    load: () => import('@/pages/manuals/create/manuals-create.page'),
    access: mayOpenWizard,
  },
  ManualsDetailsActivePage: {
    load: () => import('@/pages/manuals/details-active/manuals-details-active.page'),
    needsRecord: true,
  },
  ManualsListingActivePage: {
    // Adds the head-office rule to the shared permission, which the plain listing below does
    // without.
    load: () => import('@/pages/manuals/listing-active/manuals-listing-active.page'),
    access: all(ofHeadOffice, mayList),
  },
  ManualsListingPage: {
    load: () => import('@/pages/manuals/listing/manuals-listing.page'),
    access: mayList,
  },
  ManualsStoresViewDetailPage: {
    load: () => import('@/pages/manuals/store-detail/manuals-stores-view-detail.page'),
    needsRecord: true,
  },
  ManualsStoresViewListingPage: {
    // Do not narrow this to store users, although the page shows their view: the rule has to admit
    // head office as well.
    load: () => import('@/pages/manuals/store-listing/manuals-stores-view-listing.page'),
    // A notice of rejections that names no manual leads head office here too.
    access: mayList,
  },
  ManualsStoresViewSpacePage: {
    load: () => import('@/pages/manuals/store-space/manuals-stores-view-space.page'),
    needsRecord: true,
  },
  StoresActivePage: {
    load: () => import('@/pages/manuals/stores-active/stores-active.page'),
    needsRecord: true,
  },
  StoresPage: { load: () => import('@/pages/manuals/stores/stores.page'), needsRecord: true },
  AttachmentsModal: { load: () => import('@/modals/manuals/attachments/attachments.modal') },
  DynamicExecutionModal: { load: () => import('@/modals/manuals/dynamic-execution/dynamic-execution.modal') },
  FinalizedManualModal: { load: () => import('@/modals/manuals/finalized-manual/finalized-manual.modal') },
  ManualEndingModal: { load: () => import('@/modals/manuals/manual-ending/manual-ending.modal') },
  NotApplicableModal: { load: () => import('@/modals/manuals/not-applicable/not-applicable.modal') },
  SendManualModal: { load: () => import('@/modals/manuals/send-manual/send-manual.modal') },
  SpaceGroupsModal: { load: () => import('@/modals/manuals/space-groups/space-groups.modal') },
  SpacePhotosModal: { load: () => import('@/modals/manuals/space-photos/space-photos.modal') },
  SpacePhotosReorderModal: {
    load: () => import('@/modals/manuals/space-photos-reorder/space-photos-reorder.modal'),
  },
} satisfies Area;
