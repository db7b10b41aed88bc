/** The icon of a short information tag on a card. */
export const TagInfoIconEnum = {
  TIME: 'time',
  CALENDAR: 'calendar',
  FILE: 'file',
} as const;

export type TagInfoIconEnum = (typeof TagInfoIconEnum)[keyof typeof TagInfoIconEnum];
