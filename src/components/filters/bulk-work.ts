import { computed, Injectable, signal } from '@angular/core';

/** Choosing or unchoosing in bulk. Until all of it is done, the frames of the filter dialogs neither apply nor close. */
@Injectable({ providedIn: 'root' })
export class BulkWork {
  private readonly running = signal(0);
  readonly isRunning = computed(() => this.running() > 0);

  async run(work: () => Promise<void>): Promise<void> {
    this.running.update((count) => count + 1);
    try {
      await work();
    } finally {
      this.running.update((count) => count - 1);
    }
  }
}
