import type { UnnamedFile } from './manual-resource';

/** A further photo of a task, as its author has it. */
export interface ResourceDetail {
  readonly id: number;
  readonly image: string;
  /** The caption, with "<br>" for a line break. */
  readonly orientation: string | null;
}

export interface NewResourceDetail extends UnnamedFile {
  readonly id: '';
  readonly orientation: '';
  /** A JPEG data URL. */
  readonly resource: string;
  /** Its place among photos that were chosen together, from 0; null for a single one. */
  readonly index?: number | null;
}

/** A new caption, or with `resource` a redrawn picture. */
export interface ResourceDetailChange extends Partial<UnnamedFile> {
  readonly id: number;
  readonly orientation: string;
  readonly resource?: string;
}
