import { addressOf } from './addresses';
import type { LeaveGuard, PageRef, Reading, Renewal } from './page-ref';
import type { PageName } from './page-types';

/** A page on the stack. The page itself sees it as its `PageRef`. */
export class OpenPage implements PageRef {
  readonly address: string;
  /** What had the focus when a page opened above this one. */
  focused: Element | null = null;
  /** Called once the page has left the stack. */
  onClosed?: () => void;
  holdsWriting = false;
  /** When the user last came to it. */
  enteredAt = Date.now();

  private leaveGuard?: LeaveGuard;
  private isAsking = false;
  private readonly renewals: Renewal[] = [];
  private readonly readings = new Set<Reading>();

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

  keepFresh(reading: Reading): () => void {
    this.readings.add(reading);
    return () => this.readings.delete(reading);
  }

  /**
   * Reads anew what was asked for so long ago that it `isOld`. False where something could not be read. What is being
   * written follows its record when it is saved.
   */
  async renew(isOld: (time: number) => boolean): Promise<boolean> {
    if (this.holdsWriting) return true;
    if (isOld(this.enteredAt)) {
      const before = this.enteredAt;
      this.enteredAt = Date.now();
      const answers = await Promise.all(this.renewals.map((renew) => renew()));
      if (answers.includes(false)) {
        this.enteredAt = before;
        return false;
      }
    }
    // What is left: the page has read some of them itself.
    const old = [...this.readings].filter(({ askedAt }) => askedAt !== undefined && isOld(askedAt));
    return (await Promise.all(old.map((reading) => reading.renew()))).every(Boolean);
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
