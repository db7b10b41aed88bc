import { type FilterId, sameId } from '@/interfaces/filter-id';
import type { PhotoReportRequest } from '@/interfaces/reports/photo-report';
import type {
  ReportableManual,
  ReportOption,
  ReportOptions,
  ReportProfile,
  ReportType,
} from '@/interfaces/reports/report-filters';
import type { ChosenSpaces } from '@/util/filters/chosen-spaces';
import { FilterItem } from '@/util/filters/filter-item';
import type { ProfileItem } from '@/util/filters/profile-item';

/** What the user has chosen for a photo report. It can be sent with a manual, a type and a profile. */
export interface PhotoReportFilters {
  readonly manual: FilterItem<ReportableManual> | null;
  readonly type: FilterItem<ReportType> | null;
  /** With the stores chosen for it. */
  readonly profile: ProfileItem | null;
  /** A report without any covers all spaces. */
  readonly spaces: readonly ChosenSpaces[];
  readonly configs: readonly ReportOption[];
}

export const NO_FILTERS: PhotoReportFilters = {
  manual: null,
  type: null,
  profile: null,
  spaces: [],
  configs: [],
};

export function photoReportRequest(filters: PhotoReportFilters): PhotoReportRequest {
  const { manual, type, profile, spaces, configs } = filters;
  if (!manual || !type || !profile) throw new Error('A photo report needs a manual, a type and a profile');
  const groups = profile.otherData.group ? profile.selectedGroups() : [];
  return {
    format: 'pdf',
    manuals: [manual.id],
    type: type.id,
    profile: profile.id,
    stores: profile.selectedStores(),
    responsibles: profile.listsGroups ? [] : groups,
    groups: profile.listsGroups ? groups : [],
    spaces: spaces.flatMap(({ otherData }) => otherData.selectedSpaces),
    customize: Object.fromEntries(configs.map(({ id }) => [id, true])),
  };
}

export function typeItem(type: ReportType): FilterItem<ReportType> {
  return new FilterItem({ id: type.id, title: type.title, icon: `filters/${type.icon}`, otherData: type });
}

const TYPE_PROFILES = 3;
const PROFILE_STORES = 1;

/** A report about profiles has no use for the profile that lists single stores. */
export function suitsType({ id }: Pick<ReportProfile, 'id'>, type: FilterId | undefined): boolean {
  return !(sameId(type, TYPE_PROFILES) && sameId(id, PROFILE_STORES));
}

export function allOptions(sections: ReportOptions): ReportOption[] {
  return Object.values(sections).flatMap(({ options }) => options);
}

/** An option chosen earlier may be another record by now. */
export function isChosen({ id }: ReportOption, chosen: readonly ReportOption[]): boolean {
  return chosen.some((one) => sameId(one.id, id));
}

/** The choice after one more press, in the order of the sections. */
export function toggleOption(
  option: ReportOption,
  chosen: readonly ReportOption[],
  sections: ReportOptions,
): ReportOption[] {
  return allOptions(sections).filter((one) => isChosen(one, chosen) !== sameId(one.id, option.id));
}
