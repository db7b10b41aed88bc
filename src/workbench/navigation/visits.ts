import { Injectable, signal } from '@angular/core';

/** What the samples report: which hooks ran, in order, and what dialogs answered. */
@Injectable({ providedIn: 'root' })
export class Visits {
  readonly log = signal<readonly string[]>([]);

  /** What the page opened first does when its load fails. */
  failFirstPage?: () => void;

  note(entry: string): void {
    this.log.update((log) => [...log, entry]);
  }
}
