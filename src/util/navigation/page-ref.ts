import { inject } from '@angular/core';

/** Whether the page may be left. It may ask the user. */
export type LeaveGuard = () => boolean | Promise<boolean>;

/** Reads anew what a page shows, without a word. False where that cannot be, for now. */
export type Renewal = () => Promise<boolean> | void;

/** Something that a page has read. */
export interface Reading {
  /** When it was last asked for; nothing while nobody has. */
  readonly askedAt?: number | undefined;
  readonly renew: () => Promise<boolean>;
}

/** The handle of an open page, for the page and the components in it: `private readonly page = inject(PageRef)`. */
export abstract class PageRef {
  /**
   * Closes this page with its dialogs and nothing else, wherever it lies by now. Where it is the only page,
   * the user's home takes its place.
   */
  abstract close(): Promise<void>;

  /** See `beforeLeaving`. */
  abstract guard(mayLeave: LeaveGuard): void;

  /** See `onReturn`. */
  abstract renewBy(renew: Renewal): void;

  /** Whoever comes back to the page after a while sees this read anew. Gives how that ends. */
  abstract keepFresh(reading: Reading): () => void;

  /** See `holdsWriting`. */
  abstract holdsWriting: boolean;
}

/**
 * In the constructor of a page: asked by every way that takes the page away, a new root and the browser's back
 * button included, but not by the end of the session.
 */
export function beforeLeaving(mayLeave: LeaveGuard): void {
  inject(PageRef).guard(mayLeave);
}

/**
 * In the constructor of a page on which a user writes for long: it stays open when the session ends, and goes on with
 * the next one of the same user.
 */
export function holdsWriting(): void {
  inject(PageRef).holdsWriting = true;
}

/**
 * In the constructor of a page, or of what it creates with itself: what else is to be done for whoever comes back to the
 * application after a while, before the page's loads are read anew.
 */
export function onReturn(renew: Renewal): void {
  inject(PageRef).renewBy(renew);
}
