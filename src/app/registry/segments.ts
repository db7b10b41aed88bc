/*
 * Ties the pages and dialogs for user segments to loaders and opening rules. The filter page asks
 * for a permission alone, while the pages for segments and users also check the role.
 */
import { RolesEnum } from '@/Enums/roles.enum';
import type { Rights } from '@/providers/session/rights';
import { type Area, holds } from '@/util/navigation/page-registry';

/**
 * Both tests must hold: a user with 'advanced_filters' who fails the role test opens
 * `AdvancedFiltersPage` but neither of the two pages guarded here. It takes no parameters, which
 * TypeScript accepts where a rule may receive them.
 */
const administersSegments = (rights: Rights) =>
  rights.hasRole(RolesEnum.ADM, RolesEnum.SUPERADM) && rights.hasPermission('advanced_filters');

export const SEGMENTS = {
  AdvancedFiltersPage: {
    load: () => import('@/pages/segments/advanced-filters/advanced-filters.page'),
    access: holds('advanced_filters'),
  },
  SegmentationPage: {
    load: () => import('@/pages/segments/segmentation/segmentation.page'),
    access: administersSegments,
  },
  UsersPage: { load: () => import('@/pages/segments/users/users.page'), access: administersSegments },
  ClueSegmentationModal: {
    load: () => import('@/modals/segments/clue-segmentation/clue-segmentation.modal'),
  },
  DefineSegmentationModal: {
    load: () => import('@/modals/segments/define-segmentation/define-segmentation.modal'),
  },
  SegmentationFormModal: {
    load: () => import('@/modals/segments/segmentation-form/segmentation-form.modal'),
  },
  SegmentationUsersModal: {
    load: () => import('@/modals/segments/segmentation-users/segmentation-users.modal'),
    needsRecord: true,
  },
} satisfies Area;
