import { DestroyRef, inject, Injector } from '@angular/core';
import { statusOf } from '@/http-service/server-error';
import { FailureService } from '@/util/failure/failure.service';

export interface LoadOptions {
  /**
   * The page's own answer to a failure, a 401 included. Without it a 401 ends the session, and any other failure
   * shows in `hasFailed` alone.
   */
  readonly onFailure?: (error: unknown) => unknown;
  /** For what is created later than its component. */
  readonly injector?: Injector;
}

/**
 * What to call when the newest load fails. A page that is gone is told nothing. Wait for it: an expired session has
 * ended by then, and with it the page, which has nothing more to tell.
 */
export function failureHandler({
  onFailure,
  injector = inject(Injector),
}: LoadOptions): (error: unknown) => Promise<void> {
  const owner = injector.get(DestroyRef);
  const failure = injector.get(FailureService);
  return async (error) => {
    if (onFailure) {
      if (!owner.destroyed) onFailure(error);
    } else if (statusOf(error) === 401) {
      await failure.endSession();
    }
  };
}
