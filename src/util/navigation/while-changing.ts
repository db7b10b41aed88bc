let changes = 0;

/**
 * Marks the body with `data-changing` from the tap until the change is done. What is on the screen meanwhile
 * is about to be covered or taken away, so a browser test waits for the mark to go.
 */
export async function whileChanging<T>(change: () => Promise<T>): Promise<T> {
  document.body.toggleAttribute('data-changing', ++changes > 0);
  try {
    return await change();
  } finally {
    document.body.toggleAttribute('data-changing', --changes > 0);
  }
}
