import { computed, signal } from '@angular/core';
import { Lifetime } from '@/util/lifetime/lifetime';
import { whileShown } from '@/util/lifetime/while-shown';

/** Milliseconds from the last key to the search. */
const TYPING_PAUSE = 2000;

/**
 * The search of a page's list, which starts once the user pauses and is dropped when they leave the page. It outlives
 * its box: `<pm-search-box [paused]="search">`.
 */
export class PausedSearch {
  private readonly submitSoon = new Lifetime().debounce(TYPING_PAUSE, () => this.submit());
  private readonly inBox = signal('');
  private readonly inForce = signal('');

  /** What the box holds. */
  readonly typed = this.inBox.asReadonly();
  /** What the list is narrowed by. */
  readonly text = this.inForce.asReadonly();
  /** The two are the same. They are not when the user has left the page before the pause was over. */
  readonly isSettled = computed(() => this.typed() === this.text());

  /** A list that is narrowed on the device follows `text`, and needs no `search`. */
  constructor(private readonly search?: () => unknown) {
    whileShown(() => {
      // What was typed just before the page was left still stands in the box. A list of the server's begins anew.
      if (!search) this.settle();
      return () => this.submitSoon.cancel();
    });
  }

  type(text: string): void {
    this.inBox.set(text);
    this.submitSoon();
  }

  /** Searches at once for what the box holds. A list that starts anew for another reason does it this way too. */
  submit(): void {
    this.settle();
    this.search?.();
  }

  /** Puts what the box holds in force, for a caller that loads by itself. */
  settle(): void {
    this.submitSoon.cancel();
    this.inForce.set(this.typed());
  }

  clear(): void {
    this.inBox.set('');
    this.settle();
  }
}
