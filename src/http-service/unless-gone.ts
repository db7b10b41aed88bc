import { repeatable } from './repeatable';
import { statusOf } from './server-error';

/**
 * Deletes, and once more where no answer has come. What is gone already is as good: the answer got lost, or a colleague
 * was faster.
 */
export async function unlessGone<T>(remove: () => Promise<T>): Promise<T | undefined> {
  try {
    return await repeatable(remove);
  } catch (error) {
    if (statusOf(error) !== 404) throw error;
    return undefined;
  }
}
