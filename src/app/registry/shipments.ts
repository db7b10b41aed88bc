/*
 * Ties the shipment pages and dialogs to loaders and opening rules, grouped along the way of a
 * shipment from planning to delivery. Each of the three lists is meant for one kind of user: head
 * office, carriers or stores. Pages below a list carry `needsRecord` and mostly no rule, so the
 * list is where the kind of user is checked. The delivery and dashboard pages carry a permission
 * as well as `needsRecord`.
 */
import {
  type AccessRule,
  all,
  type Area,
  holds,
  ofCarriers,
  ofHeadOffice,
  ofStores,
} from '@/util/navigation/page-registry';

/**
 * The key `checklistId` is enough, whatever its value, and then no permission is looked up: `{
 * checklistId: 5 }` passes, `{}` asks for 'checklist_create'. An opener that starts a new shipment
 * must therefore leave the key out. The wizard for announcements works differently: there the key
 * swaps one permission for another.
 */
const mayOpenWizard: AccessRule = (rights, params) =>
  'checklistId' in params || rights.hasPermission('checklist_create');

export const SHIPMENTS = {
  // Planning
  ChecklistCreatePage: {
    load: () => import('@/pages/shipments/create/checklist-create.page'),
    access: mayOpenWizard,
  },
  ChecklistHotkeysModal: {
    load: () => import('@/modals/shipments/hotkeys/checklist-hotkeys.modal'),
  },
  ChecklistStoresModal: {
    load: () => import('@/modals/shipments/stores/checklist-stores.modal'),
  },

  // The library of items
  ItemListPage: {
    // Has no permission rule of its own; what it is opened with is the condition here.
    load: () => import('@/pages/shipments/item-list/item-list.page'),
    needsRecord: true,
  },
  ChecklistItemListModal: {
    load: () => import('@/modals/shipments/item-list/checklist-item-list.modal'),
  },
  ChecklistItemModal: {
    load: () => import('@/modals/shipments/item/checklist-item.modal'),
  },
  ChecklistItemDetailModal: {
    load: () => import('@/modals/shipments/item-detail/checklist-item-detail.modal'),
  },

  // The lists of shipments
  ChecklistListingAdmPage: {
    // Of the three lists, this one alone asks for a permission besides the kind of user.
    load: () => import('@/pages/shipments/office-listing/checklist-listing-adm.page'),
    access: all(ofHeadOffice, holds('checklist_list')),
  },
  ChecklistListingSupplierPage: {
    // `ofCarriers` looks at the kind of user, so giving someone 'checklist_list' does not open
    // this list by that name; the permission belongs to the office list above.
    load: () => import('@/pages/shipments/supplier-listing/checklist-listing-supplier.page'),
    access: ofCarriers,
  },
  ChecklistListingStorePage: {
    load: () => import('@/pages/shipments/store-listing/checklist-listing-store.page'),
    access: ofStores,
  },

  // The stores of a shipment
  ChecklistListingSupplierStoresPage: {
    // Carries no kind of user in its entry, although the name speaks of suppliers: head office
    // goes on to this page from its own list as well. A carrier rule here would shut it out.
    load: () => import('@/pages/shipments/stores/checklist-listing-supplier-stores.page'),
    needsRecord: true,
  },
  ChecklistStoresStatusDeliveredPage: {
    // The five status pages are separate modules with equal conditions. A further status needs an
    // entry and a page of its own, because the status is not a parameter of the entry.
    load: () => import('@/pages/shipments/stores/status/checklist-stores-status-delivered.page'),
    needsRecord: true,
  },
  ChecklistStoresStatusOnCarriagePage: {
    load: () => import('@/pages/shipments/stores/status/checklist-stores-status-on-carriage.page'),
    needsRecord: true,
  },
  ChecklistStoresStatusPendingPage: {
    load: () => import('@/pages/shipments/stores/status/checklist-stores-status-pending.page'),
    needsRecord: true,
  },
  ChecklistStoresStatusProblemPage: {
    load: () => import('@/pages/shipments/stores/status/checklist-stores-status-problem.page'),
    needsRecord: true,
  },
  ChecklistStoresStatusReceivedPage: {
    load: () => import('@/pages/shipments/stores/status/checklist-stores-status-received.page'),
    needsRecord: true,
  },
  ChecklistSupplierStoresFiltersModal: {
    load: () => import('@/modals/shipments/supplier-stores-filters/checklist-supplier-stores-filters.modal'),
  },

  // The items of one store
  ChecklistSupplierItemsPage: {
    // Like the page of stores, this one serves head office and carriers, so it names no kind of
    // user.
    load: () => import('@/pages/shipments/supplier-items/checklist-supplier-items.page'),
    needsRecord: true,
  },
  ChecklistListingSupplierResendPage: {
    load: () => import('@/pages/shipments/supplier-resend/checklist-listing-supplier-resend.page'),
    needsRecord: true,
  },
  ChecklistSupplierItemsFiltersModal: {
    load: () => import('@/modals/shipments/supplier-items-filters/checklist-supplier-items-filters.modal'),
  },
  ChecklistCommentsModal: {
    load: () => import('@/modals/shipments/comments/checklist-comments.modal'),
  },
  ChecklistItemStatusModal: {
    load: () => import('@/modals/shipments/item-status/checklist-item-status.modal'),
  },
  ChecklistSupplieItemCancelModal: {
    // 'Supplie' is spelled this way in the name, in the path and in the list of roads; rename them
    // together or the import and the lookup by name no longer match.
    load: () => import('@/modals/shipments/supplier-item-cancel/checklist-supplie-item-cancel.modal'),
  },

  // The store's receipt
  ChecklistListingStoreDetailPage: {
    load: () => import('@/pages/shipments/receipt/checklist-listing-store-detail.page'),
    needsRecord: true,
  },
  ChecklistInfoItemModal: {
    load: () => import('@/modals/shipments/item-info/checklist-info-item.modal'),
  },

  // The carrier's deliveries
  DeliveryOptionsPage: {
    // Names the permissions of both ways that lead on from here: 'checklist_delivery_list' belongs
    // to `DeliveriesPage`, 'checklist_delivery_create' to the choice of a store and the form.
    load: () => import('@/pages/shipments/deliveries/delivery-options.page'),
    access: holds('checklist_delivery_create', 'checklist_delivery_list'),
    needsRecord: true,
  },
  DeliveriesPage: {
    load: () => import('@/pages/shipments/deliveries/deliveries.page'),
    access: holds('checklist_delivery_list'),
    needsRecord: true,
  },
  DeliverySelectStorePage: {
    // Asks for the same permission as `DeliveryCreatePage`, the step after it. Keep the two equal,
    // or a user could choose a store and then be turned away.
    load: () => import('@/pages/shipments/deliveries/delivery-select-store.page'),
    access: holds('checklist_delivery_create'),
    needsRecord: true,
  },
  DeliveryCreatePage: {
    load: () => import('@/pages/shipments/delivery-create/delivery-create.page'),
    access: holds('checklist_delivery_create'),
    needsRecord: true,
  },
  DeliveryTermsConfirmModal: {
    load: () => import('@/modals/shipments/delivery-terms-confirm/delivery-terms-confirm.modal'),
  },
  DeliveryTermsModal: {
    load: () => import('@/modals/shipments/delivery-terms/delivery-terms.modal'),
  },

  // The dashboard
  ChecklistGraphicsPage: {
    // The permission is the dashboard's own, apart from those of the lists and deliveries.
    load: () => import('@/pages/shipments/graphics/checklist-graphics.page'),
    access: holds('checklist_dashboard_view'),
    needsRecord: true,
  },
  MoreReasonsChecklistSupplierModal: {
    load: () => import('@/modals/shipments/more-reasons/more-reasons-checklist-supplier.modal'),
  },
} satisfies Area;
