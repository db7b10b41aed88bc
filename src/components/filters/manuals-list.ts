import { Directive, effect, input, linkedSignal, signal, untracked } from '@angular/core';
import { type DateRange, queryDay } from '@/util/dates/days';
import type { PagedList } from '@/util/paged-list/paged-list';
import type { FilterItem } from '@/util/filters/filter-item';

/** What the lists of manuals have in common: they are searched for by name and period. */
@Directive()
export abstract class ManualsList {
  /** Each new value empties the list and drops the choice. */
  readonly dateRange = input.required<DateRange>();
  readonly showSearchInput = input(false);

  protected abstract readonly manuals: PagedList<FilterItem>;
  protected readonly period = linkedSignal(() => this.dateRange());
  protected readonly searchedText = signal<string | undefined>(undefined);

  constructor() {
    effect(() => {
      this.period();
      untracked(() => this.reload());
    });
  }

  /** Drops the choice, as the user asks for in the dialog. */
  abstract clear(): void;

  protected search(text: string): void {
    this.searchedText.set(text);
    this.reload();
  }

  protected reload(): void {
    void this.manuals.restart();
  }

  protected query(): { readonly name?: string; readonly startDate: string; readonly endDate: string } {
    const { from, to } = this.period();
    return { name: this.searchedText(), startDate: queryDay(from), endDate: queryDay(to) };
  }
}
