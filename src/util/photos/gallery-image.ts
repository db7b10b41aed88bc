import type { WritableSignal } from '@angular/core';

/** A picture as the photo viewer takes it. */
export interface GalleryImage {
  readonly src: string;
  /** The size in pixels; without it the picture is measured. */
  readonly w?: number;
  readonly h?: number;
  /** The caption; markup. */
  readonly title?: string | null;
  /** The evidence's identifier, and the name of the downloaded file. */
  readonly id?: number | string;
  /** Whether the evidence is a favourite. Whoever shows the picture as well follows it. */
  readonly liked?: WritableSignal<boolean>;
  /** The evidence's evaluation: "AP", "RP" or "AA". */
  readonly status?: string;
  readonly lastCommentDate?: string;
}
