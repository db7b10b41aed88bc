import type { Picture } from '../../uploads.ts';
import type { Evidence } from '../evaluation/evidence.ts';
import type { Execution } from '../manuals/execution.ts';
import type { ManualSpace } from '../manuals/outline.ts';

/** A photo with which a store has answered a task. */
export interface StorePhoto {
  readonly evidence: Evidence;
  /** With the evaluator's marks where there are any. */
  readonly picture: Picture;
  readonly space: ManualSpace;
}

/** Those of one store that stand for now, space by space: a repeated photo takes the former's place. */
export function photosIn(execution: Execution): StorePhoto[] {
  if (!execution.tally.answers) return [];
  const work = execution.glance();
  return work.spaces.flatMap((space) =>
    space.tasks.flatMap((task) => {
      const evidence = work.answersTo(task).at(0);
      const picture = evidence?.evaluation?.drawing ?? evidence?.answer.photo;
      return evidence && picture ? [{ evidence, picture, space }] : [];
    }),
  );
}
