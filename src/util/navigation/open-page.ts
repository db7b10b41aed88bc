import { addressOf } from './addresses';
import type { LeaveGuard, PageRef, Renewal } from './page-ref';
import type { PageName } from './page-types';

/** A page on the stack. The page itself sees it as its `PageRef`. */
export class OpenPage implements PageRef {
  readonly address: string;
  /** What had the focus when a page opened above this one. */
  focused: Element | null = null;
  /** Called once the page has left the stack. */
  onClosed?: () => void;
  holdsWriting = false;
  /** When what it shows was last asked for. */
  readAt = Date.now();

  private leaveGuard?: LeaveGuard;
  private isAsking = false;
  private readonly renewals: Renewal[] = [];

  constructor(
    readonly name: PageName,
    params: object | undefined,
    readonly close: () => Promise<void>,
  ) {
    this.address = addressOf(name, params);
  }

  get isGuarded(): boolean {
    return this.leaveGuard !== undefined;
  }

  guard(mayLeave: LeaveGuard): void {
    this.leaveGuard = mayLeave;
  }

  renewBy(renew: Renewal): void {
    this.renewals.push(renew);
  }

  /** Null for a page that a new visit reads anew. */
  async renew(): Promise<boolean | null> {
    if (!this.renewals.length) return null;
    const answers = await Promise.all(this.renewals.map((renew) => renew()));
    return !answers.includes(false);
  }

  /** The user is asked once: another way out that is tried meanwhile is refused. */
  async mayLeave(): Promise<boolean> {
    if (this.isAsking) return false;
    this.isAsking = true;
    try {
      return (await this.leaveGuard?.()) ?? true;
    } finally {
      this.isAsking = false;
    }
  }
}
