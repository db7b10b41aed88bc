/*
 * Holds the name and instructions as signals, registers both with the manual's record, and turns
 * them into a draft.
 */
import { signal } from '@angular/core';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualDraft } from '@/interfaces/manuals/manual-draft';
import type { EditedManual } from '../edited-manual';

/** The manual's name and its general instructions. */
export class GeneralData {
  readonly manualName = signal('');
  /** Markup. Unknown until a stored manual has arrived. */
  readonly orientation = signal<string | null>(null);

  constructor(private readonly manual: EditedManual) {
    manual.record.add(this.manualName, this.orientation);
  }

  fill({ manualName, orientation }: Manual): void {
    this.manual.record.follow([this.manualName, manualName]);
    // A stored manual without instructions must not leave null here, because null means that none
    // has arrived yet.
    this.manual.record.follow([this.orientation, orientation ?? '']);
  }

  /**
   * Trims the name only for the draft: " Shop " is sent as "Shop" while the signal keeps what was
   * typed.
   */
  draft(): Pick<ManualDraft, 'manualName' | 'orientation'> {
    return { manualName: this.manualName().trim(), orientation: this.orientation() ?? '' };
  }
}
