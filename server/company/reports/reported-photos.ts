import { evidenceStatus } from '../evaluation/evidence.ts';
import type { Question } from '../dashboard/question.ts';
import type { Manual } from '../manuals/manual.ts';
import type { ManualSpace } from '../manuals/outline.ts';
import type { Store } from '../stores/stores.ts';
import { photosIn, type StorePhoto } from './store-photos.ts';

/** "AP" approved, "RP" rejected, "AA" not yet judged, "5S" with five stars, "FV" favourites. None stands for all. */
export type PhotoKinds = ReadonlySet<string>;

/** The photos of an evidence report, found as each of its lists asks for them. */
export class ReportedPhotos {
  private readonly stores: readonly Store[];
  private readonly spaces: Question['spaces'];
  private readonly kinds: PhotoKinds;

  constructor(stores: readonly Store[], { spaces }: Question, kinds: PhotoKinds) {
    this.stores = stores;
    this.spaces = spaces;
    this.kinds = kinds;
  }

  isIn(manual: Manual): boolean {
    return !this.in(manual).next().done;
  }

  spacesIn(manual: Manual): ManualSpace[] {
    const used = new Set([...this.in(manual)].map(({ space }) => space));
    return manual.outline.spaces.filter((space) => used.has(space));
  }

  /** Store by store. */
  *in(manual: Manual): Generator<StorePhoto, void> {
    for (const { id } of this.stores) {
      const execution = manual.executions.get(id);
      if (execution) yield* photosIn(execution).filter((photo) => this.isWanted(photo));
    }
  }

  private isWanted({ evidence, space }: StorePhoto): boolean {
    const { kinds, spaces } = this;
    if (spaces?.size && !spaces.has(space.space.id)) return false;
    return (
      !kinds.size ||
      kinds.has(evidenceStatus(evidence)) ||
      (kinds.has('5S') && evidence.vote === 5) ||
      (kinds.has('FV') && evidence.isFavorite)
    );
  }
}
