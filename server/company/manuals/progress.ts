import type { Execution, StoreSpace, StoreStatus } from './executions.ts';
import type { Manual } from './manuals.ts';

/** Of a space in one store: "AT" to do, "AA" answered, "AP" approved, "RP" to be done again. */
export type SpaceStatus = 'AT' | 'AA' | 'AP' | 'RP';

function spaceStatus({ tasks }: StoreSpace): SpaceStatus {
  const answers = tasks.map(({ evidences }) => evidences[0]?.status);
  if (answers.includes('RP')) return 'RP';
  if (answers.some((answer) => !answer)) return 'AT';
  return answers.every((answer) => answer === 'AP' || answer === 'AN') ? 'AP' : 'AA';
}

export function countSpaces({ spaces }: Execution, ...statuses: SpaceStatus[]): number {
  return spaces.filter((space) => statuses.includes(spaceStatus(space))).length;
}

export function countStores({ executions }: Manual, ...statuses: StoreStatus[]): number {
  return [...executions.values()].filter(({ status }) => statuses.includes(status)).length;
}
