import type { EvidenceComment } from '../evaluation/evidence-comment';
import type { Evidence } from './evidence';

/** A task of a space: a reference photo, or a card drawn from a text, that the stores reproduce. */
interface Task {
  readonly id: number;
  /** Tasks arrive in any order; they are shown by this one. */
  readonly order: number;
  readonly image: string;
  /** The instructions; markup, with "<br>" for a line break. */
  readonly orientation: string | null;
}

/** A task as one store has it. */
export interface ManualResource extends Task {
  /** The detail photos, with caption and size in pixels. */
  readonly details: readonly {
    readonly url: string;
    readonly title: string;
    readonly w: number;
    readonly h: number;
  }[];
  /** Newest first: the first is the task's present answer. */
  readonly evidences: readonly Evidence[];
  /** Of the task's own thread; each answer counts its own. */
  readonly unreadComments: number;
  readonly lastComment?: EvidenceComment | null;
  readonly createdAt: string;
}

/** A task as its author has it. */
export interface AuthoredResource extends Task {
  /** The text of a text card; a photo has none. */
  readonly summaryText: string | null;
  /** The settings of a text card's box, as JSON. */
  readonly metadata: string | null;
}

/** What every uploaded picture is sent with, though the server reads it all from the data URL. */
export interface UnnamedFile {
  readonly resourceExtension: '';
  readonly resourceName: '';
  readonly resourceSize: '';
}

export interface NewResource extends UnnamedFile {
  readonly id: '';
  readonly orientation: string;
  /** A JPEG data URL. */
  readonly resource: string;
  /** Its place among photos that were chosen together, from 0. */
  readonly index?: number | null;
  readonly summaryText?: string;
  readonly metadata?: string;
}

export interface ResourceChange {
  readonly id: number;
  readonly orientation: string;
  /** A new picture as a data URL; the empty text keeps the present one. */
  readonly resource: string;
  /** Of the file from which a new picture comes; each the empty text where there is none. */
  readonly resourceExtension?: string;
  readonly resourceName?: string;
  readonly resourceSize?: number | '';
  readonly summaryText?: string | null;
  readonly metadata?: string | null;
}
