import { Injectable, signal } from '@angular/core';

/** What notices and dialogs answered, in order. */
@Injectable({ providedIn: 'root' })
export class Answers {
  readonly log = signal<readonly string[]>([]);

  note(answer: unknown): void {
    this.log.update((log) => [...log, JSON.stringify(answer) ?? 'nothing']);
  }
}
