/*
 * Ties the notifications page to its loader, without further conditions.
 */
import type { Area } from '@/util/navigation/page-registry';

export const NOTIFICATIONS = {
  NotificationsPage: { load: () => import('@/pages/notifications/notifications.page') },
} satisfies Area;
