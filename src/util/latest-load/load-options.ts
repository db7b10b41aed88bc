import { DestroyRef, inject, Injector } from '@angular/core';
import { statusOf } from '@/http-service/server-error';
import { FailureService } from '@/util/failure/failure.service';
import { PageRef, type Reading } from '@/util/navigation/page-ref';

export interface LoadOptions {
  /**
   * The page's own answer to a failure, a 401 included. Without it a 401 ends the session, and any other failure
   * shows in `hasFailed` alone.
   */
  readonly onFailure?: (error: unknown) => unknown;
  /**
   * Whether it is read anew for whoever comes back to its page after a while. It is, unless this says no, as where the
   * user has changed or ticked what was read.
   */
  readonly renews?: false | (() => boolean);
  /** For what is created later than its component. */
  readonly injector?: Injector;
}

/** See `renews`. A dialog has no page, and stays as it is. */
export function renewWithPage(reading: Reading, options: LoadOptions): void {
  const { renews = () => true, injector = inject(Injector) } = options;
  const page = renews && injector.get(PageRef, null);
  if (!page) return;
  const stop = page.keepFresh({
    get askedAt() {
      return renews() ? reading.askedAt : undefined;
    },
    renew: () => reading.renew(),
  });
  injector.get(DestroyRef).onDestroy(stop);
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
