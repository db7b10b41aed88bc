/** The kinds of data on a shipment's progress. */
export const ChecklistGraphycDataTypeEnum = {
  STORE: 'storeProgress',
  ITEM: 'itemProgress',
  STORE_BY_ITEM: 'storeProgressByItem',
} as const;

export type ChecklistGraphycDataTypeEnum =
  (typeof ChecklistGraphycDataTypeEnum)[keyof typeof ChecklistGraphycDataTypeEnum];
