/** The server writes some counts and amounts as texts: compute with `Number(…)` of it. */
export type Numeric = number | string;

/** For a field of money, which stays empty where there is no value. */
export function amountOf(value: Numeric | null | undefined): number | null {
  return value == null ? null : Number(value);
}
