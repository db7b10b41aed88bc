import { addressOf } from './addresses';
import type { LeaveGuard, PageRef } from './page-ref';
import type { PageName } from './page-types';

/** A page on the stack. The page itself sees it as its `PageRef`. */
export class OpenPage implements PageRef {
  readonly address: string;
  /** What had the focus when a page opened above this one. */
  focused: Element | null = null;
  /** Called once the page has left the stack. */
  onClosed?: () => void;
  holdsWriting = false;

  private leaveGuard?: LeaveGuard;
  private isAsking = false;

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
