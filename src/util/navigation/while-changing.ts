let changes = 0;

/**
 * Marks the body with `data-changing` from the tap until the change is done. What is on the screen meanwhile
 * is about to be covered or taken away, so a browser test waits for the mark to go.
 */
export function whileChanging<T>(change: () => Promise<T>): Promise<T> {
  return mark(1, change);
}

/** Takes the mark away from a change that waits for the user's answer. */
export function whileAsking<T>(ask: () => Promise<T>): Promise<T> {
  return mark(-1, ask);
}

async function mark<T>(step: number, work: () => Promise<T>): Promise<T> {
  const count = (by: number) => document.body.toggleAttribute('data-changing', (changes += by) > 0);
  count(step);
  try {
    return await work();
  } finally {
    count(-step);
  }
}
