import type {
  GroupingResult,
  ReportedGroup,
  ResultsTab,
} from '@/interfaces/announcements/announcement-results';
import { firstTwoWords } from '@/util/texts/first-two-words';

/** A row of the results for the reading report. Groups often differ in their last word only. */
export function reportedGroup(
  { id, name, photo, total, status }: GroupingResult,
  grouping: ResultsTab | null,
): ReportedGroup {
  return {
    id,
    name: grouping === 'group' ? name : firstTwoWords(name),
    photo,
    qtdStores: total,
    status: Object.values(status).map((shares) =>
      shares.map(({ code, quantity }) => ({ code, quantity, percent: quantity && (quantity / total) * 100 })),
    ),
  };
}
