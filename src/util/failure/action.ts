import { inject, signal } from '@angular/core';
import { FailureService } from './failure.service';

/**
 * What writes, one press at a time: `protected readonly saving = new Action()`.
 * A button that shares its work with nothing else takes `[pmAction]` instead.
 */
export class Action {
  private readonly failure = inject(FailureService);
  private readonly isRunning = signal(false);

  readonly running = this.isRunning.asReadonly();

  /**
   * True when the work is done. False when it failed, which is reported (`tell` is the page's own notice),
   * and for a press while the one before still runs.
   */
  async run(work: () => unknown, tell?: (error: unknown) => void): Promise<boolean> {
    if (this.running()) return false;
    this.isRunning.set(true);
    try {
      await work();
      return true;
    } catch (error) {
      await this.failure.report(error, tell && (() => tell(error)));
      return false;
    } finally {
      this.isRunning.set(false);
    }
  }
}
