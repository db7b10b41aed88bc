/** The server writes some counts and amounts as texts: compute with `Number(…)` of it. */
export type Numeric = number | string;
