import type { NoticeService } from '@/util/notice/notice.service';
import type { PagedList } from '@/util/paged-list/paged-list';
import type { ManualMonthGroup } from './dashboard-utils';

/** Brings the manuals of a chosen month that stand on further pages. They arrive chosen. */
export async function completeMonth(
  months: PagedList<ManualMonthGroup>,
  month: ManualMonthGroup,
  notice: NoticeService,
): Promise<void> {
  const goesOn = () => months.rows().at(-1) === month && months.hasMore() && !months.hasFailed();
  if (!goesOn()) return;
  await notice.whileLoading(async () => {
    do await months.loadMore();
    while (goesOn());
  });
}
