/** The server and stored choices write the same id now as a number, now as a text: compare with `sameId`. */
export type FilterId = number | string;

export function sameId(one: FilterId | undefined, other: FilterId | undefined): boolean {
  return one !== undefined && other !== undefined && String(one) === String(other);
}

export function isAmong(ids: readonly FilterId[], wanted: FilterId): boolean {
  return ids.some((id) => sameId(id, wanted));
}
