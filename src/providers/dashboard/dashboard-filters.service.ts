import { inject, Injectable } from '@angular/core';
import { FiltersEnum } from '@/Enums/filters.enum';
import { StorageService } from '@/providers/storage/storage.service';
import { queryDay } from '@/util/dates/days';
import { PeriodFilter, type SelectedOptionValue, type SelectedPeriod } from '@/util/dates/period-filter';

type Choice = SelectedOptionValue<number | string, unknown>;

/** Null and an empty list both restrict nothing. */
export interface DashFilterValues {
  readonly TYPES: readonly Choice[] | null;
  readonly CATEGORIES: readonly Choice[] | null;
  readonly MANUALS: readonly Choice[] | null;
  /** Only the first counts; it is the last seven days until one is chosen. */
  readonly PERIODS: readonly SelectedPeriod[];
}

export type DashSearchParams = Readonly<
  Record<'start' | 'end', string> & Record<'types' | 'manualIds' | 'categoryIds', string | null>
>;

/** The filter of the store report, which the device keeps until the user signs out. */
@Injectable({ providedIn: 'root' })
export class DashboardFiltersService {
  private readonly storage = inject(StorageService);

  getFilter<Option = Choice>(key: FiltersEnum): Promise<readonly Option[] | null> {
    return this.storage.get(key);
  }

  async getSelectedValues(): Promise<DashFilterValues> {
    const TYPES = await this.getFilter(FiltersEnum.TYPE);
    const CATEGORIES = await this.getFilter(FiltersEnum.CATEGORY);
    const MANUALS = await this.getFilter(FiltersEnum.MANUAL);
    const periods = await this.getFilter<SelectedPeriod>(FiltersEnum.PERIOD);
    const PERIODS = periods?.length ? periods : new PeriodFilter().getSelectedOptionsValues();
    return { TYPES, CATEGORIES, MANUALS, PERIODS };
  }

  async mapSearchParams(): Promise<DashSearchParams> {
    const { TYPES, CATEGORIES, MANUALS, PERIODS } = await this.getSelectedValues();
    const { start, end } = PERIODS[0].options;
    return {
      start: queryDay(start),
      end: queryDay(end),
      types: joined(TYPES),
      manualIds: joined(MANUALS),
      categoryIds: joined(CATEGORIES),
    };
  }
}

function joined(choices: readonly Choice[] | null): string | null {
  return choices?.map(({ value }) => value).join() || null;
}
