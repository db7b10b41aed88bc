/** The parts of the store report's filter, by the keys under which the device keeps them. */
export const FiltersEnum = {
  TYPE: 'dashboard_filters_type',
  CATEGORY: 'dashboard_filters_category',
  MANUAL: 'dashboard_filters_manual',
  PERIOD: 'dashboard_filters_period',
} as const;
export type FiltersEnum = (typeof FiltersEnum)[keyof typeof FiltersEnum];
