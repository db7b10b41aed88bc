/*
 * Ties the manager dialog to its loader, without further conditions.
 */
import type { Area } from '@/util/navigation/page-registry';

export const STORES = {
  ManagerModal: { load: () => import('@/modals/stores/manager/manager.modal') },
} satisfies Area;
