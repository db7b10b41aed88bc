import { computed, signal } from '@angular/core';
import type { ChecklistsQuery } from '@/providers/shipments/checklist.service';

/** The fields of the filter bar. What they hold goes with every request, applied or not. */
export class ChecklistFilters {
  readonly nameFilter = signal('');
  readonly selectedSupplier = signal<number | null>(null);
  /** The two days, as the calendar gives them. */
  readonly startDateFilter = signal<string | null>(null);
  readonly endDateFilter = signal<string | null>(null);
  /** From the filter button until the filter is removed. */
  readonly filterActive = signal(false);

  readonly query = computed((): Partial<ChecklistsQuery> => ({
    search: this.nameFilter(),
    supplierID: this.selectedSupplier(),
    startDate: this.startDateFilter(),
    endDate: this.endDateFilter(),
  }));
  readonly isFilled = computed(() => Object.values(this.query()).some(Boolean));

  clear(): void {
    this.nameFilter.set('');
    this.selectedSupplier.set(null);
    this.startDateFilter.set(null);
    this.endDateFilter.set(null);
    this.filterActive.set(false);
  }
}
