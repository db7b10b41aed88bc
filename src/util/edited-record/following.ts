/**
 * The entries of what the server has by now. One that is known goes on as it is being written, and only what it holds
 * follows.
 */
export function following<
  Entry extends { readonly id: number; follow?(record: Stored): void },
  Stored extends { readonly id: number },
>(known: readonly Entry[], stored: readonly Stored[], create: (record: Stored) => Entry): Entry[] {
  return stored.map((record) => {
    const entry = known.find(({ id }) => id === record.id);
    entry?.follow?.(record);
    return entry ?? create(record);
  });
}
