import { RolesEnum } from '@/Enums/roles.enum';
import type { SummaryReason } from '@/interfaces/shipments/checklist-dashboard';
import type { Numeric } from '@/interfaces/shipments/numeric';

type Row = Readonly<Record<string, Numeric | null | undefined>>;

export interface Totals {
  readonly total: number;
  readonly estimated: number;
  /** The plain mean of the rows' percentages. */
  readonly ratio: number;
  /** By the code of each reason. */
  readonly counts: Readonly<Record<string, number>>;
}

/** So many pages on either side of the present one have a button. */
const NEIGHBOURS = 2;

/** Whose stores a user sees summed up at first. */
export function summaryRoleOf(role: RolesEnum): RolesEnum {
  if (role === RolesEnum.ADM) return RolesEnum.APROVADOR;
  return role === RolesEnum.DIRETOR ? RolesEnum.COMERCIAL : role;
}

export function buildTotals(rows: readonly Row[], reasons: readonly SummaryReason[]): Totals {
  return {
    total: sumOf(rows.map((row) => row['total'])),
    estimated: sumOf(rows.map((row) => row['estimated'])),
    ratio: sumOf(rows.map((row) => row['ratio'])) / (rows.length || 1),
    counts: Object.fromEntries(reasons.map(({ code }) => [code, sumOf(rows.map((row) => row[code]))])),
  };
}

export function sumOf(counts: readonly Row[string][]): number {
  return counts.reduce<number>((sum, count) => sum + (Number(count) || 0), 0);
}

export function pagesAround(page: number, lastPage: number): number[] {
  const first = Math.max(1, page - NEIGHBOURS);
  const last = Math.min(lastPage, first + 2 * NEIGHBOURS);
  return Array.from({ length: last - first + 1 }, (_, index) => first + index);
}
