import { Injectable } from '@angular/core';
import { ServerError } from './server-error';

/**
 * The session to which belongs whatever is asked of the server. It takes a moment to end, from the sign-out until the
 * sign-in page is shown, and all that its pages have under way ends with it: what they ask fails, and what they tell
 * the user is not shown. So nothing that waits for its turn is left to go out in the name of the next user, or to
 * speak to them.
 */
@Injectable({ providedIn: 'root' })
export class ServerSession {
  private readonly drops = new Set<() => void>();
  private ending = false;

  /** Of the user whom this window shows, whoever signs in in another one. Null until that user is known. */
  token: string | null = null;

  get isEnding(): boolean {
    return this.ending;
  }

  /** Whether anything is under way that the user waits for. */
  get isBusy(): boolean {
    return this.drops.size > 0;
  }

  /** `leave` brings the user to the sign-in page. */
  async end<Result>(leave: () => Promise<Result>): Promise<Result> {
    this.ending = true;
    for (const drop of this.drops) drop();
    try {
      return await leave();
    } finally {
      this.ending = false;
    }
  }

  /** Work that fails as soon as the session ends, and does not begin while it does. */
  within<Result>(work: () => Promise<Result>): Promise<Result> {
    return new Promise((resolve, reject) => {
      const drop = () => reject(new ServerError(0, ''));
      if (this.ending) return drop();
      this.drops.add(drop);
      void work()
        .then(resolve, reject)
        .finally(() => this.drops.delete(drop));
    });
  }
}
