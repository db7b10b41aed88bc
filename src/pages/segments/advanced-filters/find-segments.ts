import { SegmentFilterNode } from '@/interfaces/segments/segment-filter-node';
import type { SegmentProgress } from '@/interfaces/segments/segment-records';
import { normalizeString } from '@/util/texts/normalize-string';

/**
 * The segments whose name holds the text, whatever the case and the accents, with all below them and the way to them.
 * That way stands open, and all else is closed.
 */
export function findSegments(tree: readonly SegmentProgress[], text: string): SegmentFilterNode[] {
  const wanted = normalizeString(text.trim());
  const fits = ({ name }: SegmentProgress) => normalizeString(name).includes(wanted);
  const prune = (records: readonly SegmentProgress[] = []): SegmentProgress[] =>
    records.flatMap((record) => {
      if (fits(record)) return [record];
      const children = prune(record.children);
      return children.length ? [{ ...record, children, open: true }] : [];
    });
  return prune(tree).map((record) => new SegmentFilterNode(record));
}
