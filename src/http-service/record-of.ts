/** The `data` of an answer. One that comes without it is a failure, whatever its status. */
export function recordOf<T>({ data }: { readonly data?: T | null }): T {
  if (!data) throw new Error('The answer holds no record');
  return data;
}
