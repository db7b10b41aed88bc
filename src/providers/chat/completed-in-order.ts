import type { Cancel } from './realtime-client';

/**
 * A listener whose reports are completed side by side and handed on in the order in which they came. One that
 * cannot be completed is left out, and none is handed on after the cancellation.
 */
export function completedInOrder<Report, Completed>(
  listen: (onReport: (report: Report) => void) => Cancel,
  complete: (report: Report) => Promise<Completed | null>,
  callback: (completed: Completed) => void,
): Cancel {
  let earlier: Promise<unknown> = Promise.resolve();
  let isCancelled = false;
  const cancel = listen((report) => {
    const completing = complete(report).catch(() => null);
    earlier = Promise.allSettled([earlier]).then(async () => {
      const completed = await completing;
      if (completed && !isCancelled) callback(completed);
    });
  });
  return () => {
    isCancelled = true;
    cancel();
  };
}
