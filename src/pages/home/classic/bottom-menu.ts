import type { MenuItemOptions } from '@/components/mobile-menu-item/mobile-menu-item.component';
import { holds } from '@/util/navigation/page-registry';

/** The entries of the bar at the foot of a phone, in their order. */
const ENTRIES = [
  { id: 'HOME', menuIcon: 'ios-home', title: 'Início' },
  { id: 'MANUALS', menuIcon: 'ios-folder-open', title: 'common.manuals' },
  { id: 'ANNOUNCEMENTS', menuIcon: 'ios-megaphone', title: 'common.announcements' },
  { id: 'FORMS', menuIcon: 'ios-list', title: 'common.checklists' },
  { id: 'CHECKLISTS', menuIcon: 'ios-list-box', title: 'common.materials' },
  { id: 'REPORTS', menuIcon: 'ios-stats', title: 'common.reports' },
  { id: 'CONFIGS', menuIcon: 'ios-build', title: 'common.settings' },
] as const;

interface Destination {
  readonly when: boolean;
  readonly open: () => unknown;
}

/** Where a home's entries lead, and for whom. The entry of the home itself is always there. */
export type Destinations = Partial<Record<(typeof ENTRIES)[number]['id'], Destination>>;

export const seesReports = holds('view_dashboard', 'view_photo_report', 'generate_end_report');

export function menuOf(
  destinations: Destinations,
  translate: (key: string) => string,
): readonly (MenuItemOptions & Partial<Destination>)[] {
  return ENTRIES.filter(({ id }) => id === 'HOME' || destinations[id]?.when).map((entry) => ({
    ...entry,
    ...destinations[entry.id],
    active: entry.id === 'HOME',
    title: translate(entry.title),
  }));
}
