import { inject, Injectable } from '@angular/core';
import { FiltersEnum } from '@/Enums/filters.enum';
import type { FilterId } from '@/interfaces/filter-id';
import { StorageService } from '@/providers/storage/storage.service';
import { queryDay } from '@/util/dates/days';
import { PeriodFilter, type SelectedOptionValue, type SelectedPeriod } from '@/util/dates/period-filter';
import { CategoryFilter, ManualFilter, TypeFilter } from './choice-filter';

type Choices = readonly SelectedOptionValue[];

/** Null and an empty list both restrict nothing. */
export interface DashFilterValues {
  readonly TYPES: Choices | null;
  readonly CATEGORIES: Choices | null;
  readonly MANUALS: Choices | null;
  /** Only the first counts; it is the last seven days until one is chosen. */
  readonly PERIODS: readonly SelectedPeriod[];
}

interface Ignored {
  readonly ignoreType?: boolean;
  readonly ignoreManual?: boolean;
  readonly ignoreCategory?: boolean;
}

/** The filter as a request carries it: the days as "2026-03-05", and the ids of what is chosen. */
type DashParams<Ids> = Readonly<
  Record<'start' | 'end', string> & Partial<Record<'types' | 'manualIds' | 'categoryIds', Ids>>
>;

/** The filter of the store report, which the device keeps until the user signs out. */
@Injectable({ providedIn: 'root' })
export class DashboardFiltersService {
  private readonly storage = inject(StorageService);
  /** Callers save without waiting and read at once: what is read last has to see what was saved before. */
  private lastTurn: Promise<unknown> = Promise.resolve();

  getFilter<Option = SelectedOptionValue>(key: FiltersEnum): Promise<readonly Option[] | null> {
    return this.inTurn(() => this.storage.get(key));
  }

  updateFilter(key: FiltersEnum, choices: Choices): Promise<void> {
    return this.inTurn(() => this.storage.set(key, choices));
  }

  /** Takes out what belongs to one company alone. */
  async leaveCompany(): Promise<void> {
    for (const key of [FiltersEnum.MANUAL, FiltersEnum.CATEGORY]) await this.updateFilter(key, []);
  }

  getPeriodFilter = async () => new PeriodFilter(await this.getFilter<SelectedPeriod>(FiltersEnum.PERIOD));
  getManualFilter = async () => new ManualFilter(await this.getFilter(FiltersEnum.MANUAL));
  getCategoryFilter = async () => new CategoryFilter(await this.getFilter(FiltersEnum.CATEGORY));
  getTypeFilter = async () => new TypeFilter(await this.getFilter(FiltersEnum.TYPE));

  savePeriodFilter = (filter: PeriodFilter) => this.saveFilter(FiltersEnum.PERIOD, filter);
  saveManualFilter = (filter: ManualFilter) => this.saveFilter(FiltersEnum.MANUAL, filter);
  saveCategoryFilter = (filter: CategoryFilter) => this.saveFilter(FiltersEnum.CATEGORY, filter);
  saveTypeFilter = (filter: TypeFilter) => this.saveFilter(FiltersEnum.TYPE, filter);

  /** The filter in force. Where manuals are left out, the choice among them rests too. */
  async getSelectedValues(): Promise<DashFilterValues> {
    const TYPES = await this.getFilter(FiltersEnum.TYPE);
    const hasManuals = !TYPES?.length || TYPES.some(({ value }) => value === 'MANUAL');
    const CATEGORIES = hasManuals ? await this.getFilter(FiltersEnum.CATEGORY) : null;
    const MANUALS = hasManuals ? await this.getFilter(FiltersEnum.MANUAL) : null;
    const periods = await this.getFilter<SelectedPeriod>(FiltersEnum.PERIOD);
    const PERIODS = periods?.length ? periods : new PeriodFilter().getSelectedOptionsValues();
    return { TYPES, CATEGORIES, MANUALS, PERIODS };
  }

  /** For a query. */
  async mapSearchParams(ignored?: Ignored): Promise<DashParams<string>> {
    const { start, end, ...lists } = await this.formatJSONParams(ignored);
    const joined = Object.entries(lists).map(([name, ids]) => [name, ids.join()]);
    return { start, end, ...Object.fromEntries(joined) };
  }

  /** For a body. */
  async formatJSONParams(ignored: Ignored = {}): Promise<DashParams<readonly FilterId[]>> {
    const { TYPES, CATEGORIES, MANUALS, PERIODS } = await this.getSelectedValues();
    const { start, end } = PERIODS[0].options;
    return {
      start: queryDay(start),
      end: queryDay(end),
      ...(!ignored.ignoreType && TYPES?.length && { types: valuesOf(TYPES) }),
      ...(!ignored.ignoreManual && MANUALS?.length && { manualIds: valuesOf(MANUALS) }),
      ...(!ignored.ignoreCategory && CATEGORIES?.length && { categoryIds: valuesOf(CATEGORIES) }),
    };
  }

  private saveFilter(
    key: FiltersEnum,
    filter: { readonly getSelectedOptionsValues: () => Choices },
  ): Promise<void> {
    return this.updateFilter(key, filter.getSelectedOptionsValues());
  }

  private inTurn<Answer>(work: () => Promise<Answer>): Promise<Answer> {
    const turn = this.lastTurn.then(work);
    this.lastTurn = turn.catch(() => undefined);
    return turn;
  }
}

function valuesOf(choices: Choices): readonly FilterId[] {
  return choices.map(({ value }) => value);
}
