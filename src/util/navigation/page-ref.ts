import { inject } from '@angular/core';

/** Whether the page may be left. It may ask the user. */
export type LeaveGuard = () => boolean | Promise<boolean>;

/** Reads anew what a page shows. False where that cannot be, for now. */
export type Renewal = () => Promise<boolean> | void;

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
 * In the constructor of a page, or of what it creates with itself: how it is read anew for whoever comes back to the
 * application after a while, where a new visit (`ionViewWillEnter`) would do too much or too little. It leaves alone what
 * is being written.
 */
export function onReturn(renew: Renewal): void {
  inject(PageRef).renewBy(renew);
}
