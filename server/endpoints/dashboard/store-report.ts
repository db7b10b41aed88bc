import type { DashTaskType } from '../../../src/interfaces/dashboard/dash-task.ts';
import { is } from '../../body.ts';
import type { Figures } from '../../company/dashboard/figures.ts';
import { figuresFor } from '../../company/dashboard/question.ts';
import { isWithin } from '../../company/dates.ts';
import { storeOf } from '../../company/network.ts';
import type { Store } from '../../company/stores/stores.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Caller } from '../../router.ts';
import type { StoreTask } from './store-tasks.ts';

/** The filter's own names for what a task is. */
const TYPES: Readonly<Record<DashTaskType, string>> = {
  MANUAL: 'MANUAL',
  ANNOUNCEMENT: 'ANNOUNCEMENT',
  SHIPPING: 'FORM',
  CHECKLIST: 'CHECKLIST',
};

/** One of them is enough to list the stores and to read their reports. */
export const REPORTS = { needs: ['view_dashboard', 'view_photo_report', 'generate_end_report'] } as const;

type ReportCall = Caller & { readonly query: URLSearchParams };

/** One store's report under the filter that comes with each request. */
export class StoreReport {
  readonly store: Store;
  private readonly types: readonly string[];
  private readonly manuals: ReadonlySet<number>;
  private readonly categories: ReadonlySet<number>;
  /** A manual that is named counts whole, whatever period comes with it. */
  readonly period: { readonly start: string | null; readonly end: string | null };
  /** Of its manuals. The pages that show nothing else ask for them whatever types are chosen. */
  readonly figures: Figures;

  constructor(call: ReportCall) {
    const { query } = call;
    this.store = reportedStore(call);
    this.types = query.get('types')?.split(',') ?? [];
    this.manuals = is.ids(query.get('manualIds'), 'manualIds');
    this.categories = is.ids(query.get('categoryIds'), 'categoryIds');
    this.period = this.manuals.size
      ? { start: null, end: null }
      : { start: query.get('start'), end: query.get('end') };
    this.figures = figuresFor(call.network, this.store, {
      manuals: this.manuals,
      categories: this.categories,
      ...this.period,
    });
  }

  covers(type: DashTaskType): boolean {
    return !this.types.length || this.types.includes(TYPES[type]);
  }

  /** Whoever chooses manuals wants to see nothing else. Categories sort the spaces of manuals and leave the rest alone. */
  includes(task: Pick<StoreTask, 'id' | 'type' | 'start' | 'end'>): boolean {
    if (!this.covers(task.type) || !isWithin(task, this.period.start, this.period.end)) return false;
    if (task.type !== 'MANUAL') return !this.manuals.size;
    const isFree = !this.manuals.size && !this.categories.size;
    return isFree || this.figures.executions.some(({ manual }) => manual.id === task.id);
  }
}

/** A store reads its own report; head office names the store by its responsible user. */
function reportedStore({ network, store, user, query }: ReportCall): Store {
  if (store) return store;
  if (!REPORTS.needs.some((permission) => user.permissions.includes(permission))) {
    throw new Refusal(403, 'Sem acesso aos relatórios');
  }
  const responsibles = network.stores.map(({ responsible }) => responsible);
  return storeOf(network, findById(responsibles, query.get('user') ?? '', 'Loja não encontrada'))!;
}
