import { DestroyRef, inject } from '@angular/core';
import { EventsService, type Topic, type TopicHandler } from '@/util/events/events.service';

/** Ends something before its owner ends. */
export type Stop = () => void;

/** A function whose calls wait for a pause, after which only the last one counts. */
export interface Debounced<Args extends unknown[]> {
  (...args: Args): void;
  /** Drops the call that is waiting. */
  cancel(): void;
}

/**
 * Starts what must end with a page, dialog or component: `private readonly lifetime = new Lifetime()`.
 * A page that is only covered lives on (see `whileShown`). Once it has ended, nothing starts any more.
 * Times are milliseconds.
 */
export class Lifetime {
  private readonly owner = inject(DestroyRef);
  private readonly events = inject(EventsService);

  /** To ask after an `await`, before telling the user or opening something. */
  get hasEnded(): boolean {
    return this.owner.destroyed;
  }

  /** For anything else: `start` returns how it is stopped. */
  hold(start: () => Stop): Stop {
    if (this.hasEnded) return () => undefined;
    const stop = start();
    const forget = this.owner.onDestroy(stop);
    return () => {
      if (this.hasEnded) return;
      forget();
      stop();
    };
  }

  after(delay: number, run: () => void): Stop {
    const stop = this.hold(() => {
      const timer = setTimeout(() => {
        stop();
        run();
      }, delay);
      return () => clearTimeout(timer);
    });
    return stop;
  }

  every(interval: number, run: () => void): Stop {
    return this.hold(() => {
      const timer = setInterval(run, interval);
      return () => clearInterval(timer);
    });
  }

  /** True after the delay; false as soon as the owner ends, so that no loading notice waits for it. */
  wait(delay: number): Promise<boolean> {
    return new Promise((resolve) => {
      if (this.hasEnded) resolve(false);
      const stop = this.hold(() => () => resolve(false));
      this.after(delay, () => {
        resolve(true);
        stop();
      });
    });
  }

  /** Waits for loads that say whether they have succeeded, until one has not: the others then go on by themselves. */
  untilAllOrFailure(loads: readonly Promise<boolean>[]): Promise<void> {
    return new Promise((resolve) => {
      const end = this.hold(() => resolve);
      for (const load of loads) void load.then((isDone) => isDone || end());
      void Promise.all(loads).then(end);
    });
  }

  debounce<Args extends unknown[]>(pause: number, run: (...args: Args) => void): Debounced<Args> {
    let stop: Stop | undefined;
    const cancel = () => stop?.();
    const call = (...args: Args) => {
      cancel();
      stop = this.after(pause, () => run(...args));
    };
    return Object.assign(call, { cancel });
  }

  /** Subscribes to a topic of the application's bus. */
  on<Name extends Topic>(topic: Name, handler: TopicHandler<Name>): Stop {
    return this.hold(() => this.events.subscribe(topic, handler));
  }

  /** When the user turns to something else. A phone may end the application then, as it does behind its camera. */
  onHidden(run: () => void): Stop {
    return this.listen(document, 'visibilitychange', () => document.hidden && run());
  }

  /** Tells an element's inner size, at once and whenever it changes, but not while it is hidden. */
  observeSize(element: Element, resized: (size: { width: number; height: number }) => void): Stop {
    return this.hold(() => {
      const observer = new ResizeObserver(() => {
        if (element.clientHeight) resized({ width: element.clientWidth, height: element.clientHeight });
      });
      observer.observe(element);
      return () => observer.disconnect();
    });
  }

  /** For a target that outlives the owner and is not in its template. */
  listen<Type extends keyof WindowEventMap | keyof DocumentEventMap>(
    target: EventTarget,
    type: Type,
    handler: (event: (WindowEventMap & DocumentEventMap)[Type]) => void,
  ): Stop {
    return this.hold(() => {
      target.addEventListener(type, handler as EventListener);
      return () => target.removeEventListener(type, handler as EventListener);
    });
  }
}
