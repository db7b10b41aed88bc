import type { Permission } from '@/interfaces/account/permission';
import type { Grouping } from '@/interfaces/announcements/announcement-results';
import type { SessionService } from '@/providers/session/session.service';

const NEEDS: readonly (readonly [Grouping, Permission])[] = [
  ['group', 'view_announcement_results_group'],
  ['vm', 'view_announcement_results_supervisor'],
  ['commercial', 'view_announcement_results_commercial'],
];

/** By which the user may see results added up. A screen begins with the first. */
export function permittedGroupings(rights: Pick<SessionService, 'hasPermission'>): Grouping[] {
  return NEEDS.filter(([, permission]) => rights.hasPermission(permission)).map(([grouping]) => grouping);
}
