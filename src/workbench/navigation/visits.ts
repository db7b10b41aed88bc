import { Injectable, signal } from '@angular/core';

/** What the samples report: which hooks ran, in order, and what dialogs answered. */
@Injectable({ providedIn: 'root' })
export class Visits {
  readonly log = signal<readonly string[]>([]);

  note(entry: string): void {
    this.log.update((log) => [...log, entry]);
  }
}
