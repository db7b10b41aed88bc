/*
 * Turns the totals of a shipment into the two parts of a progress bar, complete and incomplete,
 * and their sum. `answered` is built on `pieces`, so the sum and the parts can't drift apart.
 */
import { Component, computed, input } from '@angular/core';
import { FoldedMarkupComponent } from '@/components/folded-markup/folded-markup.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { FlagIcon } from '@/icons/icons/flag.icon';
import { TimeIcon } from '@/icons/icons/time.icon';
import type { ChecklistStoreItemList } from '@/interfaces/shipments/checklist-store-item';
import type { ChecklistStoreRow } from '@/util/shipments/checklist-row';

/** A shipment's name, period and description, and how many of its answered lines have come complete. */
@Component({
  selector: 'receipt-head',
  imports: [FlagIcon, FoldedMarkupComponent, ProgressBarComponent, TimeIcon],
  templateUrl: './receipt-head.html',
  styleUrl: './receipt-head.scss',
  host: { class: 'pm-card pm-stack' },
})
export class ReceiptHead {
  readonly checklist = input.required<ChecklistStoreRow>();
  /**
   * Undefined until the first answer with lines has been read; all counts are 0 until then.
   */
  readonly total = input<ChecklistStoreItemList['total']>();

  protected readonly pieces = computed(() => {
    // `Number` keeps the sum numeric should counts arrive as text: "1" and "2" would otherwise
    // join to "12". With 4 received, 1 absent and 2 defective the pieces are 4 and 3, and
    // `answered` is 7.
    const { received = 0, absent = 0, defective = 0 } = this.total() ?? {};
    return [
      { name: 'Completo', tone: 'success', value: Number(received) },
      { name: 'Incompleto', tone: 'danger', value: Number(absent) + Number(defective) },
    ] as const;
  });
  protected readonly answered = computed(() => this.pieces().reduce((sum, { value }) => sum + value, 0));
}
