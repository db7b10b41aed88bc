import { Injectable } from '@angular/core';

/** What the entries of the browser's history remember of the application. */
interface EntryState {
  /** How many steps back there are from the entry. */
  readonly depth: number;
}

/** What a user does with the browser's own buttons and address bar. */
interface AddressListener {
  /** The back button. The stack has not moved yet; the listener shows what it then stands on. */
  back(): void;
  /** An address was typed or a link followed. */
  address(address: string): void;
}

/**
 * Keeps the browser's address and history in step with what is open: one entry for each page and dialog
 * that the back button leaves, named after the page. Parameters stay in memory.
 */
@Injectable({ providedIn: 'root' })
export class AddressBar {
  /**
   * The depth at which the root page stands. After a reload the entries of the pages that were open lie beneath it
   * until the user leaves. Going back over them at the start could leave the application: a reload that crosses the
   * opening of a page gives the entry beneath the state of the one above.
   */
  private root = (history.state as EntryState | null)?.depth ?? 0;
  private depth = this.root;
  private expected: (() => void) | null = null;
  private work = Promise.resolve();

  constructor() {
    // The first entry of a visit has no state, and going back to it would pass for an address that was typed.
    history.replaceState({ depth: this.root } satisfies EntryState, '');
  }

  listen(listener: AddressListener): void {
    window.addEventListener('popstate', ({ state }: PopStateEvent) => {
      if (this.expected) {
        this.expected();
        return;
      }
      const entry = state as EntryState | null;
      if (entry === null) {
        this.depth++;
        listener.address(location.hash);
      } else if (entry.depth < this.root) {
        this.root = this.depth = entry.depth;
        history.go(-(entry.depth || 1));
      } else if (entry.depth < this.depth) {
        this.depth = entry.depth;
        listener.back();
      } else if (entry.depth > this.depth) {
        // The pages that lay ahead are gone; the entry is given back.
        void this.enqueue(() => this.go(this.depth - entry.depth));
      }
    });
  }

  /** Shows a page's address, from which the back button leads `steps` steps back. */
  show(pageAddress: string, steps: number): Promise<void> {
    return this.enqueue(async () => {
      const depth = this.root + steps;
      if (depth < this.depth) await this.go(depth - this.depth);
      const address = `#/${pageAddress}`;
      for (; this.depth < depth; this.depth++) {
        history.pushState({ depth: this.depth + 1 } satisfies EntryState, '', address);
      }
      this.depth = depth;
      history.replaceState({ depth } satisfies EntryState, '', address);
    });
  }

  private enqueue(step: () => Promise<void>): Promise<void> {
    return (this.work = this.work.then(step));
  }

  private go(entries: number): Promise<void> {
    return new Promise((resolve) => {
      this.expected = () => {
        this.expected = null;
        resolve();
      };
      history.go(entries);
    });
  }
}
