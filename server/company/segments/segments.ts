import { findById, Refusal } from '../../refusal.ts';
import type { StoredUser } from '../account/users.ts';
import { companyState } from '../state.ts';
import type { Supply } from '../supply.ts';
import { plantSamples } from './sample-segments.ts';

export interface Segment {
  readonly id: number;
  readonly level: number;
  readonly parent: Segment | null;
  readonly children: Segment[];
  name: string;
  description: string;
  readonly users: Set<StoredUser>;
  /** The ids of the catalogue's spaces that are tagged with it. A manual keeps its own tags. */
  readonly spaces: Set<number>;
}

type Texts = Pick<Segment, 'name' | 'description'>;

/** In place of a segment's id, it stands for the manuals that carry none. */
export const NO_SEGMENT = -1;

/** The most segments under one parent, by their level. */
const LIMITS = [4, 8, 16];

/** A company's tree of segments. */
export class Segments {
  readonly roots: Segment[] = [];
  private readonly nextId: Supply['nextId'];

  constructor(nextId: Supply['nextId']) {
    this.nextId = nextId;
  }

  get all(): Segment[] {
    return this.roots.flatMap(subtreeOf);
  }

  find(id: number | string): Segment {
    return findById(this.all, id, 'Segmentação não encontrada');
  }

  findAll(ids: Iterable<number>): Segment[] {
    return [...ids].map((id) => this.find(id));
  }

  create(texts: Texts, parent: Segment | null, users: Iterable<StoredUser>): Segment {
    const level = (parent?.level ?? 0) + 1;
    const siblings = parent?.children ?? this.roots;
    if (siblings.length >= (LIMITS[level - 1] ?? 0))
      throw new Refusal(406, 'Limite de segmentações atingido');
    const segment: Segment = {
      ...checked(texts),
      id: this.nextId(),
      level,
      parent,
      children: [],
      users: new Set(users),
      spaces: new Set(),
    };
    siblings.push(segment);
    return segment;
  }

  revise(segment: Segment, texts: Texts): void {
    Object.assign(segment, checked(texts));
  }

  /** With all that lies below it. */
  remove(segment: Segment): void {
    const siblings = segment.parent?.children ?? this.roots;
    siblings.splice(siblings.indexOf(segment), 1);
  }
}

export const segmentsOf = companyState((network, { nextId }) => {
  const segments = new Segments(nextId);
  plantSamples(segments, network);
  return segments;
});

/** The segment and all that lies below it. */
export function subtreeOf(segment: Segment): Segment[] {
  return [segment, ...segment.children.flatMap(subtreeOf)];
}

export function belongsTo(manual: { readonly segments: ReadonlySet<number> }, segmentId: number): boolean {
  return segmentId === NO_SEGMENT ? !manual.segments.size : manual.segments.has(segmentId);
}

function checked({ name, description }: Texts): Texts {
  if (!name || name.length > 50) throw new Refusal(406, 'O nome tem de 1 a 50 caracteres');
  if (description.length > 200) throw new Refusal(406, 'A descrição tem até 200 caracteres');
  return { name, description };
}
