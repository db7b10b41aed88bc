import { computed, Injectable, signal } from '@angular/core';

/** Choosing or unchoosing in bulk. Until all of it is done, the frames of the filter dialogs neither apply nor close. */
@Injectable({ providedIn: 'root' })
export class BulkWork {
  private readonly running = signal<readonly Promise<void>[]>([]);
  readonly isRunning = computed(() => this.running().length > 0);

  async run(work: () => Promise<void>): Promise<void> {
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
