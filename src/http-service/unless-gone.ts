import { statusOf } from './server-error';

/** Waits for a deletion. What is gone already is as good: an earlier answer got lost, or a colleague was faster. */
export async function unlessGone<T>(deletion: Promise<T>): Promise<T | undefined> {
  try {
    return await deletion;
  } catch (error) {
    if (statusOf(error) !== 404) throw error;
    return undefined;
  }
}
