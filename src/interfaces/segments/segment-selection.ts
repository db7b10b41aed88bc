/** The ids of chosen segments, level by level. One of a lower level is listed only together with its parent. */
export interface SegmentSelection {
  readonly segmentations: Readonly<Record<'level1' | 'level2' | 'level3', readonly number[]>>;
}

/** As one list, from the top level down. */
export function chosenSegments({ level1, level2, level3 }: SegmentSelection['segmentations']): number[] {
  return [...level1, ...level2, ...level3];
}
