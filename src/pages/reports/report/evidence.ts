import { computed, signal, type WritableSignal } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';
import type { PagingMeta } from '@/interfaces/paging-meta';
import type { ReportManual } from '@/interfaces/reports/report-lists';
import type { ReportPhoto, ReportSpace } from '@/interfaces/reports/report-photo';
import { dayjs } from '@/util/dates/dates';

/** The viewer gets the same object, so that both show the heart that is given in it. */
export interface EvidencePhoto extends Omit<ReportPhoto, 'liked'> {
  readonly lastCommentDate?: string;
  readonly liked: WritableSignal<boolean>;
  readonly isChecked: WritableSignal<boolean>;
}

export function evidencePhoto(photo: ReportPhoto, dateHourFormat: string, isChecked: boolean): EvidencePhoto {
  const { lastComment } = photo;
  return {
    ...photo,
    liked: signal(photo.liked),
    isChecked: signal(isChecked),
    ...(lastComment && { lastCommentDate: dayjs(lastComment.dateComment).format(dateHourFormat) }),
  };
}

/** A space with those of its photos that have come. */
export class EvidenceSpace {
  readonly id: FilterId;
  readonly spaceName: string;
  readonly images = signal<readonly EvidencePhoto[]>([]);
  readonly metaImages = signal<PagingMeta | null>(null);
  /** Further photos are on their way. */
  readonly isLoading = signal(false);
  readonly allSelected = computed(() => this.images().every(({ isChecked }) => isChecked()));

  constructor({ id, spaceName }: ReportSpace) {
    this.id = id;
    this.spaceName = spaceName;
  }
}

/** A manual with those of its spaces that have come. */
export class EvidenceManual {
  readonly id: FilterId;
  readonly manualName: string;
  readonly spaces = signal<readonly EvidenceSpace[]>([]);
  readonly metaSpaces = signal<PagingMeta | null>(null);
  readonly images = computed(() => this.spaces().flatMap((space) => space.images()));
  readonly allSelected = computed(() => this.images().every(({ isChecked }) => isChecked()));

  constructor({ id, manualName }: ReportManual) {
    this.id = id;
    this.manualName = manualName;
  }
}

export function hasFurtherPage(meta: PagingMeta | null): boolean {
  return meta !== null && meta.total > meta.per_page && meta.last_page !== meta.current_page;
}
