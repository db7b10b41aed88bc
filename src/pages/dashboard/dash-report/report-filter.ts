import { computed, signal } from '@angular/core';
import { DashFilterSelection } from '@/components/dashboard/filters-dash/dash-filter-selection';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import type { SummaryManual } from '@/interfaces/dashboard/indicators-summary';
import type { FilterId } from '@/interfaces/filter-id';
import { formatDay } from '@/util/dates/days';
import { FilterItem } from '@/util/filters/filter-item';

/** What all views of the indicators cover: the user's choice, and the record that goes to the server. */
export class ReportFilter {
  private readonly chosen = signal(new DashFilterSelection());
  /** Those of the present record. */
  private manuals: FilterId[] = [];
  private readonly record = signal(this.toRecord());

  readonly selection = this.chosen.asReadonly();
  /** The views load anew for another record, and for no change within it. */
  readonly data = this.record.asReadonly();
  readonly manualsCount = computed(() => this.selection().manual()?.otherData.idsSelected.length ?? 0);

  apply(selection: DashFilterSelection): void {
    this.chosen.set(selection);
    this.record.set(this.toRecord());
  }

  /**
   * Names the only manual that the figures cover. It joins the present record, so that nothing loads twice and what
   * is asked for later covers the same.
   */
  adopt({ id, nm_manual, dt_start }: SummaryManual): void {
    const { manual, period } = this.selection();
    if (manual() || period()) return;
    this.manuals.push(id);
    const otherData = { idsSelected: [id], grouping: [] };
    manual.set(
      new FilterItem({ id: 'MANUAL', title: nm_manual, description: formatDay(dt_start), otherData }),
    );
  }

  private toRecord(): FilterData {
    const record = this.chosen().toFilterData();
    this.manuals = [...record.manuals];
    return { ...record, manuals: this.manuals };
  }
}
