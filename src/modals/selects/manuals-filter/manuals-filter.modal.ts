/*
 * Lists manuals under their months and returns the chosen ones in the order of the taps. The tick
 * of a row does not tell when it was set, so the chosen rows are also held in a list of their own.
 * Every change of a tick has to update that list, because the result is read from it alone.
 */
import { Component, computed, input, linkedSignal, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { dayjs } from '@/util/dates/dates';
import { CoreFilterFrameComponent } from '../core/core-filter-frame/core-filter-frame.component';
import { CoreFilterModal, rowsOf, type SelectionResult } from '../core/core-filter.modal';
import { SELECT_ALL, type Selectable, type SelectionRow } from '../core/selection';

interface ManualRecord extends Selectable {
  readonly manualName: string;
}

interface MonthRecord {
  readonly month: string;
  readonly manuals: readonly ManualRecord[];
}

/** Ticks manuals by month. They come back in the order in which they were chosen. */
@Component({
  selector: 'modal-core-filter',
  imports: [CoreFilterFrameComponent, TranslatePipe],
  templateUrl: './manuals-filter.modal.html',
})
export class ManualsFilterModal extends CoreFilterModal<
  ManualRecord,
  MonthRecord,
  SelectionResult<ManualRecord>
> {
  /** The period of the list, as it is to be shown. */
  readonly startDate = input<string>();
  readonly endDate = input<string>();

  readonly texts = signal({
    title: 'common.manuals',
    heading: 'common.select_manuals',
    search: 'common.search_manual',
    ...SELECT_ALL,
  });
  protected readonly groups = computed(() =>
    this.items().map(({ month, manuals }) => ({
      title: dayjs(month).format('MMMM/YYYY'),
      rows: this.toRows(manuals, 'manualName'),
    })),
  );
  /**
   * Begins in the order of the list, not in that of `filterItems`: given 2 and 0, it holds 0
   * before 2. It is built again whenever the groups are, as it holds their row objects.
   */
  private readonly itemsSelected = linkedSignal(() =>
    rowsOf(this.groups()).filter(({ item }) => this.isGiven(item)),
  );

  /** Manuals that a search hides leave the choice. */
  override selectAll(): void {
    // The inherited method touches shown rows only, so hidden ones have to be unticked here first,
    // or they would stay ticked without being in the choice.
    for (const { checked } of this.itemsSelected()) checked.set(false);
    super.selectAll();
    this.itemsSelected.set(rowsOf(this.shown()).filter(({ checked }) => checked()));
  }

  protected override toggle(row: SelectionRow<ManualRecord>): void {
    super.toggle(row);
    // The row is taken out before it may be added, so one that is unticked and ticked again moves
    // to the end.
    const others = this.itemsSelected().filter((other) => other !== row);
    this.itemsSelected.set(row.checked() ? [...others, row] : others);
  }

  protected result() {
    return { items: this.itemsSelected().map(({ item }) => item) };
  }
}
