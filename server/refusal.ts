/** An answer outside 200 to 299, as the real server gives it. */
export class Refusal extends Error {
  readonly status: number;

  constructor(status: number, message = '') {
    super(message);
    this.status = status;
  }
}

/** What was looked for; a refusal where there is none. */
export function orRefuse<T>(found: T | null | undefined, message: string, status = 404): T {
  if (found == null) throw new Refusal(status, message);
  return found;
}

/** The record with an id, as it comes in a path or a body; a 404 where there is none. */
export function findById<T extends { readonly id: number }>(
  records: readonly T[],
  id: number | string,
  message: string,
): T {
  const wanted = Number(id);
  const found = records.find((record) => record.id === wanted);
  return orRefuse(found, message);
}

/** A part of an address as it was meant. */
export function decodeOrRefuse(encoded: string): string {
  try {
    return decodeURIComponent(encoded);
  } catch {
    throw new Refusal(400, 'Endereço malformado');
  }
}
