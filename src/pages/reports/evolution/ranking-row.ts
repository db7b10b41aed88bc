import type { EvolutionRankingItem } from '@/interfaces/dashboard/evolution-report';

/** An item of the ranking with what follows from its ratios. */
export interface RankingRow extends EvolutionRankingItem {
  readonly firstMonth: number;
  readonly average: number;
  readonly lastMonth: number;
  /** In points of a hundred. */
  readonly evolution: number;
  readonly evolutionAbs: number;
}

/** By which the table can be sorted. */
export type RankingColumn = Exclude<keyof RankingRow, 'data' | 'photo' | 'deleted' | 'evolutionAbs'>;

export function rankingRow(item: EvolutionRankingItem): RankingRow {
  const ratios = item.data.map(({ ratio }) => ratio);
  const [firstMonth, lastMonth] = [ratios[0], ratios[ratios.length - 1]];
  const evolution = lastMonth - firstMonth;
  return {
    ...item,
    firstMonth,
    average: ratios.reduce((sum, ratio) => sum + ratio, 0) / ratios.length,
    lastMonth,
    evolution,
    evolutionAbs: Math.abs(evolution),
  };
}
