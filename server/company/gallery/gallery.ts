import { Dice } from '../../dice.ts';
import type { Picture } from '../../uploads.ts';
import type { StoredUser } from '../account/users.ts';
import type { Evidence } from '../evaluation/evidence.ts';
import type { Execution } from '../manuals/execution.ts';
import type { Manual } from '../manuals/manual.ts';
import type { ManualSpace } from '../manuals/outline.ts';
import type { Network } from '../network.ts';
import { companyState } from '../state.ts';

const TOP = 10;

/** A store's photo that has five stars. */
export interface StarPhoto {
  readonly evidence: Evidence;
  readonly picture: Picture;
  readonly space: ManualSpace;
}

/** Somebody has seen a photo. */
export interface Reaction {
  readonly user: StoredUser;
  /** Milliseconds. */
  readonly at: number;
  readonly likes: boolean;
}

/** Those of one store. */
export function starPhotosIn(execution: Execution): StarPhoto[] {
  if (!execution.tally.fiveStars) return [];
  return execution.glance().evidences.flatMap((evidence) => {
    const { answer, vote, task } = evidence;
    const space = execution.manual.outline.spaceOf(task)!;
    return vote === 5 && answer.photo ? [{ evidence, picture: answer.photo, space }] : [];
  });
}

/** The spaces of a manual that have such photos, each with the newest first. */
export function starPhotosBySpace(manual: Manual): { space: ManualSpace; photos: StarPhoto[] }[] {
  const photos = [...manual.executions.values()]
    .flatMap(starPhotosIn)
    .sort((a, b) => b.evidence.sentAt - a.evidence.sentAt);
  const bySpace = Map.groupBy(photos, ({ space }) => space);
  return manual.outline.spaces
    .map((space) => ({ space, photos: bySpace.get(space) ?? [] }))
    .filter(({ photos }) => photos.length);
}

/** Who has seen and who likes a company's five-star photos. */
export class Gallery {
  /** By the answer's id: a sample's answer is another object each time it is told. */
  private readonly reactions = new Map<number, readonly Reaction[]>();
  /** The answers whose stores have heard that they are among the top ten. */
  private readonly announced = new Set<number>();
  private readonly network: Network;

  constructor(network: Network) {
    this.network = network;
  }

  /** The newest first. */
  reactionsTo({ evidence }: StarPhoto): readonly Reaction[] {
    if (!this.reactions.has(evidence.id)) this.reactions.set(evidence.id, this.sampleReactions(evidence));
    return this.reactions.get(evidence.id)!;
  }

  likesOf(photo: StarPhoto): number {
    return this.reactionsTo(photo).filter(({ likes }) => likes).length;
  }

  /** The most liked first; a photo that nobody likes is never among them. */
  topTen(manual: Manual): StarPhoto[] {
    return starPhotosBySpace(manual)
      .flatMap(({ photos }) => photos.map((photo) => ({ photo, likes: this.likesOf(photo) })))
      .filter(({ likes }) => likes)
      .sort((a, b) => b.likes - a.likes)
      .slice(0, TOP)
      .map(({ photo }) => photo);
  }

  /** Each user has one reaction to a photo. A store is told when a like first takes its photo into the top ten. */
  react(photo: StarPhoto, user: StoredUser, likes: boolean): void {
    const { id, execution } = photo.evidence;
    const isInTop = () => this.topTen(execution.manual).some(({ evidence }) => evidence.id === id);
    const mayRise = likes && !this.announced.has(id) && !isInTop();
    const others = this.reactionsTo(photo).filter((reaction) => reaction.user !== user);
    this.reactions.set(id, [{ user, at: Date.now(), likes }, ...others]);
    if (!mayRise || !isInTop()) return;
    this.announced.add(id);
    execution.notify([execution.store.responsible], 'EvidenceInTopNotification');
  }

  /** Other stores have seen what was judged before the server started, and the sample store's photos are popular. */
  private sampleReactions({ id, evaluation, execution }: Evidence): Reaction[] {
    if (evaluation?.readBy !== null) return [];
    const dice = new Dice(id);
    const [first, ...others] = this.network.stores;
    const fame = execution.store === first ? 0.9 + 0.1 * dice.next() : dice.next() ** 3;
    const since = Date.now() - evaluation.at;
    return dice
      .some(others, 1 + Math.round(fame * Math.min(60, others.length - 1)))
      .map(({ responsible }) => ({
        user: responsible,
        at: evaluation.at + since * dice.next(),
        likes: dice.chance(execution.store === first ? 0.75 : 0.55),
      }))
      .sort((a, b) => b.at - a.at);
  }
}

export const galleryOf = companyState((network) => new Gallery(network));
