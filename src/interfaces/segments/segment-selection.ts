/** The ids of chosen segments, level by level. One of a lower level is listed only together with its parent. */
export interface SegmentSelection {
  readonly segmentations: Readonly<Record<'level1' | 'level2' | 'level3', readonly number[]>>;
}
