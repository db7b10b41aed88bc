import type { SegmentFilters } from '@/interfaces/segments/segment-records';

export const SegmentationUtils = {
  /** The query of the segment list; without filters the empty text, which asks for the whole tree. */
  formatterFilters(filters?: SegmentFilters | null): string {
    if (!filters) return '';
    const { q, segmentation_parent } = filters;
    const items = Object.entries({ q, segmentation_parent }).flatMap(([name, value]) =>
      value ? [`${name}=${encodeURIComponent(value)}`] : [],
    );
    return `?${items.join('&')}`;
  },
};
