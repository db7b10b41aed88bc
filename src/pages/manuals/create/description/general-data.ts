import { signal } from '@angular/core';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualDraft } from '@/interfaces/manuals/manual-draft';

/** The manual's name and its general instructions. */
export class GeneralData {
  readonly manualName = signal('');
  /** Markup. Unknown until a stored manual has arrived; the editor reads it only once. */
  readonly orientation = signal<string | null>(null);

  fill({ manualName, orientation }: Manual): void {
    this.manualName.set(manualName);
    this.orientation.set(orientation ?? '');
  }

  draft(): Pick<ManualDraft, 'manualName' | 'orientation'> {
    return { manualName: this.manualName().trim(), orientation: this.orientation() ?? '' };
  }
}
