import type { HistoryFilterOption, ReportStatus, ReportType } from '@/interfaces/reports/report-data';

/** "success" stands for every file that is ready. */
const STATUSES: readonly ReportStatus[] = ['success', 'processing', 'error', 'expired'];
const TYPES: readonly ReportType[] = ['report_photos', 'report_result', 'download_photos'];

/** By what the download history can be filtered, with nothing selected. */
export const STATUS_OPTIONS: readonly HistoryFilterOption[] = STATUSES.map((status) => ({
  id: status,
  status,
  selected: false,
}));
export const TYPE_OPTIONS: readonly HistoryFilterOption[] = TYPES.map((type) => ({
  id: type,
  type,
  selected: false,
}));

/** The same options, with one more selected or one less. */
export function withToggled(
  options: readonly HistoryFilterOption[],
  toggled: HistoryFilterOption,
): readonly HistoryFilterOption[] {
  return options.map((option) => (option === toggled ? { ...option, selected: !option.selected } : option));
}

export function selectedIds(options: readonly HistoryFilterOption[]): readonly string[] {
  return options.filter(({ selected }) => selected).map(({ id }) => id);
}
