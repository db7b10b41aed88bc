import type { DashReasonDetail, DashReasonRow, DashReasonStatus } from '@/interfaces/dashboard/dash-reason';
import type { DashReasonItem } from '@/interfaces/dashboard/dash-reason-item';

/** What stands over the reasons of each kind, and what where there are none. */
export const REASON_TEXTS = {
  rp: { title: 'common.rework_reprove', messageEmpty: 'dashboard.have_no_disapprovals' },
  ap: { title: 'dashboard.exception_approval', messageEmpty: 'dashboard.have_no_reservations' },
  notApply: { title: 'dashboard.reason_not_applying', messageEmpty: 'dashboard.have_no_reasons_not_apply' },
} satisfies Record<DashReasonStatus, { readonly title: string; readonly messageEmpty: string }>;

export function mapReason(row: DashReasonRow, type: DashReasonStatus): DashReasonItem {
  const { id, name: title, totalSpaces: fraction, total, percent: percentage } = row;
  const details = row.details ?? [];
  const photos = details.filter(isPhoto).map(({ media }) => {
    return { path: type === 'notApply' ? 'assets/imgs/not-apply.svg' : media.image };
  });
  return { id, title, fraction, total, percentage, photos, details };
}

/** The place among all details of the one whose photo has that place among the photos. */
export function detailOfPhoto(details: readonly DashReasonDetail[], photo: number): number {
  const places = [...details.keys()].filter((place) => isPhoto(details[place]));
  return places[photo] ?? 0;
}

/** "Rework and rejection (10/37)" */
export function formatReasonTitle(title: string, shown: number, total: number | undefined): string {
  return total ? `${title} (${shown}/${total})` : title;
}

function isPhoto({ media }: DashReasonDetail): boolean {
  return media.mediaType === 'image';
}
