import { computed, linkedSignal, signal } from '@angular/core';
import type { EvolutionFilter } from '@/interfaces/dashboard/evolution-report';
import { dayjs } from '@/util/dates/dates';

/** So many months may follow the first. */
export const MOST_MONTHS = 6;

/** The first and the last month of a report, "2026-03". Each change tells whether the report is now of other months. */
export class EvolutionPeriod {
  readonly start = linkedSignal(() => this.given()?.startDate ?? null);
  readonly end = linkedSignal(() => this.given()?.endDate ?? null);
  /** What is offered for the end: everything, until the user has chosen a start. */
  readonly endBounds = signal<{ readonly earliest?: string; readonly latest?: string }>({});
  readonly isComplete = computed(() => !!this.start() && !!this.end());

  constructor(private readonly given: () => Pick<EvolutionFilter, 'startDate' | 'endDate'> | undefined) {}

  /** Whoever opens the choice of the start has the present month, also when they leave it without one. */
  begin(): void {
    this.start.update((start) => start ?? dayjs().format('YYYY-MM'));
  }

  changeStart(start: string): boolean {
    const latest = monthsAfter(start, MOST_MONTHS);
    this.endBounds.set({ earliest: start, latest });
    const end = this.end();
    return this.set(start, end && (end < start || end > latest) ? start : end);
  }

  /** A month shortly before the start stays as it is: only the whole choice is checked for that. */
  changeEnd(end: string): boolean {
    const start = this.start() ?? end;
    const latest = monthsAfter(start, MOST_MONTHS);
    return this.set(start, end < monthsAfter(start, -MOST_MONTHS) || end > latest ? latest : end);
  }

  clear(): void {
    this.set(null, null);
    this.endBounds.set({});
  }

  private set(start: string | null, end: string | null): boolean {
    const isOther = start !== this.start() || end !== this.end();
    this.start.set(start);
    this.end.set(end);
    return isOther;
  }
}

function monthsAfter(month: string, count: number): string {
  return dayjs(month).add(count, 'months').format('YYYY-MM');
}
