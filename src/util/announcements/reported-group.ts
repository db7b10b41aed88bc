import type { GroupingResult, ReportedGroup } from '@/interfaces/announcements/announcement-results';
import { firstTwoWords } from '@/util/texts/first-two-words';

/** A row of the grouped results for the reading report. */
export function reportedGroup({ id, name, photo, total, status }: GroupingResult): ReportedGroup {
  return {
    id,
    name: firstTwoWords(name),
    photo,
    qtdStores: total,
    status: Object.values(status).map((shares) =>
      shares.map(({ code, quantity }) => ({ code, quantity, percent: quantity && (quantity / total) * 100 })),
    ),
  };
}
