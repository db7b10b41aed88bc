import type { SegmentProgress } from '../../../src/interfaces/segments/segment-records.ts';
import { unreadInSpaces } from '../../company/evaluation/comments.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import { belongsTo, NO_SEGMENT, type Segment, segmentsOf } from '../../company/segments/segments.ts';
import type { Caller, Router } from '../../router.ts';
import { ratioDone } from '../manuals/manual-record.ts';

/** Where a manual stands for the caller. */
interface Standing {
  readonly manual: Manual;
  readonly isDone: boolean;
  readonly comments: number;
}

/** How far the manuals of each segment have come. They are those of the list's tabs, active and finished. */
export default function progressEndpoints(router: Router): void {
  router.on('GET /manuals/segmentation', { needs: 'list_manuals' }, (call) => {
    const standings = standingsFor(call);
    const node = (segment: Segment): SegmentProgress => ({
      ...progressOf(segment, standings),
      children: segment.children.map(node),
    });
    return segmentsOf(call.network).roots.map(node);
  });

  router.on('GET /manuals/notSegmentation', { needs: 'list_manuals' }, (call) =>
    progressOf({ id: NO_SEGMENT, name: 'Sem segmentação' }, standingsFor(call)),
  );
}

/** A store is done with a manual that it has sent; head office with one that has ended, or that all stores have sent. */
function standingsFor({ network, store, user }: Caller): Standing[] {
  return manualsOf(network)
    .publishedFor(store)
    .map((manual) => {
      const executions = store ? [manual.executions.get(store.id)!] : [...manual.executions.values()];
      return {
        manual,
        isDone: (!store && manual.status === 'FZ') || ratioDone(executions) === 100,
        comments: executions.reduce((sum, execution) => sum + unreadInSpaces(execution, user), 0),
      };
    });
}

function progressOf({ id, name }: Pick<Segment, 'id' | 'name'>, all: readonly Standing[]): SegmentProgress {
  const standings = all.filter(({ manual }) => belongsTo(manual, id));
  const total = standings.length;
  const done = standings.filter(({ isDone }) => isDone).length;
  return {
    id,
    name,
    done,
    total,
    donePercentage: total && Math.floor((100 * done) / total),
    commentsCount: standings.reduce((sum, { comments }) => sum + comments, 0),
  };
}
