import { signal } from '@angular/core';
import type { ConfigType } from 'dayjs/esm';
import type { FilterId } from '@/interfaces/filter-id';
import { dayjs } from './dates';
import { type DateRange, type PeriodCode, periodUntilToday } from './days';

/** A chosen option of a filter, as the device keeps it and screens hand it on. */
export interface SelectedOptionValue {
  readonly value: FilterId;
  readonly description: string;
  readonly options?: unknown;
}

export interface SelectedPeriod extends SelectedOptionValue {
  readonly value: PeriodCode | 'CUSTOM';
  readonly options: { readonly start: ConfigType; readonly end: ConfigType };
}

const DESCRIPTIONS = {
  TODAY: 'Hoje',
  WEEK: 'Semana',
  MONTH: 'Mês',
  SEMESTER: 'Semestre',
  YEAR: 'Ano',
} as const;

type Preset = keyof typeof DESCRIPTIONS;

/** The period of a report or dashboard: one that ends today, whichever day that is, or any two days. */
export class PeriodFilter {
  private readonly choice = signal<DateRange | Preset>('WEEK');

  /** Takes up a choice that was kept. The dates of a period that ends today may be old, and do not count. */
  constructor(kept?: readonly (Pick<SelectedPeriod, 'value'> & Partial<SelectedPeriod>)[] | null) {
    const { value, options } = kept?.[0] ?? { value: 'WEEK' };
    this.choose(
      value === 'CUSTOM' && options ? { from: dayjs(options.start), to: dayjs(options.end) } : value,
    );
  }

  /** The fortnight and the quarter cannot be kept: they become the week. */
  choose(period: DateRange | SelectedPeriod['value']): void {
    this.choice.set(typeof period === 'object' || isPreset(period) ? period : 'WEEK');
  }

  getSelectedOptionsValues(): readonly [SelectedPeriod] {
    const choice = this.choice();
    const isCustom = typeof choice === 'object';
    const { from, to } = isCustom ? choice : periodUntilToday(choice);
    return [
      {
        value: isCustom ? 'CUSTOM' : choice,
        description: isCustom ? 'Personalizado' : DESCRIPTIONS[choice],
        options: { start: from.format(), end: to.format() },
      },
    ];
  }
}

function isPreset(period: string): period is Preset {
  return Object.hasOwn(DESCRIPTIONS, period);
}
