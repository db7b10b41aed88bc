import type { SpaceQualityRow } from '@/interfaces/dashboard/space-quality';

/** Percentages of the tasks, in the order in which a bar stacks them. What does not apply leaves the bar open. */
export interface QualityBars {
  readonly approvedData: number;
  readonly approvedReservationData: number;
  readonly reprovedData: number;
  readonly notDoneData: number;
  readonly notEvaluation: number;
}

/** How well a space, a category or an execution is done, as the lists of quality show it. */
export interface QualityIndexRow {
  readonly category: 'space' | 'category' | 'execution';
  readonly image: string | null;
  readonly title: string;
  /** The average, 0 to 5; 0 where nothing has stars. */
  readonly stars: number;
  /** Percent without the sign; "-" where there is none. */
  readonly quality: string;
  readonly rework: number;
  readonly dataBars: QualityBars;
  readonly dynamic: boolean;
  /** Those of a dynamic space. */
  readonly executionObjs: readonly QualityIndexRow[];
  /** How much of an execution is done. */
  readonly percent?: number;
}

/** The spaces, each dynamic one with the executions that follow it in the answer. */
export function mapDataSpace(rows: readonly SpaceQualityRow[]): readonly QualityIndexRow[] {
  const spaces: (QualityIndexRow & { readonly executionObjs: QualityIndexRow[] })[] = [];
  for (const row of rows) {
    const space = spaces.at(-1);
    if (row.dynamic !== undefined) spaces.push({ ...formatQualityData(row, 'space'), executionObjs: [] });
    else if (row.exec_dynamic && space?.dynamic)
      space.executionObjs.push(formatQualityData(row, 'execution'));
  }
  return spaces;
}

export function formatQualityData(
  row: SpaceQualityRow,
  category: QualityIndexRow['category'],
): QualityIndexRow {
  const isExecution = row.exec_dynamic !== undefined;
  return {
    category,
    image: row.img ?? null,
    title: row.name,
    stars: row.star,
    quality: (isExecution ? row.quality.replace('%', '') : String(row.qualityNumber || '')) || '-',
    rework: row.rework,
    dataBars: {
      approvedData: row.approved,
      approvedReservationData: row.approvedCaveat,
      reprovedData: row.reproved,
      notDoneData: row.notDone,
      notEvaluation: row.awaitingEvaluation,
    },
    dynamic: Boolean(row.dynamic),
    executionObjs: [],
    percent: isExecution ? row.percent : undefined,
  };
}
