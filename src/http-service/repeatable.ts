import { statusOf } from './server-error';

/** Sends what may arrive twice, and once more where no answer has come. */
export function repeatable<T>(send: () => Promise<T>): Promise<T> {
  return send().catch((error) => {
    if (statusOf(error)) throw error;
    return send();
  });
}
