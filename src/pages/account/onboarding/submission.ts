import { signal } from '@angular/core';
import { statusOf } from '@/http-service/server-error';

/** What the button of a recovery page sends: the button is off meanwhile, and a line tells of a failure. */
export class Submission {
  readonly running = signal(false);
  /** Key of the text to show, or nothing. */
  readonly error = signal('');

  /** On each visit of the page. */
  reset(): void {
    this.error.set('');
  }

  /** `refusal` is the text for what the server does not accept. */
  async run(work: () => Promise<void>, refusal: string): Promise<void> {
    this.running.set(true);
    this.error.set('');
    try {
      await work();
    } catch (error) {
      this.error.set(statusOf(error) === 406 ? refusal : 'common.maintenance_error');
    } finally {
      // Also after a success: the next page may not have opened.
      this.running.set(false);
    }
  }
}
