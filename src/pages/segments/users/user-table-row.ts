/*
 * Turns a user record into a table row and supplies the column headers and the short text for a
 * user's segments. A row's name, contact data and segments are copied once and stay fixed, while
 * its status, its mark and the press of its switch are signals. The shown status is computed from
 * two of them, so a press shows at once and the confirmed status comes back when the press is
 * cleared.
 */
import { computed, signal } from '@angular/core';
import type { CompanyUserRow, SegmentName, SegmentNames } from '@/interfaces/segments/company-user-row';
import type { TableColumnHeader } from '@/interfaces/segments/table-column-header';
import { photoOf } from '@/util/segments/company-users';
import { Turns } from '@/util/wait/turns';

export class UserTableRow {
  readonly id: number;
  readonly userName: string;
  readonly photo: { readonly url?: string };
  readonly roleParentDesc: string;
  readonly email?: string;
  readonly phone?: string;
  /** The user's segments on each of the three levels. */
  readonly levels: readonly (readonly SegmentName[])[];
  /** What the server has confirmed. */
  readonly isStoredActive = signal(true);
  /** The newest press of the switch, until the server has answered it. */
  readonly press = signal<{ readonly isActive: boolean } | null>(null);
  /**
   * A press of false must win over a stored true, so only null falls through: stored true with a
   * press of `{ isActive: false }` gives false.
   */
  readonly active = computed(() => this.press()?.isActive ?? this.isStoredActive());
  readonly switching = new Turns();
  readonly selected = signal(false);

  constructor(record: CompanyUserRow) {
    // Accepts a missing value, one name or a list: undefined gives [], a gives [a], and [a, b]
    // stays [a, b].
    const asList = (names?: SegmentNames) => [names ?? []].flat();
    this.id = record.id;
    this.userName = record.fullName;
    this.photo = { url: photoOf(record) };
    this.roleParentDesc = record.role;
    this.email = record.email;
    this.phone = record.phone;
    this.levels = [record.segmentations_level1, record.segmentations_level2, record.segmentations_level3].map(
      asList,
    );
    // Only the string '0' makes a user inactive. A record without a status counts as active.
    this.isStoredActive.set(record.status !== '0');
  }
}

/** The first two names, and how many follow. */
export function formatLevels(segments: readonly SegmentName[]): string {
  // Three names A, B and C give "A, B +1", two give "A, B", and an empty list gives "-".
  const names = segments.slice(0, 2).map(({ name }) => name);
  return (names.join(', ') || '-') + (segments.length > 2 ? ` +${segments.length - 2}` : '');
}

export function getHeaderUsers(text: (key: string) => string): TableColumnHeader[] {
  return [
    { html: text('chat.user'), value: 'fullName', sortable: true, class: 'pinned' },
    { html: text('common.profile'), value: 'role', sortable: true },
    { html: text('common.phone'), value: 'phone', sortable: true },
    { html: text('segmentation.email'), value: 'email', sortable: true },
    ...[1, 2, 3].map((level) => ({
      html: `${text('segmentation.level')} 0${level}`,
      value: `segmentations_level${level}`,
      sortable: false,
    })),
    { html: '', value: '', sortable: false, class: 'actions' },
  ];
}
