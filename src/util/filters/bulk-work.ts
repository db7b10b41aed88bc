import { computed, Injectable, signal } from '@angular/core';

/** Choosing in bulk. Each dialog has its own, and its frame neither applies nor closes until all of it is done. */
@Injectable({ providedIn: 'root' })
export class BulkWork {
  private readonly running = signal<readonly Promise<unknown>[]>([]);
  readonly isRunning = computed(() => this.running().length > 0);

  async run(work: () => Promise<unknown>): Promise<void> {
    const done = work();
    this.running.update((others) => [...others, done]);
    try {
      await done;
    } finally {
      this.running.update((others) => others.filter((other) => other !== done));
    }
  }

  /** Waits for all that runs now. */
  async finished(): Promise<void> {
    await Promise.allSettled(this.running());
  }
}
